// A part of the island with a sound of its own, heard while the middle of the view is over its collider: a waterfall that
// rushes beside the music, or a shrine with another tune.
#pragma once

#include "runtime/scene/Collider.h"
#include "runtime/sound/Sound.h"

enum class MusicZoneType { Overlap = 0, Replace = 1 };
ENUM_NAMES(MusicZoneType, Overlap, Replace)

class MusicZone : public Component, public IContactListener {
public:
    using MusicType = MusicZoneType;

    void OnContactBegin(Collider& other) override;
    void OnContactEnd(Handle<Collider> other) override;
    void OnDestroyed() override;

private:
    Sound clip;
    MusicType musicType = MusicType::Overlap;
    DESCRIBE(MusicZone, Component, clip, musicType)
};
