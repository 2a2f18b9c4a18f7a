import { SharedObject } from 'expo-core'

/** The response of Expo's own `fetch`. The body arrives as a whole, not as a stream. */
export class NativeResponse extends SharedObject<Record<string, never>> {
  answer = new Response()

  get status() {
    return this.answer.status
  }
  get statusText() {
    return this.answer.statusText
  }
  get url() {
    return this.answer.url
  }
  get redirected() {
    return this.answer.redirected
  }
  get _rawHeaders() {
    return [...this.answer.headers]
  }
  startStreaming = async () => new Uint8Array(await this.arrayBuffer())
  cancelStreaming = () => {}
  arrayBuffer = () => this.answer.arrayBuffer()
  text = () => this.answer.text()
}

export class NativeRequest extends SharedObject<Record<string, never>> {
  private readonly end = new AbortController()

  constructor(private readonly response: NativeResponse) {
    super()
  }

  start = async (address: string, options: RequestInit, body: BodyInit | null) => {
    this.response.answer = await fetch(address, { ...options, body, signal: this.end.signal })
  }
  cancel = () => this.end.abort()
}
