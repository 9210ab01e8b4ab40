// The place where a minigame is played: the root of its scene. It is made from the record at every opening, so nothing of
// an earlier visit is left in it; whatever must outlast it belongs into the edition.
//
// A game's own board derives from it, and says when the player may leave.
#pragma once

#include "game/shell/kit/TimeLeft.h"
#include "minigames/kit/Edition.h"
#include "runtime/scene/Scene.h"
#include "runtime/sound/Sound.h"

class MinigameBoard : public Component {
public:
    // --- Opening and leaving ---
    // Whether the edition's board is open, or about to be.
    static bool IsOpen(const Edition& edition);
    // Only one at a time, and none while an island's tutorial runs; the player's save is on the disk first.
    static void Open(Edition& edition);
    // Brings the island back, at once where it lives on behind the board.
    static void Leave();
    static Handle<MinigameBoard> Current() { return *current; }

    Edition& GetEdition() const { return *edition; }
    // The player ends the run: it is settled, and the board left.
    void FinishEvent();
    // He was asked whether he is done here, and is.
    virtual void OnEndConfirmed() { FinishEvent(); }

    // --- Buttons ---
    // The player goes home, whichever button he has taken: as soon as he has seen what his last move has brought, and closed what
    // lies above the board. Whose time is up may be asked first whether that was all.
    void OnClickClose();
    void OnClickTut();  // how it is played

    // What the last move has done is still being shown.
    bool IsShowing() const { return showing.IsRunning(); }
    // Nothing is: the next move can be made, or the board left.
    virtual bool IsAtRest() const { return !IsShowing(); }
    // The lessons wait until what they point at is there.
    virtual bool IsReady() const { return true; }
    // Who is that far needs none.
    virtual bool IsBeyondLessons() const { return false; }
    // The record was changed from outside, by a tester: what is being shown ends first.
    void RebuildAtRest();
    virtual void Rebuild() {}
    // The player has been told that he has won.
    virtual void OnWonShown() { FinishEvent(); }
    // The end of the time has been shown while the board was open.
    virtual void OnEndShown() {}

    // A reward in a list was tapped, by the name under which it is pictured. False where the game has nothing to tell about it.
    virtual bool OnClickReward([[maybe_unused]] const std::string& id) { return false; }

    // Where rewards of the island game fly. It is there as long as something flies.
    Handle<SceneObject> GetBtnHome(float seconds);
    Handle<SceneObject> HomeButton() const { return btnHome; }

    void OnCreated() override;
    void OnEnabled() override;
    void OnFrame() override;
    void OnDestroyed() override;

protected:
    // He has closed the board, which waits only for the last move.
    bool IsLeaving() const { return leaving.IsRunning(); }
    // Shows a move from its first moment to its last in one routine. The board is at rest when that has ended, however it did.
    void Show(Routine move) { showing = StartRoutine(std::move(move)); }
    // A milestone is reached: its chest flies to the middle, where the popup takes it over and opens it. What changes on the board
    // changes behind that.
    Routine ShowMilestone(std::vector<RewardAny> rewards, std::function<void()> change = {});
    // He has won: what the last step gives, and the end after it.
    Routine ShowVictory(RewardAny finalReward);
    // For what comes and goes with the time, such as the sale.
    virtual void OnSecond() {}
    // Whose time is up is asked before he leaves tools behind that are lost.
    virtual bool AsksBeforeLeaving() const;

private:
    static bool IsComing();
    Routine CloseAtRest();
    Routine AwaitRebuild();
    Routine CountTime();
    Routine EachSecond();

    static inline PerRun<Handle<MinigameBoard>> current;
    static inline PerRun<Handle<Edition>> opening;
    static inline PerRun<std::shared_ptr<const SceneLoading>> loading;  // or unloading, beside the island

    std::string eventName;
    Handle<Edition> edition;
    Handle<TimeLeft> textTime, textTimeSale;
    Handle<SceneObject> btnHome;
    Handle<SceneObject> chest;  // of the next milestone; a merge board has none
    Sound music;
    float homeTimer = 0;
    RoutineHandle showing, leaving;
    DESCRIBE(MinigameBoard, Component, eventName, textTime, textTimeSale, btnHome, chest, music, OnClickClose, OnClickTut)
};
