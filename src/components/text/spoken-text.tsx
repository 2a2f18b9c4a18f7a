import { useAnnounceText } from '@/hooks/screen/use-announce-text'
import { Text, type TextProps } from './text'

interface SpokenTextProps extends TextProps {
  /** In browsers, "alert" interrupts the screen reader, and "status" doesn't. */
  role?: 'alert' | 'status'
  children: string
}

/** Text that screen readers say as soon as it appears, such as an error message. */
export const SpokenText = ({ role = 'alert', ...props }: SpokenTextProps) => {
  useAnnounceText(props.children)
  return <Text role={role} {...props} />
}
