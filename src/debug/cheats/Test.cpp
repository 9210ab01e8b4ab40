#include "debug/cheats/Test.h"

#include "game/objects/resources/Mineral.h"
#include "game/rewards/CardDealer.h"
#include "runtime/base/Log.h"
#include "runtime/scene/Scene.h"
#include "runtime/scene/StateMachine.h"
#include "runtime/ui/Pointer.h"

REGISTER(Test)

void Test::OnEnabled() { Keyboard::onText->HearWhileShown(this, &Test::OnText); }

void Test::OnText(const std::string& typed) {
    constexpr int pack = 4;
    const auto album = typed == " " ? Scenes::FindFirst<CardDealer>() : Handle<CardDealer>();
    if (!album) return;
    for (const CardDealer::Card& card : album->GenerateCardsFromPack(pack))
        LogInfo("Receive card: " + card.id + ": " + std::to_string(card.tier) + " stars");
}

void Test::Change() {
    for (const Handle<Mineral>& mineral : Object().GetAllInChildren<Mineral>())
        if (const Handle<StateMachine> figures = mineral->SkeletonGroup()) figures->Object().SetLocalPosition({});
}
