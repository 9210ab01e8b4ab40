// Interface for opening the card packs that the player has just received. The card album implements it.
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
