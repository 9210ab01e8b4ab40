// Tells the player that the event has started, that they have won, or that the time is up. All editions share this popup.
#pragma once

#include "game/shell/kit/TimeLeft.h"
#include "game/shell/popups/Popup.h"
#include "minigames/kit/Edition.h"
#include "runtime/ui/Image.h"

class StartAndEndUI : public BasePopup<StartAndEndUI> {
public:
    enum class SmashEventState { START, FINISH, END };

    void ShowStart(Edition& edition) { Show(edition, SmashEventState::START, {}); }
    // FINISH (won) and END (time up) are closed only by the finish button, which then settles the run. On an open board, FINISH leaves that
    // to the board's `OnWonShown`, and END calls `OnEndShown` afterwards.
    void ShowEnd(Edition& edition, SmashEventState state) { ShowEnd(edition, state, edition.LostAtEnd()); }
    // `lost`: the tools that the player lost at the end. Pass them if the next run may have started already.
    void ShowEnd(Edition& edition, SmashEventState state, const std::vector<CountObject>& lost) { Show(edition, state, lost); }

    void OnClickFinishEvent();
    void OnClickClose() override;
    void AutoClose() override { OnClickClose(); }

private:
    void Show(Edition& ofEdition, SmashEventState newState, const std::vector<CountObject>& lost);
    void OnTweenComplete() override;
    void ShowTools(const std::vector<CountObject>& lost, bool isBoardOpen);

    Handle<TimeLeft> textTime;
    Handle<Text> textFinish, textTools;
    Handle<Image> timeGround;
    std::vector<Handle<SceneObject>> stateGroups;  // one for each state, in order
    SmashEventState state = SmashEventState::START;
    Handle<Edition> edition;
    bool isFinishing = false;
    DESCRIBE(StartAndEndUI, Popup, textTime, textFinish, textTools, timeGround, stateGroups, OnClickFinishEvent)
};
