import { setStringAsync } from 'expo-clipboard'

/** Fails where the system keeps its clipboard closed. */
export const copyText = async (text: string) => {
  if (!(await setStringAsync(text))) throw new Error('The clipboard is closed')
}
