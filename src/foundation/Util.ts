/*
 * Gathers helpers from the subject modules into one object, so that callers can reach them through
 * a single import. Nearly all entries are plain references, so a change of behaviour belongs in
 * the module behind them. The references are read once, while this module loads, which means the
 * modules behind them must have finished loading by then; an import cycle back to here could break
 * that. `deviceData` is the same object its own module exports, so both names show the same
 * entries.
 */
import * as agendamento from './agendamento'
import { byNameVK, enumFromString, randomItem, resolveFromJson, tryGet, tryGetCircular, unique } from './colecoes'
import { convertValueNotifier } from './convertValueNotifier'
import * as cores from './cores'
import { deviceData, inicializarDadosDispositivo } from './dadosDispositivo'
import { changeBrightnessGrad, isLinearGradientHorizontal } from './Gradiente'
import * as medidas from './medidas'
import { finalizarBenchStateless, iniciarBenchStateless, log, logd } from './registro'
import * as textos from './textos'

/** Small helpers under one name. Each lives in a module of its subject and may as well be imported from there. */
export const Util = {
  onEndOfFrame: agendamento.onEndOfFrame,
  onEndOfFrameEDelay: agendamento.onEndOfFrameEDelay,
  postDelayed: agendamento.postDelayed,
  postDelayedDuration: agendamento.postDelayedDuration,
  onPosLayout: agendamento.onPosLayout,
  onPosLayoutAsync: agendamento.onPosLayoutAsync,
  convertValueNotifier,

  /** What the browser tells of the device; filled by `inicializar`. */
  deviceData,
  inicializar: inicializarDadosDispositivo,
  // Only an explicit false counts as an emulator. While the entry is undefined, for instance
  // because the data has not been filled in yet, the answer is false, so ask after `inicializar`.
  isEmulador: (): boolean => deviceData.get('isPhysicalDevice') === false,

  logd,
  log,
  iniciarBenchStateless,
  finalizarBenchStateless,
  mapToString: textos.mapToString,
  listToString: textos.listToString,
  getSpaces: textos.getSpaces,

  darken: cores.darken,
  lighten: cores.lighten,
  darkenV2: cores.darkenV2,
  lightenV2: cores.lightenV2,
  lightenV3: cores.lightenV3,
  isPureBlack: cores.isPureBlack,
  changeBrightness: cores.changeBrightness,
  changeBrightnessGrad,
  isLinearGradientHorizontal,
  colorFilterTintMatrix: cores.colorFilterTintMatrix,
  randomColor: cores.randomColor,

  getScreenSize: medidas.getScreenSize,
  getCentroTelaO: medidas.getCentroTelaO,
  getRectWidgetFromCtx: medidas.getRectWidgetFromCtx,
  getRectWidgetFromKey: medidas.getRectWidgetFromKey,
  getPosWidgetFromCtx: medidas.getPosWidgetFromCtx,
  getPosWidgetFromKey: medidas.getPosWidgetFromKey,
  multRect: medidas.multRect,
  mapRange: medidas.mapRange,
  getPressureO1: medidas.getPressureO1,
  calcVolComPan: medidas.calcVolComPan,
  // Takes exactly two numbers, and gives NaN if either of them is NaN.
  min: (a: number, b: number): number => Math.min(a, b),

  enumFromString,
  byNameVK,
  resolveFromJson,
  randomItem,
  tryGet,
  tryGetCircular,
  unique,
  removeLastChar: textos.removeLastChar,
  countDigits: textos.countDigits,
  getDateTimeFormatStr: textos.getDateTimeFormatStr,
  getCurrentTimeFormatStr: textos.getCurrentTimeFormatStr,
  getDateTimeFormatStrFromTsEpoch: textos.getDateTimeFormatStrFromTsEpoch,
  getElapsedTimeEmStr: textos.getElapsedTimeEmStr,
}
