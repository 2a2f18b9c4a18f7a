import { screenColors } from '@/resources/theme'

export const violetToBlue = [screenColors.purple10, screenColors.darkBlue65] as const
