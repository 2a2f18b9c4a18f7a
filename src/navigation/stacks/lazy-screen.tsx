import { type ComponentType, useEffect } from 'react'
import { LoadingView } from '@/components/loading-view/loading-view'
import { type LaterCode, laterCode } from '@/core/utilities/load-code'
import { useStream } from '@/hooks/use-stream'

const WhenLoaded = ({ code$, load }: LaterCode<ComponentType>) => {
  const Screen = useStream(code$)

  useEffect(() => void load(), [load])

  return Screen ? <Screen /> : <LoadingView />
}

/**
 * A screen that the first text doesn't wait for:
 * `lazyScreen(() => import('@/contacts/screens/likes/likes-screen'), 'LikesScreen')`
 * Its code, and the libraries that only it needs, load once its stack stands and nothing else has to be done, or at the
 * latest when it is opened.
 */
export const lazyScreen = <Name extends string>(load: () => Promise<{ [Key in Name]: ComponentType }>, name: Name) => {
  const screen = laterCode(async () => (await load())[name])
  return Object.assign(() => <WhenLoaded {...screen} />, { load: screen.load })
}
