import { useEffect } from 'react'
import { keepPopupsBack } from './hands-free'

/** For screens on which somebody is busy now and then. */
export const useNoPopupsWhile = (isBusy: boolean) => useEffect(() => (isBusy ? keepPopupsBack() : undefined), [isBusy])
