import { TreatCategory } from '@/core/enums'
import { palette, screenColors } from '@/resources/theme'

/** The title colour of each category of treats, such as food. */
export const CategoryColor = {
  [TreatCategory.Food]: screenColors.salem,
  [TreatCategory.Fun]: palette.red,
  [TreatCategory.Convo]: palette.darkBlue,
}
