/*
 * Starts and stops the zone's sound as the main camera's collider enters and leaves; other
 * colliders are ignored.
 */
#include "game/scenery/MusicZone.h"

#include "game/island/MapManager.h"
#include "game/shell/sounds/AudioManager.h"

REGISTER(MusicZone)

namespace {
bool IsCamera(const Collider& collider) { return collider.Object().tag == "MainCamera"; }
}

void MusicZone::OnContactBegin(Collider& other) {
    if (!IsCamera(other)) return;
    if (musicType == MusicType::Overlap) AudioManager::PlaySfx(clip, true);
    else AudioManager::PlayMusic(clip);
}

void MusicZone::OnContactEnd(Handle<Collider> other) {
    // The handle can be empty here, so it is tested before the tag is read.
    if (!other || !IsCamera(*other)) return;
    if (musicType == MusicType::Overlap) AudioManager::StopSfx(clip);
    else MapManager::Instance()->PlayMusic();
}

// Stops a sound that would otherwise outlast the zone.
void MusicZone::OnDestroyed() { AudioManager::StopSfx(clip); }
