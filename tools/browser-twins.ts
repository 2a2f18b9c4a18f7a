import { existsSync } from 'node:fs'
import { registerHooks } from 'node:module'
import { fileURLToPath } from 'node:url'

const twinOf = (url: string) => url.replace(/\.tsx?$/, '.web$&')

/** Makes Node load the `.web` versions of the modules in `src/platform`. Import this file before all others. */
registerHooks({
  resolve(specifier, context, next) {
    const found = next(specifier, context)
    const twin = twinOf(found.url)
    const hasTwin =
      found.url.includes('/src/platform/') && !found.url.includes('.web.') && existsSync(fileURLToPath(twin))
    return hasTwin ? { ...found, url: twin } : found
  },
})
