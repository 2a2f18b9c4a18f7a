import { useEffect } from 'react'
import { startShareLinks } from './share-links'

/** Opens the links that people share, as long as the caller is mounted. */
export const useDynamicLinking = () => useEffect(startShareLinks, [])
