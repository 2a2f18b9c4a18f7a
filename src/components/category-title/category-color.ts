import { TreatCategory } from '@/core/enums'
import { palette, screenColors } from '@/resources/theme'

/** Of the titles over treats. */
export const CategoryColor = {
  [TreatCategory.Food]: screenColors.salem,
  [TreatCategory.Fun]: palette.red,
  [TreatCategory.Convo]: palette.darkBlue,
}
