import { useEffect } from 'react'
import { handleSharedLinks } from './handle-shared-links'

/** Opens the links that people share, as long as the caller is mounted. */
export const useDynamicLinking = () => useEffect(handleSharedLinks, [])
