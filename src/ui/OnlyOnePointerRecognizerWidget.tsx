import type { ComponentChildren } from 'preact'
import { useMemo, useState } from 'preact/hooks'
import { OnlyOnePointerGroup, OnlyOnePointerRecognizer } from './OnlyOnePointerRecognizer'

export interface OnlyOnePointerRecognizerProps {
  enabled?: boolean
  /** Absent: the view is a group of its own. */
  grupo?: OnlyOnePointerGroup | null
  children?: ComponentChildren
}

/** Its content takes one pointer at a time. The instrument's keys hear every pointer all the same. */
export function OnlyOnePointerRecognizerWidget({ enabled = true, grupo, children }: OnlyOnePointerRecognizerProps) {
  const [localGroup] = useState(() => new OnlyOnePointerGroup())
  const reconhecedor = useMemo(() => new OnlyOnePointerRecognizer(grupo ?? localGroup), [grupo, localGroup])
  if (!enabled) return <>{children}</>
  return (
    <div
      style={{ display: 'contents' }}
      onPointerDownCapture={e => reconhecedor.addPointer(e)}
      onClickCapture={e => {
        if (!reconhecedor.recusaClick(e)) return
        e.preventDefault()
        e.stopPropagation()
      }}
    >
      {children}
    </div>
  )
}
