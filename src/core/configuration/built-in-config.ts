import { buildConstants } from '@/platform/device/build-constants'
import { ExperimentTags } from '../enums'
import { addHttpScheme, getServerDomain, getServiceHosts, getWebSocketScheme } from '../hosts'
import { HOUR } from '../utilities/duration'

const { api, deviceTokens, groupChats, groupChatsMedia, resources, web } = getServiceHosts()
const website = addHttpScheme(web)
const terms = `${website}/terms?mode=mobile`

const prideWelcome =
  'Welcome to our special Pride chat! What this chat is for? We bet, here you’ll find lots of fire content 🔥\nWe’re proud to Pride with you!'
const bloggerWelcome =
  'Hey y’all! Welcome to this super special lit chat, where you’ll have fun, be in touch with soulmates and laughs on memes. Please, don’t forget to be kind to yourself and others and remember that personality is the only thing matters💗'

const welcomeByGroup: Record<string, string> = { '62b5ae71eb2c9f0c0880939b': prideWelcome }

const onFor = (tag: ExperimentTags): Record<`@${string}`, boolean> => ({
  [`@experiments(${tag})`]: true,
  '@default': false,
})

/** The default settings. The server's settings are merged into them, and use the same keys. */
export const builtInConfig = {
  api: { host: api },
  endpoints: {
    streaming: `${getWebSocketScheme(getServerDomain())}://rt{shard}.${getServerDomain()}/{key}`,
    cps: deviceTokens,
    'group-chats': groupChats,
    'group-chats-media': groupChatsMedia,
    '3ds-result-host': `${website}/3ds/`,
    'web-host': website,
    'streaming-token': '',
    'resource-host': `${addHttpScheme(resources)}/`,
  },
  networkTimeout: 15_000,
  'notifications-screen-time-diff': 48 * HOUR,
  sharding: { prefixes: ['api'], shards: 10 },
  logger: { 'min-log-level': 1, 'track-dislike': true },
  customerSupport: { email: process.env.EXPO_PUBLIC_SUPPORT_EMAIL ?? '', id: '20002861242' },
  giphyApiKey: process.env.EXPO_PUBLIC_GIPHY_API_KEY ?? '',
  /**
   * The hosts from which GIFs in messages load before the user taps them. Subdomains are included. If the list is
   * empty, GIFs load from any host.
   */
  animatedPictureHosts: (process.env.EXPO_PUBLIC_GIF_HOSTS ?? '').split(',').filter(Boolean),
  snapchatAdsKitClientId: process.env.EXPO_PUBLIC_SNAPCHAT_ADS_KIT_CLIENT_ID ?? '',
  appsflyerSDK: {
    devKey: process.env.EXPO_PUBLIC_APPSFLYER_DEV_KEY ?? '',
    appId: process.env.EXPO_PUBLIC_APPSFLYER_APP_ID ?? '',
  },
  codepush: {
    deployment: 'production',
    keys: {
      staging: {
        android: process.env.EXPO_PUBLIC_CODEPUSH_STAGING_ANDROID ?? '',
        ios: process.env.EXPO_PUBLIC_CODEPUSH_STAGING_IOS ?? '',
      },
      production: {
        android: process.env.EXPO_PUBLIC_CODEPUSH_PRODUCTION_ANDROID ?? '',
        ios: process.env.EXPO_PUBLIC_CODEPUSH_PRODUCTION_IOS ?? '',
      },
    },
  },
  notifications: { 'display-time': 5000 },
  prideTags: ['lgbtq+'],
  prideChat: { previewMessage: 'Pride Events & Convo', welcomeMessage: prideWelcome },
  bloggerChat: { previewMessage: 'Chat felt like weekends', welcomeMessage: bloggerWelcome },
  groupChatWelcomeMessages: welcomeByGroup,
  charitySkinIdParts: ['proudy', 'rainbowy', 'rainbow-glance', 'prideful-twinkles'],
  // These texts are empty unless the server's settings contain them.
  donateForPrideBuyingTerms: '',
  donateForPrideTermsHeader: '',
  donateForPrideTerms: '',
  features: {
    'user-tracking-request-enabled': true,
    'show-delete-account': true,
    'show-logout': true,
    showSnapchatButton: true,
    showGoogleButton: true,
    enableCropVideo: false,
    'async-rendering-enabled': false,
    showXmasTheme: false,
    showValentinesTheme: false,
    prideCharityEnabled: false,
    externalTokenStorageEnabled: true,
    dailyRewardsEnabled: { android: true, ios: true },
    unityEnabledNew: { '@platform(ios)': true, '@default': false },
    dailyRewardsEnabledNew: onFor(ExperimentTags.DailyRewards),
    perfectMatchEnabled: onFor(ExperimentTags.PerfectMatch),
    chatIcebreakerEnabled: onFor(ExperimentTags.Icebreakers),
    newStarsEnabled: onFor(ExperimentTags.NewStars),
    totemStateDisabled: onFor(ExperimentTags.TotemStateDisabled),
    totemStateLevel2Enabled: onFor(ExperimentTags.TotemStateLevel2),
    totemCustomizationEnabled: onFor(ExperimentTags.TotemCustomization),
  },
  'application-inactive-mandatory-update-threshold': 300,
  links: {
    'privacy-policy': `${website}/privacy?mode=mobile`,
    terms,
    'terms-of-donation': terms,
    instagram: process.env.EXPO_PUBLIC_INSTAGRAM_URL ?? website,
    tiktok: process.env.EXPO_PUBLIC_TIKTOK_URL ?? website,
    'ios-store': process.env.EXPO_PUBLIC_IOS_STORE_URL ?? website,
    'android-store': process.env.EXPO_PUBLIC_ANDROID_STORE_URL ?? website,
  },
  enableVideoInGroupChat: true,
  valentinesGifts: {
    feb14day1: { count: 5, availableFrom: '2022-02-10T00:00:00' },
    feb14day2: { count: 5, availableFrom: '2022-02-11T00:00:00' },
    feb14day3: { count: 3, availableFrom: '2022-02-12T00:00:00' },
    feb14day4: { count: 7, availableFrom: '2022-02-13T00:00:00' },
    feb14day5: { count: 500, availableFrom: '2022-02-14T00:00:00' },
  },
  ...buildConstants,
  maxFriendshipLevel: 3,
  google: { clientId: buildConstants.google.clientId, apiKey: process.env.EXPO_PUBLIC_GOOGLE_API_KEY ?? '' },
}
