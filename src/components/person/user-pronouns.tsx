import { memo } from 'react'
import { View } from 'react-native'
import { Text } from '@/components/text/text'
import { formatString, strings } from '@/resources/strings'
import { chipStyles } from './chip-styles'

const SHOWN = 2

interface UserPronounsProps {
  /** The person's pronouns. Must not be empty. */
  pronouns: readonly string[]
}

export const UserPronouns = memo(({ pronouns }: UserPronounsProps) => (
  <View style={chipStyles.chip}>
    <Text numberOfLines={1} style={[chipStyles.text, chipStyles.capitals]}>
      {pronouns.slice(0, SHOWN).join(' / ')}
    </Text>
    {pronouns.length > SHOWN && (
      <Text style={chipStyles.text}>{formatString(strings['and-others'], pronouns.length - SHOWN)}</Text>
    )}
  </View>
))
