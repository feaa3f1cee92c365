export { type CamposMarcaSkin, MarcaSkin } from './Skin'
