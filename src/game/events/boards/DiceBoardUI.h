// The scene of a dice event: the ring of cells, the player's pawn, and the die. It is loaded in front of the island
// when the player taps the icon, and unloaded when they leave. It only shows throws that DiceEvent has already saved,
// and keeps a copy of the current one. So the event may end during a throw; the board is then closed after it.
#pragma once

#include "game/events/boards/DiceEvent.h"
#include "game/events/boards/LiveopsDiceStepElement.h"
#include "game/events/die/DiceRoller.h"
#include "game/liveops/line/EventHelp.h"
#include "game/shell/kit/Badge.h"
#include "game/shell/kit/TimeLeft.h"
#include "runtime/drawing/Camera.h"
#include "runtime/drawing/ParticleEffect.h"
#include "runtime/scene/Scene.h"
#include "runtime/sound/Sound.h"
#include "runtime/ui/CanvasGroup.h"

class DiceBoardUI : public Component {
public:
    // --- Opening and closing ---
    // Does nothing while a board is open or being loaded, or while another scene lies in front of the island.
    static void Open(const std::string& scene);
    static bool IsOpen() { return *current || (*opening && !(*opening)->isDone); }
    static Handle<DiceBoardUI> Current() { return *current; }
    void OnClickHome();

    // --- Throwing ---
    void OnClickRoll();
    // The free throw in the tutorial, which always shows `face`.
    void RollNumber(int face);
    // False while a throw is being shown.
    bool IsAtRest() const { return !isThrowing; }

    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;

protected:
    virtual DiceEvent& Board() const = 0;
    virtual void OnLackThrow() = 0;
    // Updates the displays around the ring. Called whenever the board opens, and after each throw.
    virtual void Refresh() {}
    // The targets to which rewards fly, by item id. All other rewards fly to the home button.
    virtual std::vector<std::pair<std::string, Handle<SceneObject>>> RewardTargets() const = 0;
    // Called before the board is closed at the event's end.
    virtual void CloseOwnPopups() {}

    void UpdateRollCount();
    void SetupCells();

    Handle<SceneObject> btnRoll;

private:
    void Leave();
    void FitCamera();
    void PlacePawn();
    void Throw(const std::function<std::optional<DiceThrow>()>& makeThrow);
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
    Handle<SceneObject> dieShade;  // shadow of the waiting die
    Handle<SceneObject> ring;      // holds the cells, "Cell0" to "Cell35"
    std::vector<Sprite> colorSprites;
    Handle<SceneObject> playerController;  // the pawn
    Handle<Image> avatar;
    Handle<ParticleEffect> landing;   // effect where the pawn lands
    Handle<CanvasGroup> canvasGroup;  // all buttons and texts; hidden while the die rolls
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
