import { carregarTextos } from './carregarTextos'

// Tests read English texts without asking for them.
await carregarTextos('EN')
