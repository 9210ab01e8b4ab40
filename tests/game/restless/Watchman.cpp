/*
 * Judges the game by its state after each action and throws a GameError at the first broken rule.
 * Errors, amounts and a blocked island are checked each time; objects and memory are counted only
 * on a free island and at least 20 s apart, so that the counts are comparable. The check for
 * blocking has to come before the counting, because it updates the time that schedules it. Between
 * runs everything measured within one run is reset, while the memory baseline across runs stays.
 */
#include "tests/game/restless/Watchman.h"

#include <sanitizer/allocator_interface.h>

#include "game/island/Cloud.h"
#include "game/island/GridObject.h"
#include "game/island/MapManager.h"
#include "game/save/DataController.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/shell/RunningTutorial.h"
#include "game/shell/popups/Notify.h"
#include "game/shell/popups/QueueShowManager.h"
#include "game/shell/popups/UIHolder.h"
#include "game/shell/scenes/SceneController.h"
#include "game/shell/touch/TouchInputHelper.h"
#include "game/story/TutorialStep.h"
#include "runtime/app/ObjectQueries.h"
#include "runtime/base/Clock.h"

namespace {
// After 30 s the player starts to look for a way out, which leaves it 210 s before the test fails.
constexpr double secondsUntilImpatient = 30, secondsUntilStuck = 240, secondsBetweenCounts = 20;
// The first count of a path is already a rise. A path that grows at each count fails at the 13th,
// at least 240 s after the first.
constexpr int mostRises = 12;  // pools and lists grow too, but rarely and in large steps
constexpr std::size_t megabyte = 1 << 20;

void Require(bool holds, const std::string& otherwise) {
    if (!holds) throw GameError(otherwise);
}

// The request for the server's time has a timeout of 1 s of real time, which a busy machine can exceed. The game then uses the
// device's clock, so this error is ignored.
void RequireNoErrors(const std::vector<std::string>& errors) {
    for (const std::string& error : errors) Require(error == "Mirel: Connection Error", "an error was logged: " + error);
}

// The first call only sets the baseline, which later calls never move, so small growth adds up.
// With 1 MB allowed, 100 KB more per run fails at the 12th call.
void RequireNoGrowth(std::optional<std::size_t>& first, std::size_t allowed, const std::string& when) {
    const std::size_t now = __sanitizer_get_current_allocated_bytes();
    if (!first) first = now;
    // The text is built even if all is well. If memory has shrunk, the unsigned difference wraps
    // around, but then the condition holds and the text is dropped.
    Require(now < *first + allowed, "memory has grown " + when + " by " + std::to_string((now - *first) / 1024) + " KB");
}

// Counts objects by their path. Objects and clouds on the island are left out: the game itself adds and removes them.
void CountObjects(const SceneObject& object, const std::string& parent, std::map<std::string, int>& counts) {
    // Returning here leaves out the children, too.
    if (object.Get<GridObject>() || object.Get<Cloud>()) return;
    const std::string path = parent + "/" + object.name;
    ++counts[path];
    for (const SceneObject* child : object.Children()) CountObjects(*child, path, counts);
}

std::string TutorialStepShown() {
    const auto step = RunningTutorial::Any() ? Scenes::FindFirst<TutorialStep>() : Handle<TutorialStep>();
    return step ? RunningTutorial::Name() + "/" + step->Object().name : "";
}
}

void Watchman::Inspect(const std::vector<std::string>& errors) {
    RequireNoErrors(errors);
    InspectAmounts();
    InspectBlocking();
    // The island is asked again because lastFree also moves when a tutorial advances, while the
    // island is still blocked.
    if (lastFree < nextCount || !IsIslandFree()) return;
    nextCount = lastFree + secondsBetweenCounts;
    InspectObjects();
    InspectMemory();
}

void Watchman::InspectBetweenRuns(const std::vector<std::string>& errors) {
    RequireNoErrors(errors);
    // The clock starts at 0 in the next run. A lastFree of 300 kept from this run would hide a
    // blocked island until second 330.
    lastFree = nextCount = 0;
    namesakes.clear();
    bytesOfThisRun.reset();
    RequireNoGrowth(bytesBetweenRuns, megabyte, "from run to run");
}

// --- Amounts ---

void Watchman::InspectAmounts() {
    if (!DataController::IsLoaded()) return;
    const GameData& data = DataController::Data();
    for (const auto* list : {&data.inventory, &data.storage, &data.booster, &data.collection})
        for (const auto& item : *list) Require(item->count >= 0, "the player has " + std::to_string(item->count) + " of " + item->id);
    Require(data.exp >= 0, "the player has negative experience");
    Require(DataWrapperItem::InventoryCount() >= 0, "the number of stored items is negative");
}

// --- Blocked island ---

std::string Watchman::WhatBlocksIsland() {
    // The checks below use the interface of a loaded map, so they have to wait until there is one.
    if (!SceneController::Instance().CanLoadScene() || !MapManager::HasInstance() || !MapManager::Instance()->HasLoadMap())
        return " the scene " + SceneController::Instance().ActiveSceneName();
    // Collects all reasons, each with a leading space so that they can follow "stuck behind". An
    // empty text means that the island is free.
    std::string what;
    if (RunningTutorial::Any()) what += " the tutorial " + TutorialStepShown();
    if (!UIHolder::Instance()->IsUIActive()) what += " a hidden interface";
    // A Notify is the one kind of popup that does not count as blocking.
    for (const auto& popup : UIHolder::Instance()->Object().GetAllInChildren<Popup>())
        if (!popup->Get<Notify>()) what += " the popup " + popup->Object().name;
    for (const auto& [blocker, note] : TouchInputHelper::Instance()->TouchBlockers())
        if (blocker) what += " the touch blocker " + blocker->name;
    // Used to visit the whole queue: after the name is appended the text is not empty, so the
    // condition is false for each command and the search goes on.
    QueueShowManager::Instance()->Exists(
        [&](const QueueCommand& command) { return (what += " the queued popup " + command.name).empty(); });
    const Handle<SceneObject> storage = FindByName("Buttons/Storage");
    // The storage button stands for the whole HUD. It is tested only when nothing else is known,
    // since this reason names no culprit.
    if (what.empty() && !CanBeTapped(*storage)) what = " something that hides or covers the HUD";
    return what;
}

bool Watchman::IsIslandBlocked() const { return Clock::RealSeconds() - lastFree > secondsUntilImpatient; }

void Watchman::InspectBlocking() {
    const std::string what = WhatBlocksIsland();
    const std::string tutorialStep = TutorialStepShown();
    // A new tutorial step restarts the wait just as a free island does. The exchange remembers the
    // step at once, so that staying on it counts as progress only one time.
    if (what.empty() || tutorialStep != std::exchange(lastTutorialStep, tutorialStep)) lastFree = Clock::RealSeconds();
    Require(Clock::RealSeconds() - lastFree < secondsUntilStuck, "stuck behind" + what);
}

// --- Leaks ---

void Watchman::InspectObjects() {
    std::map<std::string, int> counts;
    for (const Scene* scene : Scenes::Loaded())
        for (const SceneObject* root : scene->Roots()) CountObjects(*root, scene->name, counts);
    for (const auto& [path, count] : counts) {
        Namesakes& known = namesakes[path];
        // Only a new maximum counts, so objects that come and go are no leak: the counts 3, 5, 4,
        // 5, 6 make three rises.
        if (count <= known.most) continue;
        known.most = count;
        Require(++known.rises <= mostRises, path + " keeps growing, now " + std::to_string(count));
    }
}

// Allows 16 MB of growth: popups, templates and sounds stay in memory after their first use, and islands differ in size.
void Watchman::InspectMemory() { RequireNoGrowth(bytesOfThisRun, 16 * megabyte, "within a run"); }
