/** How the addresses of totem pictures name the items that a totem wears. */
const accessories: Record<string, string> = {
  prideyes: 'accessories-rainbow-glance',
  gay: 'accessories-lgbt-cloak',
  cherry: 'accessories-cherry',
  coffeecup: 'accessories-coffee',
  rainbowwings: 'accessories-proudy',
  kisses: 'accessories-heart-balloon',
  green: 'accessories-leaves',
  vampire: 'accessories-vampire-cloak',
  fire: 'accessories-fire',
  balloon: 'accessories-yellow-cloak',
  disco: 'accessories-disco-stuff',
  discopride: 'accessories-pride-stuff',
  guccilouis: 'accessories-louis-stuff',
  cozy: 'accessories-home-stuff',
}

const skinTones: Record<string, string> = {
  gradient: 'skinTones-rainbowy',
  chrome: 'skinTones-bubbly',
  orangetopink: 'skinTones-cosmo',
  kisses: 'skinTones-deroda',
  toxic: 'skinTones-radio',
  fire: 'skinTones-flames',
  vampire: 'skinTones-vampyrus',
  purpletogreen: 'skinTones-lagoon',
  bluechamomile: 'skinTones-daisy',
  pinkchamomile: 'skinTones-chamomile',
  penguin: 'skinTones-pinguinium',
  latex: 'skinTones-lateness',
  tattoos: 'skinTones-tattoo',
  guccilouis: 'skinTones-louis',
  green: 'skinTones-forest',
  cherry: 'skinTones-pink',
}

const eyes: Record<string, string> = {
  blue: 'eyes-blue',
  gray: 'eyes-grey',
  smilessad: 'eyes-smile-sad',
  smilesnah: 'eyes-smile-nah',
  smileshappy: 'eyes-smile-happy',
  black: 'eyes-black',
  brown: 'eyes-brown',
  evil: 'eyes-evil',
  green: 'eyes-green',
  heart: 'eyes-crush',
  neon: 'eyes-neon',
  purple: 'eyes-purple',
}

const species: Record<string, string> = {
  lotty: 'lally',
  kiti: 'kittysu',
  oct: 'eni-a',
  dizi: 'slolu',
  trex: 'duchu',
  zoul: 'emion',
  enot: 'lachin',
  slon: 'ex-el',
  wolf: 'woffy',
  ping: 'lighy',
  icy: 'isum',
  monstera: 'joouz',
}

/** Reads "kiti/fire/default/heart". */
export const wornOn = (path: string) => {
  const [kind = '', accessory = '', skinTone = '', eyesName = ''] = path.split('/')
  return {
    totemId: species[kind] ?? 'lally',
    accessory: accessories[accessory],
    skinTone: skinTones[skinTone],
    eyes: eyes[eyesName],
  }
}
