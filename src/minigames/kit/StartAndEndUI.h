// The event has begun; it is won; its time is up. One popup tells all three, dressed by the edition.
#pragma once

#include "game/shell/kit/TimeLeft.h"
#include "game/shell/popups/Popup.h"
#include "minigames/kit/Edition.h"
#include "runtime/ui/Image.h"

class StartAndEndUI : public BasePopup<StartAndEndUI> {
public:
    enum class SmashEventState { START, FINISH, END };

    void ShowStart(Edition& edition) { Show(edition, SmashEventState::START, {}); }
    // FINISH and END leave by their finish button alone. On an open board that settles the run, and a won one brings the player home.
    void ShowEnd(Edition& edition, SmashEventState state) { ShowEnd(edition, state, edition.LostAtEnd()); }
    // The next run may have begun meanwhile: `lost` are the tools that the end has taken.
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
    std::vector<Handle<SceneObject>> stateGroups;  // what is shown in which state
    SmashEventState state = SmashEventState::START;
    Handle<Edition> edition;
    bool isFinishing = false;
    DESCRIBE(StartAndEndUI, Popup, textTime, textFinish, textTools, timeGround, stateGroups, OnClickFinishEvent)
};
