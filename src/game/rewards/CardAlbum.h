// Interface to the card album. Its icon in the HUD implements it.
#pragma once

#include "runtime/scene/Scene.h"

class CardAlbum {
public:
    virtual ~CardAlbum() = default;
    // Opens the card packs that the player has just received.
    virtual void UnPack() = 0;
    // Returns whether an album is running that the player can still complete.
    virtual bool HasPagesToFill() const = 0;
};
inline void OpenCardPacks() {
    if (const auto album = Scenes::FindFirst<CardAlbum>()) album->UnPack();
}
