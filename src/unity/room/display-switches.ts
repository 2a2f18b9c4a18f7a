/** What may stand around the totem now. Things belong to the totem's own tab, other rooms to the shop as well. */
export const displaySwitches = { canShowRoomItems: false, canShowRoom: false }
