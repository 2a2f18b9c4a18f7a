import { screenColors } from '@/resources/theme'

export const violetToBlueColors = [screenColors.purple10, screenColors.darkBlue65] as const
