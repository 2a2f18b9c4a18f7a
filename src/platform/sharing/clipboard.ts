import { setStringAsync } from 'expo-clipboard'

/** Copies a text to the clipboard. Rejects if the system doesn't allow it. */
export const copyText = async (text: string) => {
  if (!(await setStringAsync(text))) throw new Error('The clipboard is closed')
}
