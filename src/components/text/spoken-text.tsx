import { useAnnounced } from '@/hooks/screen/use-announced'
import { Text, type TextProps } from './text'

interface SpokenTextProps extends TextProps {
  /** An alert interrupts what browsers are saying. */
  role?: 'alert' | 'status'
  children: string
}

/** Comes by itself, such as the reason why something was refused, and is heard at once. */
export const SpokenText = ({ role = 'alert', ...props }: SpokenTextProps) => {
  useAnnounced(props.children)
  return <Text role={role} {...props} />
}
