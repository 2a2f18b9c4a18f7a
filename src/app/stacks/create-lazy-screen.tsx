import { type ComponentType, Suspense, use } from 'react'
import { LoadingView } from '@/components/loading-view/loading-view'
import { type CodeLoader, createCodeLoader } from '@/core/load-code'
import { useStream } from '@/hooks/use-stream'

const LoadedScreen = ({ code$, load }: CodeLoader<ComponentType>) => {
  const Screen = useStream(code$)
  if (!Screen) use(load())

  return Screen && <Screen />
}

/** Renders the screen as soon as its code is loaded, and a loading view until then. */
const WhenLoaded = (screen: CodeLoader<ComponentType>) => (
  <Suspense fallback={<LoadingView />}>
    <LoadedScreen {...screen} />
  </Suspense>
)

/**
 * Returns a screen whose code isn't needed at launch:
 * `createLazyScreen(() => import('@/contacts/screens/likes/likes-screen'), 'LikesScreen')`
 * The code loads when the application is idle, or at the latest when the screen opens.
 */
export const createLazyScreen = <Name extends string>(
  load: () => Promise<{ [Key in Name]: ComponentType }>,
  name: Name,
) => {
  const screen = createCodeLoader(async () => (await load())[name])
  return Object.assign(() => <WhenLoaded {...screen} />, { load: screen.load })
}
