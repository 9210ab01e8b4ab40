/*
 * Runs a bomb from the build menu through placing, payment and explosion. While it is dragged,
 * each redraw of the move tiles lets the blast choose its resources again. Placing it leads to
 * Init, which fixes the choice, pays, arms the blast and starts the countdown. From then on
 * isExploding keeps the choice as it is and prevents a second payment.
 */
#include "game/treasures/bombs/Bomb.h"

#include "game/catalog/offers/ConfigWrapperEnergyPack.h"
#include "game/core/MessageManager.h"
#include "game/objects/moving/BuildingManager.h"
#include "game/objects/moving/MoveObjectUI.h"
#include "game/online/FirebaseServiceController.h"
#include "game/save/GameUtils.h"
#include "game/save/player/DataWrapperItem.h"

REGISTER(Bomb)

void Bomb::Place(std::string_view packId) {
    const Handle<Bomb> bomb = StartPlacing(packId, BuildingManager::GetGridObjectParent<Bomb>(), {.lookAbove = 0})->Get<Bomb>();
    // Decided once, when placing starts: with none in the inventory the bomb costs gems. The price
    // shown next to the yes button and the later payment both follow this flag.
    bomb->SetSource(DataWrapperItem::GetItem(packId) < 1);
    MoveObjectUI::Instance()->RequireForYes(bomb->isBought ? CountObject{Constants::ID::GEM_ID, bomb->blast.Pack().gem}
                                                           : CountObject{packId, 1});
}

void Bomb::OnCreated() {
    // The id must name an existing pack, since the result is dereferenced without a test. It also
    // serves as the source in reports.
    blast = {*ConfigWrapperEnergyPack::GetEnergyPackById(id), id};
    fuse->ShowReach(blast.Pack().range);
    GridBuildSystem::Instance()->onDrawMoveTiles.Add(this, &Bomb::DrawExplodeRange);
}

void Bomb::DrawExplodeRange(bool) {
    // The event comes from the shared grid system, so a bomb that is not being placed has to
    // ignore it. After the payment a new choice would also drop the one that is about to explode.
    if (IsCurrent() && !isExploding) blast.Mark(CurrentCellPos());
}

void Bomb::Init(Vector2Int cell) {
    // A second call returns here, before it could pay and start another countdown.
    if (std::exchange(isExploding, true)) return;
    GridObject::Init(cell);
    canMove = false;
    Pay();
    blast.Arm();
    StartRoutine(CountDown());
}

void Bomb::Pay() const {
    if (isBought) {
        DataWrapperItem::RemoveItem(Constants::ID::GEM_ID, blast.Pack().gem);
        GameUtils::LogCurrencySpend(Constants::ID::GEM_ID, id, blast.Pack().gem);
    } else {
        DataWrapperItem::RemoveItem(id, 1);
    }
    FirebaseServiceController::Instance()->LogBomb(id, isBought ? "shop" : "free");
}

Routine Bomb::CountDown() {
    // The callback uses this bomb, so the object is destroyed only when Burn has ended, half a
    // second after the explosion.
    co_await fuse->Burn([this] {
        blast.Explode(*this, fuse->FxHit());
        UnsubscribeOccupiedTiles();
        MessageManager::SendMessage({QenMessageType::OnActivateBomb, true});
    });
    Destroy(Object());
}

void Bomb::OnTouchStart() {
    // Init sets canMove to false, so a bomb that is already burning can't be picked up again.
    if (canMove) MoveableObject::OnTouchStart();
}

void Bomb::OnStopMoving() {
    MoveableObject::OnStopMoving();
    canMove = false;
}
