/** Whether there is a 3D view to show the totem in. Until there is one, pictures stand in its place. */
export const has3dView = () => false
