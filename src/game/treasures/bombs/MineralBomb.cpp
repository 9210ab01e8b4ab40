/*
 * Runs a bomb that lies on the island, from the tap to the explosion. A tap marks the resources in
 * range, and payment arrives in OnHarvest, which arms the blast and records the harvest.
 * CheckActivateExplode then starts the countdown, at the end of which the marked resources are
 * harvested. Two flags keep the steps apart: hasActivate means paid, isCountingDown means that the
 * fuse has been lit.
 */
#include "game/treasures/bombs/MineralBomb.h"

#include "game/catalog/island/ConfigWrapperResource.h"
#include "game/catalog/offers/ConfigWrapperEnergyPack.h"
#include "game/core/MessageManager.h"
#include "game/island/CloudManager.h"
#include "game/objects/moving/MoveObjectUI.h"
#include "game/online/FirebaseServiceController.h"
#include "game/save/island/DataWrapperResource.h"

REGISTER(MineralBomb)

void MineralBomb::Init(Vector2Int cell) {
    // A bomb with a saved harvest time is hidden before it is set up, so one that was used stays
    // away at later visits.
    if (DataWrapperResource::GetResourceState(cell)->timeStampHarvest >= 1) return Object().SetActive(false);
    GridObject::Init(cell);
    hasActivate = false;
    blast = {FindPack(), id};
    StandReady();
    textEnergy->SetKey("bomb_saves", {std::to_string(blast.Pack().energy)});
    textGemOrigin->SetText(std::to_string(blast.Pack().gem));
    textGemReal->SetText(std::to_string(OwnPrice()));
}

// An unknown packId is logged and replaced by "bomb_1", which therefore has to exist in the
// catalog.
GemToEnergy MineralBomb::FindPack() const {
    if (const auto pack = ConfigWrapperEnergyPack::GetEnergyPackById(packId)) return *pack;
    LogError("[MineralBomb] " + id + " names the pack '" + packId + "', which does not exist");
    return *ConfigWrapperEnergyPack::GetEnergyPackById("bomb_1");
}

int MineralBomb::OwnPrice() const { return ConfigWrapperResource::GetResourceData(id)->cost.count; }

void MineralBomb::OnClick() {
    // After the payment, another tap must not choose the resources anew or open the bubble again.
    if (hasActivate) return;
    MoveObjectUI::CancelMove();
    MineralInstant::OnClick();
    DrawMineralRange();
}

void MineralBomb::DrawMineralRange() {
    blast.Mark(CurrentCellPos());
    fuse->ShowReach(blast.Pack().range);
}

void MineralBomb::HideExplodeRange() {
    // Once paid, the marks have to stay until the explosion, so hiding the range does nothing.
    // Burn removes the range marker itself.
    if (hasActivate) return;
    blast.Unmark();
    fuse->HideReach();
}

void MineralBomb::OnHarvest() {
    // Only the first call arms and records. A repeated call doesn't add the energy again and just
    // makes sure that the countdown has started.
    if (std::exchange(hasActivate, true)) return CheckActivateExplode();
    blast.Arm();
    // Recorded at the payment, not at the explosion. If the player leaves in between, the energy
    // armed above is still paid as a pending reward.
    RecordHarvest();
    FirebaseServiceController::Instance()->LogBomb(blast.Pack().id, OwnPrice() != 0 ? "map" : "free");
}

void MineralBomb::CheckActivateExplode() {
    // Does nothing if the bomb wasn't paid, so it can be called whenever the bubble closes. The
    // exchange lets only the first call after the payment start a countdown.
    if (hasActivate && !std::exchange(isCountingDown, true)) StartRoutine(CountDown());
}

Routine MineralBomb::CountDown() {
    SetOutline(false);
    blast.Dim();
    co_await fuse->Burn([this] {
        CloudManager::Instance()->CheckCloudActive(CurrentCellPos(), clearedRange);
        blast.Explode(*this, fuse->FxHit());
        UnsubscribeOccupiedTiles();
        // Unlike a Bomb, which overrides this with an empty method, this one also has to give up
        // its place as an obstacle.
        UnsubscribeObstacle();
        MessageManager::SendMessage({QenMessageType::OnActivateBomb, false});
    });
    DeactivateMineral();
}
