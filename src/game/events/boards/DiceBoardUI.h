// The place where a board of dice is played: the ring of cells, the player's pawn, the die. It lies in front of the island, is
// loaded at the tap and unloaded when it is left. It only shows what DiceEvent has booked, from a copy of its own, so it bears
// that the time runs out under way; then it is left.
#pragma once

#include "game/events/boards/DiceEvent.h"
#include "game/events/boards/LiveopsDiceStepElement.h"
#include "game/events/die/DiceRoller.h"
#include "game/liveops/line/EventLesson.h"
#include "game/shell/kit/Badge.h"
#include "game/shell/kit/TimeLeft.h"
#include "runtime/drawing/Camera.h"
#include "runtime/drawing/ParticleEffect.h"
#include "runtime/scene/Scene.h"
#include "runtime/sound/Sound.h"
#include "runtime/ui/CanvasGroup.h"

class DiceBoardUI : public Component {
public:
    // --- Coming and going ---
    // Does nothing while a board is open, or about to be.
    static void Open(const std::string& scene);
    static bool IsOpen() { return *current || (*opening && !(*opening)->isDone); }
    static Handle<DiceBoardUI> Current() { return *current; }
    void OnClickHome();

    // --- Throwing ---
    void OnClickRoll();
    // The lesson's throw: it costs nothing, and the die shows what there is to be told.
    void RollNumber(int face);
    // Nothing is on its way.
    bool IsAtRest() const { return !isThrowing; }

    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;

protected:
    virtual DiceEvent& Board() const = 0;
    virtual void OnLackThrow() = 0;
    // What stands around the ring: shown anew at every opening and after each throw.
    virtual void Refresh() {}
    // Where which prizes fly; all others go home.
    virtual std::vector<std::pair<std::string, Handle<SceneObject>>> OwnCounters() const = 0;
    // What may lie above the board is closed before the last word.
    virtual void CloseOwnPopups() {}

    void UpdateRollCount();
    void SetupCells();

    Handle<SceneObject> btnRoll;

private:
    void Leave();
    void FitCamera();
    void PlacePawn();
    void Throw(const std::function<std::optional<DiceThrow>()>& book);
    Routine Show(DiceThrow thrown);
    Routine ThrowDie(int face);
    Routine Walk(int from, int steps);
    Routine HandOver(RewardBatch prize);
    Routine LeaveAtEnd();
    LiveopsDiceStepElement& CellAt(int step) const { return *cells[std::size_t(step % LiveopsDiceConfig::TOTAL_STEP)]; }

    static inline PerRun<Handle<DiceBoardUI>> current;
    static inline PerRun<std::shared_ptr<const SceneLoading>> opening;

    Handle<Camera> camera;
    Handle<DiceRoller> dice;
    Handle<SceneObject> dieShade;  // while it waits
    Handle<SceneObject> ring;      // holds the cells, "Cell0" to "Cell35"
    std::vector<Sprite> colorSprites;
    Handle<SceneObject> playerController;  // the pawn
    Handle<Image> avatar;
    Handle<ParticleEffect> landing;   // where it comes to rest
    Handle<CanvasGroup> canvasGroup;  // all buttons and texts; away while the die rolls
    Handle<SceneObject> blockTouch;
    Handle<SceneObject> buttonHome;
    Handle<TimeLeft> clock;
    Handle<Badge> rollCount;
    Sound hopClip;
    std::vector<Handle<LiveopsDiceStepElement>> cells;
    bool isThrowing = false;
    bool hasGivenPrize = false;
    DESCRIBE(DiceBoardUI, Component, btnRoll, camera, dice, dieShade, ring, colorSprites, playerController, avatar, landing, canvasGroup,
             blockTouch, buttonHome, clock, rollCount, hopClip, OnClickHome, OnClickRoll, RollNumber)
};
