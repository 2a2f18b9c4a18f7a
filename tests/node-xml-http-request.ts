/** An `XMLHttpRequest` for Node, with the parts that rxjs uses. As on phones, all headers are allowed. */
export class NodeXMLHttpRequest extends EventTarget {
  readyState = 0
  status = 0
  responseType = ''
  readonly upload = new EventTarget()
  private text = ''
  private request = { method: 'GET', url: '' }
  private readonly headers = new Headers()
  private answerHeaders = new Headers()
  private readonly abortion = new AbortController()

  get response() {
    if (this.responseType !== 'json') return this.text
    try {
      return JSON.parse(this.text)
    } catch {
      return null
    }
  }

  open(method: string, url: string) {
    this.request = { method, url }
    this.readyState = 1
  }

  setRequestHeader(name: string, value: string) {
    this.headers.set(name, value)
  }

  async send(body?: BodyInit) {
    const end = await this.exchange(body).catch(() => (this.abortion.signal.aborted ? 'abort' : 'error'))
    this.readyState = 4
    this.dispatchEvent(new Event(end))
  }

  private async exchange(body?: BodyInit) {
    const { method, url } = this.request
    const request = new Request(url, { method, headers: this.headers, body, signal: this.abortion.signal })
    const { byteLength: total } = await request.clone().arrayBuffer()
    const answering = fetch(request)
    if (total > 0) this.upload.dispatchEvent(Object.assign(new Event('progress'), { loaded: total, total }))

    const answer = await answering
    this.text = await answer.text()
    this.status = answer.status
    this.answerHeaders = answer.headers
    return 'load'
  }

  abort() {
    this.abortion.abort()
  }

  getResponseHeader(name: string) {
    return this.answerHeaders.get(name)
  }

  getAllResponseHeaders() {
    return [...this.answerHeaders].map(([name, value]) => `${name}: ${value}\r\n`).join('')
  }
}
