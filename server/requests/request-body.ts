import { parseBody } from 'hono/utils/body'
import { HttpError } from './http-error'

export interface UploadedFile {
  fieldName: string
  fileName: string
  mediaType: string
  bytes: Uint8Array<ArrayBuffer>
}

const LARGEST_UPLOAD = 100 * 1024 * 1024

const readUpload = async (request: Request): Promise<UploadedFile> => {
  const form = await parseBody(request, { all: true }).catch(() => {
    throw new HttpError(400, 'The multipart body is unreadable')
  })
  const [part, ...others] = Object.entries(form)
  if (!part || others.length > 0) throw new HttpError(400, 'Exactly one file is expected')
  const [fieldName, file] = part
  if (!(file instanceof File)) throw new HttpError(400, 'Exactly one file is expected')
  if (file.size > LARGEST_UPLOAD) throw new HttpError(400, 'The file is too large')
  const mediaType = file.type === 'image/jpg' ? 'image/jpeg' : file.type
  return { fieldName, fileName: file.name, mediaType, bytes: new Uint8Array(await file.arrayBuffer()) }
}

const readJson = async (request: Request): Promise<unknown> => {
  const text = await request.text()
  if (text === '') return undefined
  try {
    return JSON.parse(text)
  } catch {
    throw new HttpError(400, 'The body is not JSON')
  }
}

/** Parses the body of a request. A multipart body is an uploaded file, and any other body is JSON. */
export const parseRequestBody = async (request: Request): Promise<{ json?: unknown; upload?: UploadedFile }> => {
  if (request.headers.get('content-type')?.startsWith('multipart/form-data')) {
    return { upload: await readUpload(request) }
  }
  return { json: await readJson(request) }
}

export const getLoggableBody = ({ json, upload }: { json?: unknown; upload?: UploadedFile }) =>
  upload
    ? { fieldName: upload.fieldName, fileName: upload.fileName, mediaType: upload.mediaType, size: upload.bytes.length }
    : json
