// Starts a garden event: the first one, or a later one with those before it completed.
//
//     using GardenTest = WithGarden<GameTest>;
//     StartGarden(1, 500);         // with so many points
#pragma once

#include "game/events/garden/GardenHolder.h"
#include "game/events/garden/GardenRun.h"
#include "game/quests/main/QuestPanel.h"
#include "game/save/DataController.h"
#include "game/save/events/DataWrapperGarden.h"
#include "runtime/ui/Button.h"
#include "tests/support/WithLiveops.h"

template<class Base>
class WithGarden : public WithLiveops<Base> {
protected:
    void StartGarden(int event = 1, int points = 0, Progress progress = {}) {
        progress.level = std::max(progress.level, 12);
        progress.quests.push_back("qs_cau3");
        progress.bridges = {"br_1_1", "br_1_2", "br_1_3"};
        progress.changeSave = [event, changeSave = progress.changeSave](GameData& data) {
            data.lastGardenEventEndTime = 0;
            for (int earlier = 1; earlier < event; ++earlier) data.finishedGardenEvents.push_back(earlier);
            if (changeSave) changeSave(data);
        };
        this->StartGameAt(progress);
        this->PlayUntil([] { return GardenRun::Active() != nullptr; });
        this->PassIntroduction();
        Run().currentPoint = points;
        DataController::SaveData(true);
    }
    static GardenEventState& Run() { return *GardenRun::Active(); }
    static int VersionOf(const std::string& gardenObject) { return DataWrapperGarden::GetCurrentElementVersion(gardenObject); }
    bool Stands(const std::string& look) const { return this->Exists(look.substr(0, look.rfind('_')) + "/" + look); }

    void OpenPanel() {
        this->Press("LowerStrip/Garden");
        this->Await("GardenEventPanel/Panel/Close");
    }
    // Taps a card of the panel, which shows the object on the island. The first card is 0.
    void TryOut(int card) {
        FindByName("Pages/Main/Objects/Row")->Child(std::size_t(card)).template Get<Button>()->Click();
        this->Await("MoveObjectUI/Panel/No");
        this->Play(1200ms);
    }
    // Confirms the object, skips the dialog about it, and waits for the panel.
    void Place() {
        this->Press("MoveObjectUI/Panel/Yes");
        this->Press("Box/Skip");
        this->Await("GardenEventPanel/Panel/Close");
    }
    void Buy(int card) {
        TryOut(card);
        Place();
    }
};
