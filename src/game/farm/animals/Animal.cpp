#include "game/farm/animals/Animal.h"

#include "game/catalog/island/ConfigWrapperAnimal.h"
#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/island/IsometricPathFinding.h"
#include "game/island/MapManager.h"
#include "game/objects/Bounce.h"
#include "game/objects/moving/BuildingManager.h"
#include "game/rewards/Rewards.h"
#include "game/save/DataController.h"
#include "game/save/GameUtils.h"
#include "game/save/island/DataWrapperAnimal.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/effects/PlayParticleEffect.h"
#include "game/shell/missing/ResourceMissingMultiple.h"
#include "game/shell/popups/Notify.h"
#include "game/shell/sounds/AudioManager.h"
#include "runtime/base/Random.h"

REGISTER(Animal)

namespace {
constexpr auto IDLE = "Idle", TOUCH = "Touch", WALK = "Walk", EAT = "Eat";
constexpr std::string_view firstAnimal = "a_02";  // its first product is ready at once
}

// --- Placing ---

void Animal::OnStartBuilding() {
    FarmObject::OnStartBuilding();
    PlaySound();
}

void Animal::CreateGridObject() {
    PlaySound();
    animalState = DataWrapperAnimal::CreateAnimal(id, CurrentCellPos());
    CountAsBuilt();
    Init(CurrentCellPos());
}

void Animal::Init(const std::shared_ptr<AnimalState>& saved) {
    animalState = saved;
    Init(saved->position);
}

void Animal::Init(Vector2Int cell) {
    FarmObject::Init(cell);
    data = ConfigWrapperAnimal::GetAnimalData(id);
    MapManager::Instance()->Registry().Subscribe<Animal>(*this);
    if (DataWrapperQuest::GetAchievement(AchievementType::BuildHouse, id)->count < 1) CountAsBuilt();
    ShowState();
    StartRoutine(Wandering());
}

void Animal::Visit(Vector2Int cell) {
    MoveToCell(cell);
    PlaySound();
    StartRoutine(Wandering());
}

void Animal::CountAsBuilt() {
    int& count = DataWrapperQuest::GetAchievement(AchievementType::BuildHouse, id)->count;
    count = std::max(count, 0) + 1;
    MessageManager::SendMessage({QenMessageType::OnBuildHouse, id, 1, Handle(this)});
    DataController::SaveData(true);
}

void Animal::UpdatePosition() {
    DataWrapperAnimal::UpdateAnimalPosition(id, animalState->index, CurrentCellPos());
    DataController::SaveData(true);
}

ArrowSpot Animal::GetArrowSpot() const { return {id, figure->Position() + Vector3{0, 2}, figure->Position() + Vector3{0, 1}, {}}; }

void Animal::PlaySound() const { AudioManager::PlaySfx(touchClip); }

// --- Feeding and collecting ---

std::int64_t Animal::SecondsUntilReady() const { return SecondsLeft(animalState->timeStampFeed, data->harvestTime); }

void Animal::ShowState() {
    StopRoutine(growth);
    canHarvest = false;
    panelHarvest->Hide();
    food->SetActive(!animalState->IsHungry());
    if (animalState->IsHungry()) return panelHungry->Show(data->requirement.id);
    panelHungry->Hide();
    growth = StartRoutine(Grow());
}

Routine Animal::Grow() {
    for (std::int64_t left; (left = SecondsUntilReady()) > 0; co_await RealSeconds(1))
        if (panelGrow->IsActive()) panelGrow->Fill(id, left);
    canHarvest = true;
    food->SetActive(false);
    panelGrow->Object().SetActive(false);
    panelHarvest->Show(data->reward.id);
}

void Animal::OnClick() {
    constexpr double panelStays = 3;  // seconds
    if (BuildingManager::Instance()->IsMovingState()) return;
    walk.Stop();
    Bounce(*figure);
    anim->Restart(TOUCH);
    if (canHarvest && HasRoomInStorehouse(data->reward.id)) return Collect();
    PlaySound();
    if (animalState->IsHungry()) return Feed();
    if (canHarvest) return Notify::Instance()->Show(GameUtils::GetTranslateText("Max storage"));
    ShowForAWhile(panelGrow->Object(), panelStays);
    panelGrow->Fill(id, SecondsUntilReady());
}

void Animal::Feed() {
    if (!animalState->IsHungry()) return;
    const CountObject feed = data->requirement;
    if (const int missing = feed.count - DataWrapperItem::GetItem(feed.id); missing > 0) {
        const auto onBought = IfAlive(this, [this] { EatWhatWasBought(); });
        return ResourceMissingMultiple::Instance()->Init({{feed.id, missing}}, onBought, [] {}, [] {}, "feed_" + id);
    }
    Eat();
    if (id == firstAnimal && DataWrapperQuest::GetAchievement(AchievementType::StartCrafting, id)->count <= 1) {
        animalState->timeStampFeed -= std::int64_t(data->harvestTime) * 60;
        ShowState();
    }
}

void Animal::Eat() {
    DataWrapperAnimal::FeedAnimal(id, animalState->index);
    walk.Stop();
    anim->Restart(EAT);
    PlayParticleEffect(fxFed, figure->Position() + Vector3{0, 0.6f});
    ShowState();
    DataController::SaveData(true);
}

void Animal::EatWhatWasBought() {
    const CountObject feed = data->requirement;
    Eat();
    DataWrapperQuest::GetAchievement(AchievementType::StartCrafting, feed.id)->count += feed.count;
    MessageManager::SendMessage({QenMessageType::OnStartCrafting, feed.id, feed.count});
    AudioManager::PlaySfx(finishGemClip);
}

void Animal::Collect() {
    Rewards::Fly({data->reward}, *figure);
    AudioManager::PlaySfx(harvestClip);
    DataWrapperAnimal::HarvestAnimal(id, animalState->index);
    GameUtils::LogCurrencyEarn(data->reward.id, id, data->reward.count, Constants::GroupVyr::INGAME);  // the dog finds gems
    ShowState();
    DataController::SaveData(true);
}

void Animal::OnClickComplete() {
    if (!animalState->IsHungry() && !canHarvest && PayToFinish(SecondsUntilReady(), "animal", "feed")) ForceComplete();
}

void Animal::ForceComplete() {
    animalState->timeStampFeed = 1;
    ShowState();
    DataController::SaveData(true);
    AudioManager::PlaySfx(finishGemClip);
}

// --- Wandering ---

Routine Animal::Wandering() {
    for (;;) {
        co_await RealSeconds(Random::Range(3.0f, 5.0f));
        if (BuildingManager::Instance()->IsMovingState() || anim->CurrentState() == EAT) continue;
        if (const auto path = FindWay(); path.size() > 1) Move(path);
        else EndMove();
    }
}

// Tries the cells from a random one in the rear half of the pen to its rear corner, then those in front. Empty if none can be reached.
std::vector<Vector2Int> Animal::FindWay() const {
    const Vector2Int here = GridBuildSystem::WorldToCell(figure->Position());
    const Vector2Int first{Random::Range(area.size.x / 2, area.size.x), Random::Range(area.size.y / 2, area.size.y)};
    const auto wayTo = [&](int x, int y) {
        return IsometricPathFinding::Instance()->FindIsometricPath(area.position + Vector2Int{x, y}, here);
    };
    for (int x = first.x; x < area.size.x; ++x)
        for (int y = first.y; y < area.size.y; ++y)
            if (auto path = wayTo(x, y); !path.empty()) return path;
    for (int x = first.x - 1; x >= 0; --x)
        for (int y = first.y - 1; y >= 0; --y)
            if (auto path = wayTo(x, y); !path.empty()) return path;
    return {};
}

void Animal::Move(const std::vector<Vector2Int>& path) {
    constexpr Speed amble{1};
    std::vector<Vector3> points{figure->Position()};
    for (std::size_t i = 1; i < path.size(); ++i) points.push_back(GridBuildSystem::CellToWorld(path[i]));
    walk.Stop();
    walk = FollowPath(*figure, points, amble, [this, points](int point) {
        if (point + 1 < std::ssize(points)) ChangePose(points[point + 1] - points[point]);
    });
    walk.OnEnd([this] { EndMove(); });
}

void Animal::ChangePose(Vector3 direction) {
    animHolder->SetLocalScale({direction.x < 0 ? 1.0f : -1.0f, 1});
    anim->Play(WALK);
}

// A fed animal sometimes eats.
void Animal::EndMove() { anim->Play(food->IsActiveSelf() && Random::Range(0, 2) == 0 ? EAT : IDLE); }

void Animal::StandStill() {
    walk.Stop();
    figure->SetLocalPosition({});
    anim->Play(IDLE);
}

void Animal::HandleMessage(const Message& message) {
    FarmObject::HandleMessage(message);
    StandStill();
}
