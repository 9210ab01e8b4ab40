// The part of Mineral that completes a harvest: price, rewards and successor.
#include "game/core/Constants.h"
#include "game/island/CloudManager.h"
#include "game/island/PlaceObject.h"
#include "game/objects/moving/BuildingManager.h"
#include "game/objects/resources/HarvestReward.h"
#include "game/objects/resources/HarvestSuggestion.h"
#include "game/objects/resources/Mineral.h"
#include "game/objects/resources/MineralAds.h"
#include "game/rewards/ItemProp.h"
#include "game/save/GameUtils.h"
#include "game/save/island/DataWrapperResource.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/shell/effects/PlayParticleEffect.h"
#include "game/shell/sounds/AudioManager.h"

namespace {
constexpr int clearedRange = 6;
constexpr Vector3 middleOfPicture{0, 0.55f};
}

void Mineral::CompleteHarvestResource(Means means) {
    // A job or video can end after the current island has changed. Such a late call must neither
    // charge the player nor touch a cell.
    if (isHarvested || DataWrapperInfo::CurrentMap().id != mapId) return;
    isHarvested = true;
    const bool isExplosion = means == Means::Explosion;
    const Vector2Int cell = CurrentCellPos();
    if (!isExplosion) {
        const CountObject price = GetReducedCost(data->cost);
        DataWrapperItem::RemoveItem(price.id, price.count);
        if (id != Constants::ID::SUPPLY_MANUAL) GameUtils::LogCurrencySpend(price.id, id, price.count);
    }
    DataWrapperResource::ReFreshResourceProgress(cell);
    DataWrapperInfo::AddExp(data->exp);
    const GrantedReward reward = GrantHarvest(DrawOwnRewards(), id);

    const Vector3 place = Object().Position() + middleOfPicture;
    Vector3 rewardStart = place;
    // Rewards start halfway up to the bubble: with the resource at y = 2 and the holder at y = 4,
    // they start at y = 3.
    if (sharedHarvestUIHolder) rewardStart.y = (Object().Position().y + sharedHarvestUIHolder->Position().y) / 2;
    ItemProp::Spawn({{std::string(Constants::ID::EXP_ID), data->exp}}, ItemProp::OnScreen(Object()));
    ItemProp::Spawn(reward.received, ItemProp::OnScreen(rewardStart));
    SpawnItemToGround(lootId, cell, reward.left);
    if (means == Means::Helper) PlayParticleEffect(fxHarvest, place);

    // Frees the cell before the successor claims it. The object is only hidden at this point, so
    // its fields can still be used below.
    DeactivateMineral();
    if (data->spawn.empty()) {
        // Without a successor the cell keeps its id, and the harvest time alone tells the next
        // load that the resource is gone.
        DataWrapperResource::SetResourceHarvestTimestamp(cell);
        resourceState->timeStampInit = 0;
    } else {
        // Must come before PlaceSuccessor, which reads the id to create from the saved state.
        SetSavedResource(data->spawn);
        PlaceSuccessor(!isExplosion && HarvestSuggestion::ShouldSuggest(*this));
    }
    if (!isExplosion) {
        AudioManager::PlaySfx(finishHarvestClip);
        if (const auto clouds = CloudManager::Instance()) clouds->CheckCloudActive(cell, clearedRange);
    }
    // Comes last, when the saved state already holds the harvest time or names the successor.
    AnnounceHarvest(id, cell);
}

std::vector<CountObject> Mineral::DrawOwnRewards() const {
    std::vector<CountObject> rewards = DrawRewards(*data);
    // Every drawn item gets the same amount: draws of 2 and 5 both become 10 if the configured
    // amount is 10.
    if (const auto ads = Get<MineralAds>())
        for (CountObject& reward : rewards) reward.count = ads->RewardAmount();
    return rewards;
}

void Mineral::GrowUp() {
    // Shares the flag with CompleteHarvestResource, so whichever runs first wins and the other
    // cannot place a second successor.
    if (std::exchange(isHarvested, true) || data->spawn.empty()) return;
    DeactivateMineral();
    SetSavedResource(data->spawn);
    PlaceSuccessor(false);
}

// The successor of a mirrored resource is mirrored, too. Sprites are flipped here; animated figures have a mirrored template.
void Mineral::PlaceSuccessor(bool suggest) {
    const bool isMirrored = IsMirrored();
    // For a saved id "rock", a mirrored figure asks for "rock_flipX", while a mirrored sprite asks
    // for "rock" and is flipped in the callback. The callback captures values instead of this
    // resource, which may be destroyed before it runs.
    PlaceObjectLater(resourceState->id + (isMirrored && skeletonGroup ? "_flipX" : ""), Object().Position(),
                     &BuildingManager::GetGridObjectParent<Mineral>(),
                     [isFlipped = isMirrored && !skeletonGroup, suggest](SceneObject& object) {
                         const auto successor = object.Get<Mineral>();
                         if (!successor) return;
                         if (isFlipped) successor->Flip();
                         successor->SpringUp();
                         if (suggest) HarvestSuggestion::Offer(*successor);
                     });
}
