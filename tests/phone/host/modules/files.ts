import { SharedObject } from 'expo-core'
import type { Anything } from '../drawing/native-view'

interface StoredFile {
  content: Blob
  /** The blob URL, from which the page can load the file. */
  address: string
  time: number
}

/** The phone's files, by their `file:` URL. They are lost when the page closes. */
const files = new Map<string, StoredFile>()

export const storeFile = (uri: string, content: Blob) => {
  const file = { content, address: URL.createObjectURL(content), time: Date.now() }
  files.set(uri, file)
  return file
}

/** Returns the blob URL of a file on the phone. Other URLs are returned unchanged. */
export const toLoadableUrl = (uri?: string) => files.get(uri ?? '')?.address ?? uri

const joined = (parts: (string | { uri: string })[]) =>
  parts.map((part) => (typeof part === 'string' ? part : part.uri).replace(/\/+$/, '')).join('/')

class Entry extends SharedObject<Record<never, never>> {
  uri: string
  constructor(...parts: (string | { uri: string })[]) {
    super()
    this.uri = joined(parts)
  }
  validatePath() {}
}

export class PhoneFile extends Entry {
  get stored() {
    const file = files.get(this.uri)
    if (!file) throw new Error(`There is no file ${this.uri}`)
    return file
  }
  get exists() {
    return files.has(this.uri)
  }
  get size() {
    return files.get(this.uri)?.content.size ?? null
  }
  get type() {
    return files.get(this.uri)?.content.type ?? ''
  }
  get modificationTime() {
    return files.get(this.uri)?.time ?? null
  }
  info() {
    const { exists, uri, modificationTime, size } = this
    return { exists, uri, modificationTime, size }
  }
  create() {
    this.write('')
  }
  write(content: BlobPart) {
    storeFile(this.uri, new Blob([content]))
  }
  delete() {
    files.delete(this.uri)
  }
  async text() {
    return this.stored.content.text()
  }
  async bytes() {
    return new Uint8Array(await this.stored.content.arrayBuffer())
  }
  async copy(target: { uri: string }) {
    files.set(joined([target]), this.stored)
  }
  async move(target: { uri: string }) {
    await this.copy(target)
    this.delete()
    this.uri = joined([target])
  }
}

export class PhoneFolder extends Entry {
  exists = true
  get inside() {
    return [...files.keys()].filter((uri) => uri.startsWith(`${this.uri}/`))
  }
  create() {}
  delete() {
    for (const uri of this.inside) files.delete(uri)
  }
  info() {
    return { exists: true, uri: this.uri }
  }
  listAsRecords() {
    return this.inside.map((uri) => ({ uri, isDirectory: false }))
  }
}

const running = new Map<string, AbortController>()

/** The native functions with which Expo's legacy file library downloads files. */
export const downloadModule = {
  downloadResumableStartAsync: async (url: string, uri: string, id: string, { headers = {} }: RequestInit = {}) => {
    const abortion = new AbortController()
    running.set(id, abortion)
    try {
      const answer = await fetch(url, { headers, signal: abortion.signal })
      storeFile(uri, await answer.blob())
      const mimeType = answer.headers.get('content-type')
      return { uri, status: answer.status, headers: Object.fromEntries(answer.headers), mimeType }
    } catch (error) {
      if (abortion.signal.aborted) return undefined
      throw error
    } finally {
      running.delete(id)
    }
  },
  networkTaskCancelAsync: async (id: string) => running.get(id)?.abort(),
}

/** Makes `FormData` accept files as objects with a `uri`, as on phones. */
export const enableFileUriUploads = ({ prototype }: typeof FormData) => {
  const { append } = prototype
  function appendAny(this: FormData, name: string, value: Anything, ...rest: string[]) {
    if (typeof value !== 'object' || !('uri' in value)) return append.call(this, name, value, ...(rest as []))
    const { content } = new PhoneFile(value.uri).stored
    append.call(this, name, new Blob([content], { type: value.type ?? content.type }), value.name)
  }
  // Prevents Expo from replacing `append`. Expo's own version needs React Native's `FormData`.
  Object.defineProperty(prototype, 'append', { get: () => appendAny, set: () => {} })
}
