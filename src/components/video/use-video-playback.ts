import type { VideoPlayer } from 'expo-video'
import { useEffect, useEffectEvent } from 'react'
import { getApplicationState, onApplicationStateChange } from '@/platform/device/app-state'
import { platformName } from '@/platform/device/platform-name'

/**
 * In ms. `onStop` is called after this delay. If the application leaves the foreground first, `onStop` isn't called.
 */
const LEAVING_TIME = 100

/**
 * Plays or pauses a video, and resumes the video when the application returns to the foreground. `onStop` is called if
 * something else pauses the video, such as a phone call.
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
      // Does nothing if the video plays again, or is only buffering, for example after a seek.
      if (isPlayingNow || player.status === 'loading') return
      if (getApplicationState() === 'active') telling = setTimeout(tellOfStop, LEAVING_TIME)
      else if (platformName() === 'android') tellOfStop() // reports a pause by Android's full-screen controls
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
