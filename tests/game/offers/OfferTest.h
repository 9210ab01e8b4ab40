// Plays with the offers, and with the store behind them.
#pragma once

#include "game/core/MessageManager.h"
#include "game/save/BaseDataWrapper.h"
#include "game/save/DataController.h"
#include "game/shell/popups/Popup.h"
#include "tests/support/WithStore.h"

class OfferTest : public WithStore<GameTest> {
protected:
    OfferTest() { LetHeraldSpeak(true); }
    // As far as offers can tell; nothing is paid for it.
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
    // Until the icons have looked at the clock. After a long absence the island is loaded anew.
    void Wait(std::chrono::duration<double> time) {
        Away(time);
        Play(1100ms);
        PlayUntilScene("MAP_1");
        AwaitGone("Curtain");
    }
    // The offer in front, after a moment; empty when there is none.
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
