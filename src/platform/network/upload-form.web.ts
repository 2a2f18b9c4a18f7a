import type * as native from './upload-form'

export const createUploadForm: typeof native.createUploadForm = async ({ name, uri, type }) => {
  const file = await (await fetch(uri)).blob()
  const form = new FormData()
  form.append(name, new File([file], name, { type: file.type || type }))
  return form
}
