// Finds the sprite of an item, building or event by its id: "Icons/<id>.png" or "Gameplay/<id>.png". Several ids may share one sprite.
#pragma once

#include "game/core/GameManager.h"
#include "runtime/drawing/Sprite.h"
#include "runtime/scene/Visual.h"

class SpriteController : public GameManager {
public:
    void Initialize() override;

    // `then` runs on a later frame, with an empty sprite if there is none.
    static void GetIconSprite(std::string_view id, std::function<void(Sprite)> then);
    static void GetGameplaySprite(std::string_view id, std::function<void(Sprite)> then);
    // Shows the icon on an Image or SpriteRenderer, if that still exists when the icon is found.
    template<class T> static void ShowIcon(Handle<T> visual, std::string_view id) {
        GetIconSprite(id, [visual](Sprite sprite) {
            if (visual) visual->SetSprite(sprite);
        });
    }

    // Returns the key of the sprite that is used for `key`: another key if it is mapped, else the same.
    static std::string TryGetDuplicateAssetKey(std::string_view key);
    // From now on, uses the icon of `shownId` for `id`.
    static void SubscribeDuplicateAssetKey(std::string_view id, std::string_view shownId);
};
