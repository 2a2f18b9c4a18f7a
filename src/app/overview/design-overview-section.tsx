import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { brandFontFamilyBold } from '@/resources/theme'

export const DesignOverviewSection = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <Text style={styles.title}>{title}</Text>
    <View style={styles.content}>{children}</View>
  </View>
)

const styles = StyleSheet.create({
  section: { gap: 12 },
  title: { fontFamily: brandFontFamilyBold, fontSize: 18 },
  content: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
})
