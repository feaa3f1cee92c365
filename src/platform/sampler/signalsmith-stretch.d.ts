declare module 'signalsmith-stretch' {
  export interface StretchNode extends AudioWorkletNode {
    /** One array a channel; answers where the input now ends, in seconds. */
    addBuffers(canais: Float32Array[]): Promise<number>
    configure(opcoes: { blockMs: number; intervalMs: number }): Promise<unknown>
    schedule(mudanca: { output: number; active: boolean; input: number; rate: number }): Promise<unknown>
  }
  export default function SignalsmithStretch(ctx: BaseAudioContext, opcoes?: AudioWorkletNodeOptions): Promise<StretchNode>
}
