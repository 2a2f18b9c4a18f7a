import { distinctUntilChanged, Subscription, skip } from 'rxjs'
import { context } from '@/context'
import { createService } from '@/core/create-service'
import { importWithRetries } from '@/core/load-code'
import { Session } from '@/core/session'
import { UnityManager } from '@/engine/unity-manager'
import { has3dView } from '@/platform/three-d-view/three-d-view'
import { UnityLogger } from '@/unity/unity-logger'

/** Where there is a 3D engine, it starts for visitors, too: the totem that they will meet is loaded ahead. */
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

/** For whoever is signed in. What speaks to the engine loads only now. */
export const showTotemIn3dView = () => {
  const running = new Subscription()
  if (has3dView())
    importWithRetries(() => import('@/unity/unity-watcher')).then(({ UnityWatcher }) => {
      if (!running.closed) running.add(UnityWatcher.start())
    })
  return running
}
