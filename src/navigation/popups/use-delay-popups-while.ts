import { useEffect } from 'react'
import { delayPopups } from './popup-timing'

/** For screens on which somebody is busy now and then. */
export const useDelayPopupsWhile = (isBusy: boolean) => useEffect(() => (isBusy ? delayPopups() : undefined), [isBusy])
