import type { LocalFile } from './picked-media'

/** A multipart form with one file. The phone reads it while it is sent. */
export const uploadForm = async ({ name, uri, type }: LocalFile) => {
  const form = new FormData()
  // @ts-expect-error: the browser's types don't know that a phone's form takes a file by its address
  form.append(name, { name, uri, type })
  return form
}
