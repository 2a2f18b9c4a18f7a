import type { Breadcrumb } from '@sentry/react-native'

/** Whether a part of a URL's path is a word, not an id. A part with only the letters a to f may be a hexadecimal id. */
const isPlainWord = (segment: string) => /^[a-z.-]*$/i.test(segment) && !/^[a-f-]+$/i.test(segment)

/** Replaces the parts of a URL that may contain ids or secrets. The host and the plain words of the path remain. */
const cleanAddress = (address: string) => {
  const [, scheme = '', host = '', path = ''] = /^([a-z][a-z\d+.-]*:\/\/)?([^/?#]*)([^?#]*)/i.exec(address) ?? []
  const segments = path.split('/').map((segment) => (isPlainWord(segment) ? segment : '*'))
  return scheme + host.replace(/.*@/, '') + segments.join('/')
}

const withCleanAddresses = (text: string) => text.replace(/[a-z][a-z\d+.-]*:\/\/[^\s"'<>]+/gi, cleanAddress)

/** Removes private data from a breadcrumb. Breadcrumbs are recorded events that the SDK sends with a crash report. */
export const cleanBreadcrumb = ({ data, message, ...note }: Breadcrumb): Breadcrumb => {
  const { method, status_code, url } = data ?? {}
  return {
    ...note,
    ...(message !== undefined && { message: withCleanAddresses(message) }),
    ...(url !== undefined && { data: { method, status_code, url: cleanAddress(String(url)) } }),
  }
}
