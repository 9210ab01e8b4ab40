// Area of the island with a sound of its own, which plays while the middle of the view is inside its collider: either together with the
// island's music, such as a waterfall, or instead of it.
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
