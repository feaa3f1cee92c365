// The last test run in one line, taken from Vitest's own report.
import { readFileSync } from 'node:fs'
import { fileURLToPath, pathToFileURL } from 'node:url'

export const RELATORIO = fileURLToPath(new URL('../test-results/vitest.json', import.meta.url))

export function lerResultado() {
  const { testResults, numPassedTests, numFailedTests } = JSON.parse(readFileSync(RELATORIO, 'utf8'))
  // A file that could not even be loaded holds no failed test, but it is a failure.
  const quebrados = testResults.filter(
    ({ status, assertionResults }) => status === 'failed' && !assertionResults.some(t => t.status === 'failed'),
  )
  return { passaram: numPassedTests, falharam: numFailedTests + quebrados.length }
}

if (process.argv[1] && import.meta.url === pathToFileURL(process.argv[1]).href) {
  const { passaram, falharam } = lerResultado()
  console.log(`${passaram} passed, ${falharam} failed`)
}
