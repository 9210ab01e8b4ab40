// Starts a game in which the timed events are unlocked and one of them has just started.
#pragma once

#include "game/catalog/events/LiveopsConfigManager.h"
#include "game/liveops/line/LiveopsMetaController.h"
#include "game/rewards/RewardPopupQueue.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/save/events/DataWrapperLiveops.h"
#include "game/save/player/DataWrapperReward.h"
#include "game/shell/popups/QueueShowManager.h"
#include "game/shell/popups/UIHolder.h"
#include "game/story/DialogController.h"
#include "tests/support/GameTest.h"

template<class Base>
class WithLiveops : public Base {
protected:
    // Starts the game with this event running.
    void StartWith(const std::string& event, Progress progress = {}) {
        if (progress.level < 7) progress.level = 7;
        progress.quests.push_back("q7_09");
        const auto changeSave = progress.changeSave;
        progress.changeSave = [event, changeSave](GameData& data) {
            data.questsCompleted.push_back("q5_11");
            // Sets the rotation to this event.
            const auto order = LiveopsConfigManager::GetLineOrder(1);
            const auto line = std::make_shared<LiveopsLineData>();
            line->lineId = 1;
            // The event must occur in the order: for an unknown id, this would be the size of the
            // order, one past its last index.
            line->currentEventIndex = int(std::ranges::find(order, event, &LiveopsDelay::id) - order.begin());
            data.liveopsDatas = {line};
            // Runs last, so the caller's change sees the line set above and can still replace it.
            if (changeSave) changeSave(data);
        };
        this->StartGameAt(progress);
        PassIntroduction();
    }
    // Closes all dialogs and popups until none has appeared for three seconds.
    void PassIntroduction() {
        constexpr int quietFrames = 60 * 3, mostFrames = 60 * 90;
        int quiet = 0;
        for (int frame = 0; frame < mostFrames && quiet < quietFrames; ++frame) {
            this->Step();
            // Time before the popup queue exists, or while the loading scene is there, counts as
            // busy. Otherwise a slow start could pass for quiet.
            const bool isBusy = !QueueShowManager::HasInstance() || Scenes::Find("LOADING") || !RewardPopupQueue::IsIdle() ||
                                QueueShowManager::Instance()->Exists([](const QueueCommand&) { return true; });
            // One busy frame starts the count again, so 180 quiet frames in a row are needed,
            // within at most 5400.
            quiet = isBusy ? 0 : quiet + 1;
            if (!isBusy || !UIHolder::Instance()) continue;
            if (DialogController::IsAnybodySpeaking()) DialogController::Instance()->CompleteDialog();
            else if (frame % 30 == 29) CloseWhatIsOpen();
        }
        ASSERT_EQ(quiet, quietFrames) << "dialogs and popups keep opening";
    }
    // Closes all dialogs and popups until the popup of this name is open.
    void PassAllBut(const std::string& popup) {
        this->LetNewsAppear();
        for (int frame = 0; frame < 60 * 90 && !this->Exists(popup + "/Panel"); ++frame) {
            if (DialogController::IsAnybodySpeaking()) DialogController::Instance()->CompleteDialog();
            else if (frame % 30 == 29 && UIHolder::Instance()) UIHolder::Instance()->CloseAllPopups();
            // The loop looks for the popup right after this step, before it closes anything again,
            // so the wanted popup is not closed as it appears.
            this->Step();
        }
        this->Await(popup + "/Panel/Close");
    }
    virtual void CloseWhatIsOpen() { UIHolder::Instance()->CloseAllPopups(); }
    static LiveopsLineData& Line() { return *DataWrapperLiveops::GetLineData(1); }
    // Counts batches from this source, not the rewards inside them.
    static int Pending(std::string_view source) {
        return int(std::ranges::count_if(DataWrapperReward::GetAllPending(), [&](const auto& batch) { return batch->source == source; }));
    }
};
using LiveopsTest = WithLiveops<GameTest>;
