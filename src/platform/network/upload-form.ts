import { File } from 'expo-file-system'
import type { LocalFile } from './local-file'

/** Creates a multipart form with one file. Don't delete the file before the upload has ended. */
export const createUploadForm = async ({ name, uri, type }: LocalFile) => {
  if (uri.startsWith('file:') && !new File(uri).exists) throw new Error('The file is gone')
  const form = new FormData()
  // @ts-expect-error: on phones, forms take a file by its URI, which the browser's types don't know
  form.append(name, { name, uri, type })
  return form
}
