import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { strings } from '@/resources/strings'
import { colors, styleVariables } from '@/resources/theme'
import * as fonts from '@/resources/theme/fonts'
import { DesignOverviewSection } from './design-overview-section'

const scale = [40, styleVariables.$screenTitleSize, 18, 17, 14, 12, 10]
const textColors = ['text', 'secondaryText', 'link', 'error', 'placeholder'] as const
const grounds = ['brandGround', 'action', 'headerTitle'] as const
const sample = strings['restart-app-alert-message']

export const TypographyPage = () => (
  <>
    <DesignOverviewSection title="Families">
      {Object.entries(fonts).map(([name, fontFamily]) => (
        <Text key={name} style={[styles.line, { fontFamily, fontSize: 20 }]}>
          {name.replace('brandFontFamily', '') || 'Regular'} 0123 Ççß Žлї
        </Text>
      ))}
    </DesignOverviewSection>
    <DesignOverviewSection title="Sizes">
      {scale.map((fontSize) => (
        <Text key={fontSize} style={[styles.line, { fontSize }]} numberOfLines={1}>
          {fontSize} {sample}
        </Text>
      ))}
    </DesignOverviewSection>
    <DesignOverviewSection title="Colours">
      {textColors.map((name) => (
        <Text key={name} style={[styles.line, { color: colors[name] }]}>
          {name}: {sample}
        </Text>
      ))}
      {grounds.map((name) => (
        <View key={name} style={[styles.ground, { backgroundColor: colors[name] }]}>
          <Text style={styles.onColor}>{sample}</Text>
        </View>
      ))}
    </DesignOverviewSection>
  </>
)

const styles = StyleSheet.create({
  line: { width: '100%' },
  ground: { borderRadius: 15, padding: 12, width: '100%' },
  onColor: { color: colors.onColor },
})
