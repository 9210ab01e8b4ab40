/*
 * Turns an id into an asset key, passes it through a table of shared sprites and requests the
 * result. The table is filled from a text asset in Initialize and can be changed later by
 * SubscribeDuplicateAssetKey.
 */
#include "game/shell/sprites/SpriteController.h"

#include "game/core/Constants.h"
#include "game/core/JsonHelper.h"
#include "game/core/TextAssetHolder.h"
#include "runtime/base/Log.h"
#include "runtime/base/Run.h"
#include "services/Analytics.h"

namespace {
const ManagerRegistration<SpriteController> registration("SpriteController");

struct DuplicateAssetMapping {
    std::string duplicateAssetKey;
    std::string sourceKey;
    FIELDS(DuplicateAssetMapping, duplicateAssetKey, sourceKey)
};
// The transparent comparison allows a lookup by string_view without building a string.
PerRun<std::map<std::string, std::string, std::less<>>> duplicateAssetKey;

// Garden objects use the same sprite on the island and as an icon.
std::string IconKey(std::string_view id) {
    return id.starts_with(Constants::ID::GARDEN_OBJECT_PREFIX) ? "Garden/" + std::string(id) : "Icons/" + std::string(id) + ".png";
}
std::string GameplayKey(std::string_view id) { return "Gameplay/" + std::string(id) + ".png"; }
}

void SpriteController::Initialize() {
    Analytics::Report("load_resources");
    // emplace keeps an existing entry, so the first mapping of a key wins.
    for (const auto& mapping : JsonHelper::ArrayFromJson<DuplicateAssetMapping>(TextAssetHolder::GetTextAssetContent("DuplicateAssetKey")))
        duplicateAssetKey->emplace(mapping.duplicateAssetKey, mapping.sourceKey);
}

void SpriteController::GetIconSprite(std::string_view id, std::function<void(Sprite)> then) {
    // The id is copied, since the viewed text may be gone when the callback runs.
    Sprite::Request(TryGetDuplicateAssetKey(IconKey(id)), [id = std::string(id), then = std::move(then)](Sprite sprite) {
        if (!sprite) LogError("[SpriteController] there is no icon of " + id);
        then(sprite);
    });
}

void SpriteController::GetGameplaySprite(std::string_view id, std::function<void(Sprite)> then) {
    Sprite::Request(TryGetDuplicateAssetKey(GameplayKey(id)), std::move(then));
}

// Follows one mapping only: with A to B and B to C, A gives B.
std::string SpriteController::TryGetDuplicateAssetKey(std::string_view key) {
    const auto found = duplicateAssetKey->find(key);
    return found == duplicateAssetKey->end() ? std::string(key) : found->second;
}

// Unlike Initialize, this replaces an earlier mapping. Gameplay sprites keep theirs.
void SpriteController::SubscribeDuplicateAssetKey(std::string_view id, std::string_view shownId) {
    (*duplicateAssetKey)[IconKey(id)] = IconKey(shownId);
}
