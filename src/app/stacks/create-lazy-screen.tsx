import { type ComponentType, Suspense, use } from 'react'
import { LoadingView } from '@/components/loading-view/loading-view'
import { type CodeLoader, createCodeLoader } from '@/core/load-code'
import { useStream } from '@/hooks/use-stream'

const LoadedScreen = ({ code$, load }: CodeLoader<ComponentType>) => {
  const Screen = useStream(code$)
  if (!Screen) use(load())

  return Screen && <Screen />
}

/** Suspends, so that a tab that is drawn ahead of its first visit is drawn as a whole. */
const WhenLoaded = (screen: CodeLoader<ComponentType>) => (
  <Suspense fallback={<LoadingView />}>
    <LoadedScreen {...screen} />
  </Suspense>
)

/**
 * A screen that the first text doesn't wait for:
 * `createLazyScreen(() => import('@/contacts/screens/likes/likes-screen'), 'LikesScreen')`
 * Its code, and the libraries that only it needs, load once its stack stands and nothing else has to be done, or at the
 * latest when it is opened.
 */
export const createLazyScreen = <Name extends string>(
  load: () => Promise<{ [Key in Name]: ComponentType }>,
  name: Name,
) => {
  const screen = createCodeLoader(async () => (await load())[name])
  return Object.assign(() => <WhenLoaded {...screen} />, { load: screen.load })
}
