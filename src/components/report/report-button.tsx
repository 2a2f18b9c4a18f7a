import { Image, type ImageStyle, Pressable, type StyleProp, type ViewStyle } from 'react-native'
import { Navigator } from '@/navigation/navigator'
import { RootRoutes } from '@/navigation/routes'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { hitSlop } from '@/resources/theme'

interface ReportButtonProps {
  userId: string
  reportedContent?: string
  /** Called when the button is pressed. By default, the button opens the report screen. */
  openReportModal?: () => void
  style?: StyleProp<ViewStyle>
  iconStyle?: StyleProp<ImageStyle>
}

export const ReportButton = ({ userId, reportedContent, openReportModal, style, iconStyle }: ReportButtonProps) => (
  <Pressable
    role="button"
    aria-label={strings.report}
    hitSlop={hitSlop}
    onPress={openReportModal ?? (() => Navigator.navigate(RootRoutes.Report, { userId, reportedContent }))}
    style={style}
  >
    <Image source={images.reportIcon} style={iconStyle} />
  </Pressable>
)
