import { distinctUntilChanged, Subscription, skip } from 'rxjs'
import { context } from '@/context'
import { createService } from '@/core/create-service'
import { importWithRetries } from '@/core/load-code'
import { Session } from '@/core/session'
import { UnityManager } from '@/engine/unity-manager'
import { has3dView } from '@/platform/three-d-view/three-d-view'
import { UnityLogger } from '@/unity/unity-logger'

/** Starts the 3D engine on phones that have one. Also runs before the sign-in, to preload the totems' animations. */
export const ThreeDViewService = createService(() => {
  const running = new Subscription()
  if (!has3dView()) return running
  UnityManager.start()
  void context.unity
  running.add(UnityLogger.start())
  running.add(
    Session.active$
      .pipe(distinctUntilChanged(), skip(1))
      .subscribe((isActive) => (isActive ? UnityManager.resumeUnity() : UnityManager.pauseUnity())),
  )
  return running
})

/** Shows the signed-in user's totem in the 3D view. The code for this only loads when this function is called. */
export const showTotemIn3dView = () => {
  const running = new Subscription()
  if (has3dView())
    importWithRetries(() => import('@/unity/unity-watcher')).then(({ UnityWatcher }) => {
      if (!running.closed) running.add(UnityWatcher.start())
    })
  return running
}
