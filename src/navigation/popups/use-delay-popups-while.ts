import { useEffect } from 'react'
import { delayPopups } from './popup-timing'

/** Makes popups wait while the user is busy on a screen. */
export const useDelayPopupsWhile = (isBusy: boolean) => useEffect(() => (isBusy ? delayPopups() : undefined), [isBusy])
