#include "game/hud/levelup/LevelUpUnlockElement.h"

#include "game/core/Constants.h"
#include "game/save/GameUtils.h"
#include "game/shell/sprites/SpriteController.h"
#include "runtime/scene/Tweens.h"

REGISTER(LevelUpUnlockElement)

namespace {
// An island's id is the name of its icon, such as "IconMap_2".
std::string UnlockName(const std::string& id, int level) {
    constexpr std::string_view island = "IconMap_";
    const std::string name = GameUtils::GetTranslateText(id.starts_with(island) ? "name_island_" + id.substr(island.size()) : "name_" + id);
    return level >= 1 ? GameUtils::GetTranslateText("level_of_building", {name, std::to_string(level)}) : name;
}
}

void PopIn(SceneObject& object, float seconds) {
    Tween::StopAll(&object);
    object.SetActive(true);
    object.SetLocalScale(0.3f);
    ScaleTo(object, 1, seconds).Ease(EaseKind::OutBack).RealTime();
}

void LevelUpUnlockElement::Init(const std::string& id, int level, int quantity) {
    root->SetActive(false);
    if (textName) textName->SetText(UnlockName(id, level));
    if (textQuantity) {
        textQuantity->SetText("x" + std::to_string(quantity));
        textQuantity->Object().SetActive(quantity >= 1);
    }
    SpriteController::ShowIcon(icon, level >= 1 || id == Constants::ID::FARM_ID ? id + "x" + std::to_string(level) : id);
}

void LevelUpUnlockElement::Show() { PopIn(*root, durationScale); }
