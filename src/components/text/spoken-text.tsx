import { useAnnounceText } from '@/hooks/screen/use-announce-text'
import { Text, type TextProps } from './text'

interface SpokenTextProps extends TextProps {
  /** An alert interrupts what browsers are saying. */
  role?: 'alert' | 'status'
  children: string
}

/** Comes by itself, such as the reason why something was refused, and is heard at once. */
export const SpokenText = ({ role = 'alert', ...props }: SpokenTextProps) => {
  useAnnounceText(props.children)
  return <Text role={role} {...props} />
}
