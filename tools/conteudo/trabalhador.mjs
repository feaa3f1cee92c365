/*
 * Imports the module each message names, awaits its function and posts the result or error.
 */
import { parentPort } from 'node:worker_threads'

parentPort.on('message', async ({ modulo, funcao, dados }) => {
  try {
    parentPort.postMessage({ resultado: await (await import(modulo))[funcao](dados) })
  } catch (erro) {
    parentPort.postMessage({ erro: erro.stack ?? String(erro) })
  }
})
