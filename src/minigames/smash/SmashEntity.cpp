#include "minigames/smash/SmashEntity.h"

#include "game/shell/sprites/SpriteController.h"
#include "minigames/smash/SmashBoard.h"
#include "runtime/scene/Tweens.h"

REGISTER(SmashEntity)

namespace {
constexpr int stoneLook = 7;
constexpr float flySeconds = 0.5f, flownScale = 1.5f;
constexpr double secondsUntilSparks = 0.3;

std::string KeyOf(const SmashEdition& edition, int look, int state) {
    return std::string(edition.Rules().theme.picture) + std::to_string(look) + "_" + std::to_string(state) + "]";
}
}

std::string SmashEntity::PictureOf(const SmashEdition& edition, int state) const { return KeyOf(edition, type, state); }

void SmashEntity::SetUp(const SmashEdition& edition, const EntityInfo& info) {
    id = info.id;
    type = info.type;
    prizeObject->SetActive(false);
    hitAnimation->SetActive(false);
    fx->SetActive(false);
    objBot->Object().SetActive(!edition.Rules().theme.hasStone);
    if (!edition.Rules().theme.hasStone) objBot->SetSprite(PictureOf(edition, 2));
    HandleAfterSmash(edition, info.level);
}

void SmashEntity::OnClick() {
    if (const auto board = Object().GetInParents<SmashBoard>()) board->OnClickEgg(*this);
}

void SmashEntity::Hit() {
    hitAnimation->SetActive(false);
    hitAnimation->SetActive(true);
    hammer->Play("hit");
    fx->SetActive(false);
    InvokeUnique("sparks", secondsUntilSparks, [this] { fx->SetActive(true); });
}

void SmashEntity::HandleAfterSmash(const SmashEdition& edition, int levelLeft) {
    level = levelLeft;
    Object().name = level > 0 ? "Egg" : "Shell";  // lessons find an unbroken egg by its name
    icon->SetSprite(PictureOf(edition, level > 0 ? 1 : 0));
    stoneIcon->Object().SetActive(edition.Rules().theme.hasStone && level > 1);
    if (stoneIcon->Object().IsActiveSelf()) stoneIcon->SetSprite(KeyOf(edition, stoneLook, level));
    figure->Play("idle", level > 0);
}

void SmashEntity::ShowPrize(const RewardAny& prize, bool isFind) {
    SpriteController::ShowIcon(prizeIcon, prize.id);
    prizeCount->SetText(isFind ? "" : "x" + std::to_string(prize.count));
    prizeObject->SetActive(true);
    prizeObject->SetLocalScale(0);
    ScaleTo(*prizeObject, isFind ? 1.3f : 1, 0.35f).Ease(EaseKind::OutBack);
}

void SmashEntity::EndHit() { hitAnimation->SetActive(false); }

void SmashEntity::TurnIntoUI(Vector3 target) {
    Object().MoveToLast();  // in front of its neighbours
    prizeCount->SetText("");
    MoveTo(*prizeObject, target, flySeconds).Ease(EaseKind::OutCubic);
    ScaleTo(*prizeObject, flownScale, flySeconds).Ease(EaseKind::OutCubic);
}

void SmashEntity::HidePrize() { prizeObject->SetActive(false); }
