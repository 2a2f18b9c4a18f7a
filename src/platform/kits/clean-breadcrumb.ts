import type { Breadcrumb } from '@sentry/react-native'

/** Ids of phones and people may be hexadecimal, and then some have no digit. */
const isPlainWord = (segment: string) => /^[a-z.-]*$/i.test(segment) && !/^[a-f-]+$/i.test(segment)

/** Which host was asked for what kind of thing. Who reads more than that of an address may get a session by it. */
const cleanAddress = (address: string) => {
  const [, scheme = '', host = '', path = ''] = /^([a-z][a-z\d+.-]*:\/\/)?([^/?#]*)([^?#]*)/i.exec(address) ?? []
  const segments = path.split('/').map((segment) => (isPlainWord(segment) ? segment : '*'))
  return scheme + host.replace(/.*@/, '') + segments.join('/')
}

const withCleanAddresses = (text: string) => text.replace(/[a-z][a-z\d+.-]*:\/\/[^\s"'<>]+/gi, cleanAddress)

/** What the kit notes as it happens and sends along with the next report. */
export const cleanBreadcrumb = ({ data, message, ...note }: Breadcrumb): Breadcrumb => {
  const { method, status_code, url } = data ?? {}
  return {
    ...note,
    ...(message !== undefined && { message: withCleanAddresses(message) }),
    ...(url !== undefined && { data: { method, status_code, url: cleanAddress(String(url)) } }),
  }
}
