import { File } from 'expo-file-system'
import type { LocalFile } from './local-file'

/** A multipart form with one file. The phone reads it while it is sent. */
export const createUploadForm = async ({ name, uri, type }: LocalFile) => {
  if (uri.startsWith('file:') && !new File(uri).exists) throw new Error('The file is gone')
  const form = new FormData()
  // @ts-expect-error: the browser's types don't know that a phone's form takes a file by its address
  form.append(name, { name, uri, type })
  return form
}
