// The card album opens the packs that the player has just got. Its component takes the role by deriving from it.
#pragma once

#include "runtime/scene/Scene.h"

class CardPackOpener {
public:
    virtual ~CardPackOpener() = default;
    virtual void UnPack() = 0;
};
inline void OpenCardPacks() {
    if (const auto album = Scenes::FindFirst<CardPackOpener>()) album->UnPack();
}
