// For tests of the two dice boards: starts their event, opens the board and rolls the dice by taps.
#pragma once

#include "game/events/boards/DiceBoardUI.h"
#include "game/events/boards/LiveopsDiceController.h"
#include "game/events/boards/LiveopsDiceNoelController.h"
#include "tests/support/WithLiveops.h"

template<class Base>
class WithBoards : public WithLiveops<Base> {
protected:
    static LiveopsDiceController& Lagoon() { return LiveopsDiceController::Instance(); }
    static LiveopsDiceNoelController& Winter() { return LiveopsDiceNoelController::Instance(); }
    static constexpr std::int64_t aDay = 24 * 3600;

    void CloseWhatIsOpen() override {
        WithLiveops<Base>::CloseWhatIsOpen();
        if (DiceBoardUI::Current()) DiceBoardUI::Current()->OnClickHome();
    }
    void StartLagoon(Progress progress = {}) { this->StartWith("liveops_dice", progress); }
    // Starts the winter board. Its garden event started this many seconds ago.
    void StartWinter(std::int64_t gardenSeconds = 5 * aDay + 60, Progress progress = {}) {
        progress.level = std::max(progress.level, 12);
        progress.quests.push_back("qs_cau3");
        const auto changeSave = progress.changeSave;
        progress.changeSave = [gardenSeconds, changeSave](GameData& data) {
            const std::int64_t begin = TimeManager::UnixTimeNow() - gardenSeconds;
            data.activeGardenEvent =
                std::make_shared<GardenEventState>(GardenEventState{.id = 3, .startTimeStamp = begin, .endTimeStamp = begin + 14 * aDay});
            if (changeSave) changeSave(data);
        };
        this->StartGameAt(progress);
        this->PassIntroduction();
    }
    void OpenBoard(const std::string& icon) {
        this->Press(icon);
        this->AwaitThat([] { return bool(DiceBoardUI::Current()); }, "the board to open");
        this->Await("Controls/Roll");
    }
    // Rolls the dice. Returns when the move and its rewards have been shown.
    void Throw() {
        this->Press("Controls/Roll");
        AwaitTheLanding();
    }
    void AwaitTheLanding() {
        for (int frame = 0; frame < 60 * 60 && !DiceBoardUI::Current()->IsAtRest(); ++frame) {
            this->Step();
            if (frame % 60 == 59 && this->Exists("RewardPanel/Panel/Collect")) this->Tap("RewardPanel/Panel/Collect");
        }
        ASSERT_TRUE(DiceBoardUI::Current()->IsAtRest());
    }
};
