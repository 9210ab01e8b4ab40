// Finds the picture of an item, a building or an event by its id. Several ids may share one picture.
#pragma once

#include "game/core/GameManager.h"
#include "runtime/drawing/Sprite.h"
#include "runtime/scene/Visual.h"

class SpriteController : public GameManager {
public:
    void Initialize() override;

    // `then` runs on a later frame, with an empty sprite where there is none.
    static void GetIconSprite(std::string_view id, std::function<void(Sprite)> then);
    static void GetGameplaySprite(std::string_view id, std::function<void(Sprite)> then);
    // On an image or a sprite in the world, if it is still there by then.
    template<class T> static void ShowIcon(Handle<T> visual, std::string_view id) {
        GetIconSprite(id, [visual](Sprite sprite) {
            if (visual) visual->SetSprite(sprite);
        });
    }

    // The key under which a picture really lies.
    static std::string TryGetDuplicateAssetKey(std::string_view key);
    // From now on one id's icon is that of another.
    static void SubscribeDuplicateAssetKey(std::string_view id, std::string_view shownId);
};
