/** Some browsers tell how the device is held only after the player has agreed. To be asked for inside a tap. */
interface MovimentoComPermissao {
  requestPermission?: () => Promise<'granted' | 'denied'>
}

/** Only devices that are held in the hand can be turned. */
export const temGiroscopio = (): boolean => 'DeviceMotionEvent' in globalThis && navigator.maxTouchPoints > 0

export async function permitirGiroscopio(): Promise<boolean> {
  const { requestPermission } = DeviceMotionEvent as unknown as MovimentoComPermissao
  return !requestPermission || (await requestPermission.call(DeviceMotionEvent)) === 'granted'
}
