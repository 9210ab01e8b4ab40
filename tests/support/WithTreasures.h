// Starts a game in which the zones with the home island's treasures are open.
#pragma once

#include "game/island/CloudManager.h"
#include "game/island/GridBuildSystem.h"
#include "runtime/scene/Named.h"
#include "runtime/ui/ScrollView.h"
#include "tests/support/GameTest.h"
#include "tests/support/WatchAds.h"

template<class Base>
class WithTreasures : public WithAds<Base> {
protected:
    void Begin(std::vector<CountObject> items = {}) {
        this->StartGameAt({.level = 4, .quests = {"q2_11"}, .items = std::move(items), .bridges = {"br_1_1", "br_1_2"}});
    }
    void Reopen() {
        this->Restart();
        this->AwaitGone("Curtain");
        this->Step(1.1);
    }
    // Clears the clouds over the object, moves the camera there and taps it.
    void Visit(std::string_view name) {
        CloudManager::Instance()->CheckCloudActive(GridBuildSystem::WorldToCell(FindByName(name)->Position()), 6);
        this->Look(name);
        this->Play(1s);
        this->Tap(name);
        this->Play(400ms);
    }
    // Takes a bomb from the build menu. Returns when the bar with "Yes" and "No" is shown.
    void TakeBomb(std::string_view button) {
        this->Tap("Buttons/Build");
        this->Await("Tabs/Energy");
        this->Tap("Tabs/Energy");
        this->Play(500ms);
        FindByName(button)->template GetInParents<ScrollView>()->SetNormalizedPosition({1, 0});
        this->Await(button);
        this->Tap(button);
        this->Play(1200ms);
    }
};
