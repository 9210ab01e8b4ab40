/*
 * Registers the component that AudioManager::PlayClick looks for on a clicked button.
 */
#include "game/shell/sounds/ButtonAudioClick.h"

REGISTER(ButtonAudioClick)
