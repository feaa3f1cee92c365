import type { ComponentChildren } from 'preact'
import { UtilA } from '../foundation/UtilA'

/** What stands in place of a list that has no rows. */
export function WidgetListaEmpty({ mensagem, children }: { mensagem?: string; children?: ComponentChildren }) {
  const lado = UtilA.isTela7Mais() ? 15 : 5
  return (
    <div
      style={{
        padding: `0 ${lado}px`,
        color: '#b4b4b4',
        fontSize: 14,
        fontStyle: 'italic',
        lineHeight: 1.4,
        textAlign: 'center',
      }}
    >
      {mensagem ?? children}
    </div>
  )
}
