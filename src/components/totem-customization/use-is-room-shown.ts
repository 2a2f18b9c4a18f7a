import { LoadState } from '@/core/framework'
import { UnityApplyDataController } from '@/engine/unity-apply-data-controller'
import { useStream } from '@/hooks/use-stream'
import { has3dView } from '@/platform/three-d-view/three-d-view'

/** Whether the room is visible around the totem. False while the 3D view is loading the room. */
export const useIsRoomShown = (roomId?: string | null) => {
  const loadStates = useStream(UnityApplyDataController.unityApplyDataLoadState$)
  return !!roomId && (!has3dView() || loadStates[roomId] === LoadState.Fulfilled)
}
