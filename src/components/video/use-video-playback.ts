import type { VideoPlayer } from 'expo-video'
import { useEffect, useEffectEvent } from 'react'
import { getApplicationState, onApplicationStateChange } from '@/platform/device/app-state'
import { platformName } from '@/platform/device/platform-name'

/** Android pauses videos just before it says that the application leaves the screen, iPhones after that. */
const LEAVING_TIME = 100

/**
 * Has the player play or pause. Phones pause all videos when the application leaves the screen, and start none again:
 * this does. `onStop` tells of every other stop that wasn't asked for here, as by the phone's own controls or a call.
 */
export const useVideoPlayback = (player: VideoPlayer, isPlaying: boolean, onStop = () => {}) => {
  const tellOfStop = useEffectEvent(onStop)

  useEffect(() => {
    if (!isPlaying) return player.pause()
    let telling: ReturnType<typeof setTimeout> | undefined
    const goOn = () => {
      clearTimeout(telling)
      if (getApplicationState() === 'active') player.play()
    }
    const listening = player.addListener('playingChange', ({ isPlaying: isPlayingNow }) => {
      clearTimeout(telling)
      if (isPlayingNow || player.status === 'loading') return // after a seek, for one, it only waits
      if (getApplicationState() === 'active') telling = setTimeout(tellOfStop, LEAVING_TIME)
      else if (platformName() === 'android') tellOfStop() // full screen, its controls stand before the application
    })
    const stopFollowing = onApplicationStateChange(goOn)
    goOn()

    return () => {
      clearTimeout(telling)
      listening.remove()
      stopFollowing()
    }
  }, [player, isPlaying])
}
