/** Names that early recordings gave their loops, and what those are called now. */
const LOOPS_ANTIGOS: Readonly<Record<string, string>> = {
  XOTE_1: 'xote_1_80bpm_1c',
  XOTE_2: 'xote_2_80bpm_2c',
  XOTE_3: 'xote_3_80bpm_4c',
  XOTE_4: 'xote_4_80bpm_2c',
  XOTE_5: 'xote_5_80bpm_2c',
  ARRASTAPE_1: 'arrastape_1_150bpm_1c',
  ARRASTAPE_2: 'arrastape_2_150bpm_1c',
  ARRASTAPE_3: 'arrastape_3_150bpm_1c',
  BAIAO_1: 'baiao_1_100bpm_1c',
  BAIAO_2: 'baiao_2_100bpm_2c',
  BAIAO_3: 'baiao_3_100bpm_2c',
  BAIAO_4: 'baiao_4_100bpm_2c',
  BAIAO_5: 'baiao_5_100bpm_5c',
  BAIAO_6: 'baiao_6_100bpm_2c',
  FORRO_1: 'forro_1_100bpm_2c',
  FORRO_2: 'forro_2_100bpm_4c',
  FORRO_3: 'forro_3_100bpm_5c',
  FORRO_4: 'forro_4_100bpm_6c',
  FORRO_ESTILIZADO_1: 'forro_estilizado_1_96bpm_8c',
  FORRO_ROMANTICO_1: 'forro_romantico_1_80bpm_7c',
  FORRO_VANERAO_RAPIDO_1: 'forro_vanerao_rapido_1_125bpm_2c',
  PISADINHA_1: 'pisadinha_1_96bpm_2c',
  SERTANEJO_UNIVERSITARIO_1: 'sertanejo_universitario_1_96bpm_1c',
  SERTANEJO_UNIVERSITARIO_2: 'sertanejo_universitario_2_80bpm_3c',
  SERTANEJO_UNIVERSITARIO_3: 'sertanejo_universitario_3_125bpm_1c',
  VANEIRAO_1: 'vanerao_1_96bpm_4c',
  VANEIRAO_2: 'vanerao_2_96bpm_2c',
  VANEIRAO_3: 'vanerao_3_96bpm_3c',
  BOMBACHA: 'vanerao_3_96bpm_3c',
  CHAMAME_1: 'chamame_1_120bpm_2c',
  BACHATA_1: 'bachata_1_125bpm_3c',
  BACHATA_2: 'bachata_2_125bpm_4c',
  BACHATA_3: 'bachata_3_125bpm_3c',
  TANGO_1: 'tango_1_120bpm_2c',
  TANGO_2: 'tango_2_100bpm_1c',
  TANGO_3: 'tango_3_120bpm_2c',
  GUARANIA_1: 'guarania_1_100bpm_2c',
  VALSA_1: 'valsa_1_180bpm_1c',
  VALSA_2: 'valsa_2_160bpm_2c',
}

/** The loop that an early recording means. A name that nobody ever gave is an error. */
export function converterAntigoTipoLoopRitmoToId(nome: string): string {
  // The own-key check keeps inherited names out: plain indexing with "constructor" would find a
  // function of Object.prototype, which is truthy and would pass the test below. The match is
  // exact, case included: "XOTE_1" gives "xote_1_80bpm_1c", while "xote_1" gives undefined.
  const id = Object.hasOwn(LOOPS_ANTIGOS, nome) ? LOOPS_ANTIGOS[nome] : undefined
  // Today's ids aren't keys of the table, so converting twice ends here too. `eventoFromJson`
  // doesn't catch this error: an unknown loop name makes reading the event fail, where an unknown
  // kind of event gives null.
  if (!id) throw new Error(`No loop was ever called "${nome}"`)
  // Ids can't be turned back into old names: BOMBACHA and VANEIRAO_3 both become
  // "vanerao_3_96bpm_3c".
  return id
}
