// The root component of a minigame's scene. It is built from the record at every opening and keeps nothing between visits; state that
// must survive belongs in the edition.
//
// Each game derives its own board, and defines when the player may leave (`IsAtRest`).
#pragma once

#include "game/shell/kit/TimeLeft.h"
#include "minigames/kit/Edition.h"
#include "runtime/scene/Scene.h"
#include "runtime/sound/Sound.h"

class MinigameBoard : public Component {
public:
    // --- Opening and leaving ---
    // True if the edition's board is open or being loaded.
    static bool IsOpen(const Edition& edition);
    // Writes the player's save to disk and opens the board. Does nothing if a board is open or a tutorial is running.
    static void Open(Edition& edition);
    // Returns to the island, which may still be loaded behind the board.
    static void Leave();
    static Handle<MinigameBoard> Current() { return *current; }

    Edition& GetEdition() const { return *edition; }
    // Settles the run and leaves the board.
    void FinishEvent();
    // Called when the player has confirmed in `ConfirmEndUI` that they want to leave.
    virtual void OnEndConfirmed() { FinishEvent(); }

    // --- Buttons ---
    // Leaves the board once the last move has been shown and all popups are closed. After the end of the run, the player may have to
    // confirm first.
    void OnClickClose();
    void OnClickTut();  // opens the help
    // Opens the sale without a tap, at most once in half an hour. Scenes can wire this; so far, only the merge games use it.
    virtual void AutoShowSale() {}

    // --- State ---
    // True while the result of the last move is being shown.
    bool IsShowing() const { return showing.IsRunning(); }
    // True when the next move can be made, or the board left.
    virtual bool IsAtRest() const { return !IsShowing(); }
    // True once the objects exist that the lessons point at.
    virtual bool IsReady() const { return true; }
    // True if the player is too far for the lessons.
    virtual bool IsBeyondLessons() const { return false; }
    // For testers who have changed the record: rebuilds the board after the last move.
    void RebuildAtRest();
    virtual void Rebuild() {}
    // Called when the player has closed the popup about their victory.
    virtual void OnWonShown() { FinishEvent(); }
    // Called when the player has closed the popup that says that the time is up.
    virtual void OnEndShown() {}

    // Called when a reward in a list is tapped. `id` is the id of its picture (`Edition::WithPictureId`). Returns false if the game has no
    // details to show.
    virtual bool OnClickReward([[maybe_unused]] const std::string& id) { return false; }

    // Returns the home button, to which rewards of the main game fly, and shows it for this long.
    Handle<SceneObject> GetBtnHome(float seconds);
    Handle<SceneObject> HomeButton() const { return btnHome; }

    void OnCreated() override;
    void OnEnabled() override;
    void OnFrame() override;
    void OnDestroyed() override;

protected:
    // True once the player has closed the board, which waits for the last move.
    bool IsLeaving() const { return leaving.IsRunning(); }
    // Starts the routine that shows a move from start to end. The board is at rest again when the routine ends, for whatever reason.
    void Show(Routine move) { showing = StartRoutine(std::move(move)); }
    // Shows a reached milestone: its chest flies to the centre, where the popup takes over and opens it. `change` updates the board while
    // the popup covers it.
    Routine ShowMilestone(std::vector<RewardAny> rewards, std::function<void()> change = {});
    // Shows the final reward, then the popup about the victory.
    Routine ShowVictory(RewardAny finalReward);
    // Called every second, for views that depend on the time.
    virtual void OnSecond() {}
    // True if the player must confirm leaving: by default, if unused tools would be lost.
    virtual bool AsksBeforeLeaving() const;

private:
    static bool IsOpening();
    Routine CloseAtRest();
    Routine AwaitRebuild();
    Routine CountTime();
    Routine EachSecond();

    static inline PerRun<Handle<MinigameBoard>> current;
    static inline PerRun<Handle<Edition>> opening;
    static inline PerRun<std::shared_ptr<const SceneLoading>> loading;  // loading or unloading of a board beside the island

    std::string eventName;
    Handle<Edition> edition;
    Handle<TimeLeft> textTime, textTimeSale;
    Handle<SceneObject> btnHome;
    Handle<SceneObject> chest;  // of the next milestone; a merge board has none
    Sound music;
    float homeTimer = 0;
    RoutineHandle showing, leaving;
    DESCRIBE(MinigameBoard, Component, eventName, textTime, textTimeSale, btnHome, chest, music, OnClickClose, OnClickTut, AutoShowSale)
};
