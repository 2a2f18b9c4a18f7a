/** Colours that single screens bring along, beside the application's palette. */
export const screenColors = {
  amethyst: '#A66FFF',
  canary: '#FFFC54',
  electricYellow: '#FFFA00',
  vividSky: '#00C6FF',
  lavenderIndigo: '#9D5CFF',
  persianIndigo: '#49189A',
  polo: '#96A1CD',
  stormGray: '#626676',
  electricViolet9: 'rgba(136, 63, 255, 0.9)',
  woodsmoke: '#080C0B',
  mineShaft: '#222222',
  black6: 'rgba(0, 0, 0, 0.6)',
  black85: 'rgba(0, 0, 0, 0.85)',
  white05: 'rgba(255,255,255,0.05)',
  white08: 'rgba(255,255,255,0.08)',
  white3: 'rgba(255,255,255,0.3)',
} as const
