type Native = typeof import('./restartApp.native');

export const restartApp: Native['restartApp'] = async () => location.reload();
