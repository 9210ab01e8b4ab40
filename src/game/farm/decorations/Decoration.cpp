#include "game/farm/decorations/Decoration.h"

#include "game/catalog/island/ConfigWrapperDecoration.h"
#include "game/core/MessageManager.h"
#include "game/island/MapManager.h"
#include "game/objects/Bounce.h"
#include "game/objects/moving/BuildingManager.h"
#include "game/objects/moving/MoveObjectUI.h"
#include "game/rewards/Rewards.h"
#include "game/save/DataController.h"
#include "game/save/GameUtils.h"
#include "game/save/island/DataWrapperDecoration.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/sounds/AudioManager.h"
#include "runtime/base/Strings.h"
#include "runtime/scene/Collider.h"

REGISTER(Decoration)

// The size of the picture determines the collider and the position of the panels.
void Decoration::OnCreated() {
    FarmObject::OnCreated();
    originSize = area.size;
    const Rect seen = picture->Bounds();
    avatarHolder->Get<BoxCollider>()->SetBox(seen.Center() - avatarHolder->Position().XY(), {seen.width, seen.height});
    top->SetLocalPosition({0, seen.Top() - middle->Position().y});
}

// --- Placing ---

// A decoration gives nothing if one of its kind was harvested before; otherwise, one from the storage could be harvested again.
void Decoration::CreateGridObject() {
    const Vector2Int cell = CurrentCellPos();
    if (!DataWrapperDecoration::CreateDecoration(id, cell, isFlip)) return;
    if (DataWrapperQuest::GetAchievement(AchievementType::MiningResource, id)->count > 0)
        DataWrapperDecoration::GetDecorationStateOnMap(cell)->rewardCollected = ConfigWrapperDecoration::GetDecorationData(id)->maxCharge;
    Init(cell);
    ++DataWrapperQuest::GetAchievement(AchievementType::PlaceDecor, id)->count;
    MessageManager::SendMessage({QenMessageType::OnPlaceDecoration, id, cell});
    DataController::SaveData(true);
}

void Decoration::Init(Vector2Int cell) {
    state = DataWrapperDecoration::GetDecorationStateOnMap(cell);
    data = ConfigWrapperDecoration::GetDecorationData(id);
    SetFlipped(state->isFlip);
    FarmObject::Init(cell);
    MapManager::Instance()->Registry().Subscribe<Decoration>(*this);
    ShowCharges();
}

void Decoration::OnStartBuilding() {
    FarmObject::OnStartBuilding();
    MoveObjectUI::Instance()->SubscribeFlipCallBack([this] { Flip(); });
}

void Decoration::OnStartMoving() {
    FarmObject::OnStartMoving();
    panelPutAway->SetActive(ChargesLeft() < 1);
    MoveObjectUI::Instance()->SubscribeFlipCallBack([this] { Flip(); });
}

void Decoration::UpdatePosition() {
    state->isFlip = isFlip;
    DataWrapperDecoration::MoveDecoration(OriginPos(), CurrentCellPos());
    DataController::SaveData(true);
}

// First resets a flip that was not confirmed, because a flip changes the cells that the decoration occupies.
void Decoration::OnStopMoving() {
    if (state) SetFlipped(state->isFlip);
    FarmObject::OnStopMoving();
    panelPutAway->SetActive(false);
}

void Decoration::Flip() {
    LogInfo("Flip");
    SetFlipped(!isFlip);
    DrawPreview();
}

void Decoration::SetFlipped(bool flipped) {
    isFlip = flipped;
    area.size = isFlip ? Vector2Int{originSize.y, originSize.x} : originSize;
    picture->SetFlipped(isFlip);
    CenterOnArea();
}

void Decoration::OnClickPutAway() {
    if (!IsCurrent() || !state || ChargesLeft() > 0) return;
    MoveObjectUI::CancelMove();
    MapManager::Instance()->Registry().Unsubscribe<Decoration>(*this);
    PickUp();
    DataWrapperDecoration::PutDecorationAway(CurrentCellPos());
    DataController::SaveData(true);
    MessageManager::SendMessage({QenMessageType::OnDecorToStorage, id});
    Destroy(Object());
}

// --- Harvesting ---

std::int64_t Decoration::GetCoolDownBySecond() const { return SecondsLeft(state->timeStampCollect, data->cooldown); }

std::string Decoration::FormatCooldown(std::int64_t seconds) {
    const auto both = [](std::string_view format, std::int64_t small) {
        return Format(format, {std::to_string(small / 60), std::to_string(small % 60)});
    };
    return seconds > 3600  ? both("{0}h{1:00}m", seconds / 60)
           : seconds >= 60 ? both("{0}m{1:00}s", seconds)
                           : std::to_string(seconds) + "s";
}

void Decoration::ShowCharges() {
    StopRoutine(cooldown);
    panelHarvest->Hide();
    if (!GivesReward()) return;
    WriteCharges();
    textCharge->Object().Parent()->SetActive(true);
    MessageManager::AddSubscriber(QenMessageType::OnChangeLanguage, this);
    cooldown = StartRoutine(CountDownCollectEnergy());
}

void Decoration::WriteCharges() {
    textCharge->SetText(GameUtils::GetTranslateText("chargers remaining") + " : " + std::to_string(ChargesLeft()));
}

void Decoration::HandleMessage(const Message& message) {
    FarmObject::HandleMessage(message);
    if (message.type == QenMessageType::OnChangeLanguage) WriteCharges();
}

Routine Decoration::CountDownCollectEnergy() {
    for (std::int64_t left; (left = GetCoolDownBySecond()) >= 1; co_await RealSeconds(1)) textCountDown->SetText(FormatCooldown(left));
    panelCountDown->SetActive(false);
    panelHarvest->Show(data->reward.id);
}

void Decoration::OnClick() {
    constexpr double panelStays = 3;  // seconds
    if (BuildingManager::Instance()->IsMovingState()) return;
    Bounce(*avatarHolder);
    if (!GivesReward()) {
        textName->SetKey("name_" + id);
        ShowForAWhile(*panelName, panelStays);
    } else if (GetCoolDownBySecond() >= 1) ShowForAWhile(*panelCountDown, panelStays);
    else OnClickHarvest();
}

void Decoration::OnClickHarvest() {
    if (!GivesReward() || GetCoolDownBySecond() >= 1) return;
    const Vector2Int cell = OriginPos();
    DataWrapperDecoration::HarvestDecoration(cell);
    ++DataWrapperQuest::GetAchievement(AchievementType::MiningResource, id)->count;
    ShowCharges();
    AudioManager::PlaySfx(collectClip);
    Rewards::Grant({{data->reward}, "decoration_" + id}, *top);
    MessageManager::SendMessage({QenMessageType::OnMiningResource, id, cell});
}
