import { TreatCategory } from '@/core/enums'
import { palette } from '@/resources/theme'

/** Of the titles over treats. */
export const CategoryColor = {
  [TreatCategory.Food]: palette.lightGreen,
  [TreatCategory.Fun]: palette.red,
  [TreatCategory.Convo]: palette.darkBlue7,
}
