#include "debug/cheats/Test.h"

#include "game/events/album/CardConfigController.h"
#include "game/objects/resources/Mineral.h"
#include "runtime/base/Log.h"
#include "runtime/scene/StateMachine.h"
#include "runtime/ui/Pointer.h"

REGISTER(Test)

void Test::OnEnabled() { Keyboard::onText->SubscribeWhileEnabled(this, &Test::OnText); }

void Test::OnText(const std::string& typed) {
    constexpr int pack = 4;
    if (typed != " ") return;
    for (const CardConfig& card : CardConfigController::Instance().GenerateCardsFromPack(pack))
        LogInfo("Receive card: " + card.id + ": " + std::to_string(card.tier) + " stars");
}

void Test::Change() {
    for (const Handle<Mineral>& mineral : Object().GetAllInChildren<Mineral>())
        if (const Handle<StateMachine> figures = mineral->SkeletonGroup()) figures->Object().SetLocalPosition({});
}
