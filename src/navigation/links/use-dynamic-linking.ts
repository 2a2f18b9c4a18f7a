import { useEffect } from 'react'
import { handleSharedLinks } from './handle-shared-links'

/** Opens links to profiles and groups that people have shared, while the component is mounted. */
export const useDynamicLinking = () => useEffect(handleSharedLinks, [])
