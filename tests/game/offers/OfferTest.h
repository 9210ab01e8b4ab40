// Base of the tests for offers, with the real test store.
#pragma once

#include "game/core/MessageManager.h"
#include "game/save/BaseDataWrapper.h"
#include "game/save/DataController.h"
#include "game/shell/popups/Popup.h"
#include "tests/support/WithStore.h"

class OfferTest : public WithStore<GameTest> {
protected:
    OfferTest() { LetNewsAppear(true); }
    // Marks the quest as completed and announces it, but pays no reward.
    void Complete(const std::string& quest) {
        DataController::Data().questsCompleted.push_back(quest);
        DataWrappers::Initialize(DataController::Data());
        DataController::SaveData(true);
        MessageManager::SendMessage({QenMessageType::OnCompleteQuest, quest});
    }
    void Close(const std::string& popup) {
        Press(popup + "/Panel/Close");
        AwaitGone(popup);
    }
    // Lets time pass in the background, until the icons have checked the clock. A long absence reloads the island.
    void Wait(std::chrono::duration<double> time) {
        Away(time);
        Play(1100ms);
        PlayUntilScene("MAP_1");
        AwaitGone("Curtain");
    }
    // Name of the offer in front after 600 ms; empty if there is none.
    std::string OfferInFront() {
        Play(600ms);
        std::string name;
        for (const auto& popup : Scenes::FindAll<Popup>())
            if (popup->IsOpen() && popup->Object().name != "BuildingUI") name = popup->Object().name;
        return name;
    }
    int Gems() const { return Owned("ss_001"); }
    int Energy() const { return Owned("ss_000"); }
};
