/**
 * One name serves for the values and their string union.
 */
export const FormatoScreenshot = { JPG: 'JPG', PNG: 'PNG', RAW_BMP: 'RAW_BMP' } as const
export type FormatoScreenshot = (typeof FormatoScreenshot)[keyof typeof FormatoScreenshot]
