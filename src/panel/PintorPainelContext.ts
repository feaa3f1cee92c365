import { type ReadonlySignal, signal } from '@preact/signals'
import { createContext } from 'preact'
import type { PintorPainel } from './PintorPainel'
import { PintorPainelSimples } from './PintorPainelSimples'

/** The look that the panel's parts below this point of the page are painted in. A preview brings its own. */
export const PintorPainelContext = createContext<ReadonlySignal<PintorPainel>>(signal(new PintorPainelSimples()))
