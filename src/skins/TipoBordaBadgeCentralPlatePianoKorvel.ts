export { TipoBordaBadgeCentralPlatePianoKorvel } from './TipoBadgeCentralPianoKorvel'
