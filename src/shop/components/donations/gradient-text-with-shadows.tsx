import { Defs, RadialGradient, Stop, Svg, Text, type TextProps } from 'react-native-svg'
import { platformName } from '@/platform/device/platform-name'
import { brandFontFamilyItalicHeavy, palette, screenColors, styleVariables } from '@/resources/theme'

const face: TextProps = {
  fontFamily: brandFontFamilyItalicHeavy,
  ...(platformName() === 'android' && { fontStyle: 'italic', fontWeight: '900' }),
}
const stops = [0.094, 0.342, 0.637, 0.877]

/** White text with a rainbow outline and two shadows below. */
export const GradientTextWithShadows = ({ text, fontSize = 20 }: { text: string; fontSize?: number }) => {
  const layer = { ...face, x: 2, fontSize, strokeWidth: 4, fill: 'none' }

  return (
    <Svg aria-label={text} width="100%" height="100%">
      <Defs>
        <RadialGradient
          id="gradientBorder"
          cx={0}
          cy={0}
          r={1}
          gradientUnits="userSpaceOnUse"
          gradientTransform="translate(125.797 5.26665) rotate(178.66) scale(136.831 1214.02)"
        >
          {styleVariables.$rainbowRimGradientColor.map((color, index) => (
            <Stop key={color} offset={stops[index]} stopColor={color} />
          ))}
        </RadialGradient>
      </Defs>
      <Text {...layer} y={fontSize + 4} stroke={screenColors.wisteria}>
        {text}
      </Text>
      <Text {...layer} y={fontSize + 2} stroke={screenColors.gorse}>
        {text}
      </Text>
      <Text {...layer} y={fontSize} stroke="url(#gradientBorder)">
        {text}
      </Text>
      <Text {...layer} y={fontSize} fill={palette.white}>
        {text}
      </Text>
    </Svg>
  )
}
