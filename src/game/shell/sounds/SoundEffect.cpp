/*
 * Hands its clip to AudioManager::PlaySfx as a single, unlooped sound.
 */
#include "game/shell/sounds/SoundEffect.h"

#include "game/shell/sounds/AudioManager.h"

REGISTER(SoundEffect)

void SoundEffect::Play() { AudioManager::PlaySfx(clip); }
