import { lazy, Suspense } from 'react'
import { importWithRetries } from '@/core/load-code'
import { has3dView } from '@/platform/three-d-view/three-d-view'

const FloatingView = lazy(async () => ({
  default: (await importWithRetries(() => import('./floating-3d-view'))).Floating3dView,
}))

/** The application's only 3D view. It floats above all screens. Renders null if there is no 3D engine. */
export const UnityView = () =>
  has3dView() ? (
    <Suspense fallback={null}>
      <FloatingView />
    </Suspense>
  ) : null
