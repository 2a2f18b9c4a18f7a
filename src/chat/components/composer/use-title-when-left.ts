import { useEffect, useRef } from 'react'
import { useIsInFront } from '@/hooks'
import { formatString, strings } from '@/resources/strings'

/** For what fails after its chat has been left: names the chat that it is about. Nothing as long as that is in front. */
export const useTitleWhenLeft = (nameOfChat = '') => {
  const isInFront = useIsInFront()
  const isLeft = useRef(false)
  const name = useRef(nameOfChat)
  name.current = nameOfChat
  useEffect(() => {
    isLeft.current = !isInFront
    return () => {
      isLeft.current = true
    }
  }, [isInFront])

  return () => (isLeft.current ? formatString(strings['not-sent-to'], name.current) : undefined)
}
