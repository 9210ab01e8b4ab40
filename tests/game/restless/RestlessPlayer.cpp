/*
 * Plays the game in sittings until the requested game time is used up. Each sitting starts the
 * game and then repeats one random action, or an attempt to get out if the island has been blocked
 * for long, followed by the watchman's inspection, which throws at a fault. The actions pick their
 * targets from the controls and island objects that can be reached at that moment and mostly
 * prefer kinds tried less often. What they do is noted with its time, so that a failure can be
 * told as a story. The counts of tries and the notes outlive a sitting, while the clock starts
 * again with each run.
 */
#include "tests/game/restless/RestlessPlayer.h"

#include <sanitizer/common_interface_defs.h>

#include <iostream>

#include "game/island/ITouchableGridObject.h"
#include "game/online/OnlineConnection.h"
#include "runtime/drawing/Camera.h"
#include "runtime/drawing/Screen.h"
#include "runtime/ui/InputField.h"

namespace {
// Stands outside the class because the sanitizer accepts only a plain function pointer, which
// cannot carry the player.
std::function<void()> beforeDying;

// Returns the same text for the equivalent buttons of all rows and all islands.
std::string KindOf(const SceneObject& object) {
    // The path begins at the nearest ancestor without a rectangle or a parent. A button Close in
    // Panel in the root Shop gives "Shop/Panel/Close", while an object without a rectangle gives
    // just its name.
    if (!object.HasRect() || !object.Parent()) return object.name;
    return KindOf(*object.Parent()) + "/" + object.name;
}

// Returns the scene being played: one that is loaded beside the island covers it.
std::string Here() {
    const auto& scenes = Scenes::Loaded();
    const auto beside = std::ranges::find_if(scenes, &Scene::IsOverlay);
    return beside == scenes.end() ? SceneController::Instance().ActiveSceneName() : (*beside)->name;
}

// Compares whole names, so a control named "CloseAll" would not count.
bool LeadsOut(const SceneObject& control) {
    for (const std::string_view name : {"Close", "No", "Cancel", "Speech", "Spot", "Skip", "Dim", "Finish"})
        if (control.name == name) return true;
    return false;
}
}

void RestlessPlayer::PlayRestlessly(std::chrono::minutes length, unsigned newSeed) {
    chance.seed(seed = newSeed);
    // A sanitizer's report ends the process without an exception, so the catch below would not
    // print the story. The handler captures this player and is therefore unregistered at the end.
    beforeDying = [this] { std::cerr << Story() << std::endl; };
    __sanitizer_set_death_callback([] { beforeDying(); });
    try {
        // PlayOneSitting() adds its time to earlierSittings. Of 180 s, a first sitting of 50 s
        // leaves at most 130 s for the next.
        for (const double end = double(length / 1s); earlierSittings < end;) PlayOneSitting(end - earlierSittings);
        std::cout << "seed " << seed << ": " << length.count() << " minutes, " << tries.size() << " different targets tried; actions:";
        for (const auto& [scene, count] : actionsByScene) std::cout << " " << scene << " " << count;
        std::cout << std::endl;
    } catch (const std::exception& failure) {
        ADD_FAILURE() << failure.what() << "\n" << Story();
    }
    __sanitizer_set_death_callback(nullptr);
}

// A sitting is one run of the game. Short ones test saving, long ones reveal leaks. It does not end while the player is stuck, so
// that a restart cannot hide the fault.
void RestlessPlayer::PlayOneSitting(double longest) {
    // One sitting in three is planned for 300 to 1499 s, the others for 20 to 79 s; the time left
    // cuts both.
    const double end = std::min(longest, Chance(3) == 0 ? 300.0 + Chance(1200) : 20.0 + Chance(60));
    OpenGame();
    // A blocked island prolongs the sitting beyond its end, but not without limit: Inspect()
    // throws after 240 s without a free island or a new tutorial step.
    while (Clock::RealSeconds() < end || watchman.IsIslandBlocked()) {
        if (watchman.IsIslandBlocked()) LookForTheWayOut();
        else DoSomething();
        watchman.Inspect(errors);
    }
    const bool dies = Chance(3) == 0;
    Note(dies ? "kills the game" : "closes the game");
    // Must follow Note(), which adds the running clock to earlierSittings itself, and precede the
    // restart, after which the clock counts from 0 again.
    earlierSittings += Clock::RealSeconds();
    if (dies) Kill();
    else RunTest::Restart();
    watchman.InspectBetweenRuns(errors);
    // Half of the next runs begin 0 to 59 hours later, as if the player had been away.
    if (Chance(2) == 0) Clock::StartStepped(Clock::UtcNow() + std::chrono::hours(Chance(60)));
}

void RestlessPlayer::OpenGame() {
    Note("starts the game");
    // The game's own random numbers get a new seed in each sitting, drawn from the player's seed.
    Random::Seed(chance());
    Strings::Select("en");
    OnlineConnection::Start("");
    Scenes::Load("Start");
}

void RestlessPlayer::DoSomething() {
    // Each random action with its weight; the weights add up to 200.
    static constexpr std::pair<void (RestlessPlayer::*)(), int> whims[] = {
        {&RestlessPlayer::TapInterface, 107}, {&RestlessPlayer::TapIsland, 40},     {&RestlessPlayer::DragSomething, 20},
        {&RestlessPlayer::LiftSomething, 5},  {&RestlessPlayer::LookElsewhere, 15}, {&RestlessPlayer::Sail, 6},
        {&RestlessPlayer::LookAway, 4},       {&RestlessPlayer::GetPocketMoney, 3},
    };
    auto whim = std::begin(whims);
    // A lot of 130 exceeds the 107 of the first entry, leaves 23, and falls within the 40 of
    // TapIsland. The highest lot, 199, reaches the last entry with 2 left, so the weights must add
    // up to at least the number given to Chance().
    for (int lot = Chance(200); lot >= whim->second; ++whim) lot -= whim->second;
    (this->*whim->first)();
    // One pause in eight lasts up to 5.9 s, the others up to 0.9 s. A pause of 0 lets no frame
    // pass before the next action.
    Wait(Chance(8) == 0 ? Chance(60) / 10.0 : Chance(10) / 10.0);
}

void RestlessPlayer::LookForTheWayOut() {
    Things ways = Controls();
    std::erase_if(ways, [](const auto& control) { return !LeadsOut(*control); });
    const int whim = Chance(10);
    // Picks with OneOf() instead of LeastTried(), so that an exit is not avoided because it was
    // used often. The other whims remain, because a tutorial may ask for something else than an
    // exit.
    if (!ways.empty() && whim < 7) TapObject(*OneOf(ways));
    else if (whim == 8) DragSomething();
    else if (whim == 9) TapIsland();
    else TapInterface();
    Wait(0.7);
}

// --- Random actions ---

void RestlessPlayer::TapInterface() {
    const Things controls = Controls();
    if (controls.empty()) return TapIsland();
    TapObject(LeastTried(controls));
    if (!InputField::IsAnyFocused()) return;
    // A plain name, surrounding spaces, a negative number, markup with format characters, letters
    // beyond ASCII, and a text of 300 characters.
    static const std::string texts[] = {"Ana", " a ", "-1", "<color=#f00>{0}%s|\"\\", "ñandú 島", std::string(300, 'w')};
    const std::string& text = OneOf(texts);
    Note("writes " + text.substr(0, 30));
    Keyboard::onText->Invoke(text);
}

// The first tap opens the harvest bubble; usually the bubble is tapped, too.
void RestlessPlayer::TapIsland() {
    const Things things = ThingsInSight();
    if (things.empty() || Chance(5) == 0) {
        const Vector2 point = Anywhere();
        Note("taps at " + std::to_string(int(point.x)) + "," + std::to_string(int(point.y)));
        return TapAt(point);
    }
    TapObject(LeastTried(things));
    Wait(0.4);
    // Does nothing if the tap opened no bubble.
    if (Chance(4) > 0) Try("HarvestBubble/Bubble");
}

void RestlessPlayer::DragSomething() {
    const auto somewhere = [this](const Things& things) -> std::pair<Vector2, std::string> {
        // The test for an empty list comes first, because OneOf() would divide by zero on it.
        if (things.empty() || Chance(5) == 0) return {Anywhere(), "anywhere"};
        const SceneObject& thing = *OneOf(things);
        return {ScreenPointOf(thing), ScriptNameOf(thing)};
    };
    const Things controls = Controls();
    const auto [from, fromName] = somewhere(controls);
    const auto [to, toName] = somewhere(Chance(2) ? controls : ThingsInSight());
    Note("drags from " + fromName + " to " + toName);
    Drag(from, to, 3 + Chance(15));
}

void RestlessPlayer::LiftSomething() {
    const Things things = ThingsInSight();
    if (things.empty()) return;
    const SceneObject& thing = LeastTried(things);
    const Vector2 from = ScreenPointOf(thing);
    Note("holds and moves " + ScriptNameOf(thing));
    Pointer::Move(from);
    Pointer::Press();
    // The pointer stays pressed in place for 1.2 s before it moves, unlike in DragSomething().
    Wait(1.2);
    Pointer::Move(from + Vector2{float(Chance(400) - 200), float(Chance(300) - 150)});
    Wait(0.2);
    Pointer::Release();
}

void RestlessPlayer::LookElsewhere() {
    if (!Watchman::IsIslandFree() || Chance(3) == 0) {
        Note("turns the mouse wheel");
        return Pointer::Turn(float(Chance(7) - 3));
    }
    // Unlike ThingsInSight(), this includes objects outside the camera's view, as the view is
    // about to move there.
    Things things;
    for (const auto& thing : Scenes::FindAll<ITouchableGridObject>()) things.emplace_back(&thing->GetSceneObject());
    const std::string name = ScriptNameOf(LeastTried(things));
    Note("looks at " + name);
    Look(name);
}

void RestlessPlayer::Sail() {
    if (!Try("Buttons/Map")) return;
    Wait(1);
    // The map shows only some islands at a time.
    if (Chance(4) == 0) Try("MapUIPopup/Panel/Events");
    else Drag({1100, 200}, {float(1100 - Chance(1000)), 200}, 12);
    Wait(0.5);
    // Collected only after the map has moved, so that islands that came into view can be chosen.
    Things islands = Controls();
    std::erase_if(islands, [](const auto& control) { return control->name != "Isle" && control->name != "Home"; });
    if (!islands.empty()) TapObject(LeastTried(islands));
}

void RestlessPlayer::LookAway() {
    static constexpr std::chrono::seconds times[] = {2s, 40s, 10min, 3h, 25h, 24h * 9};
    const std::chrono::seconds time = OneOf(times);
    Note("is away for " + std::to_string(time.count()) + " s");
    Away(time);
}

// Sets energy and gems to 0 or to a random amount, so that purchases both succeed and fail.
void RestlessPlayer::GetPocketMoney() {
    // The amounts change only while no popup or tutorial is open that might be showing or using
    // them.
    if (!Watchman::IsIslandFree()) return;
    const int amount = Chance(4) == 0 ? 0 : Chance(2000);
    Note("sets energy and gems to " + std::to_string(amount));
    DataWrapperItem::SetEnergy(amount);
    DataWrapperItem::SetGem(amount);
}

// --- Tapping and recording ---

bool RestlessPlayer::Try(std::string_view name) {
    const Handle<SceneObject> control = FindByName(name);
    if (!control || !CanBeTapped(*control)) return false;
    TapObject(*control);
    return true;
}

void RestlessPlayer::TapObject(const SceneObject& object) {
    const bool twice = Chance(6) == 0;
    // The point and the name are taken before the first tap, which may move or remove the object.
    // The second tap hits the same point, whatever is there by then.
    const Vector2 point = ScreenPointOf(object);
    Note((twice ? "taps twice " : "taps ") + (object.HasRect() ? KindOf(object) : ScriptNameOf(object)));
    TapAt(point);
    if (twice) TapAt(point);
}

void RestlessPlayer::Wait(double seconds) {
    constexpr double frame = 0.05;
    // Time passes in frames, about 24 of them for 1.2 s, so that the game updates as it would in
    // play.
    for (; seconds > 0; seconds -= frame) Step(frame);
}

// Called before the action itself, so that the story includes the action that brings the game
// down.
void RestlessPlayer::Note(const std::string& action) {
    constexpr std::size_t remembered = 40;
    ++actionsByScene[Here()];
    const int second = int(earlierSittings + Clock::RealSeconds());
    lastActions.push_back(std::to_string(second) + " s, " + Here() + ": " + action);
    if (lastActions.size() > remembered) lastActions.pop_front();
}

std::string RestlessPlayer::Story() const {
    std::string story = "MIREL_PLAY_SEED=" + std::to_string(seed) + "; the last actions:";
    for (const std::string& action : lastActions) story += "\n  " + action;
    return story;
}

// --- Finding objects to tap ---

RestlessPlayer::Things RestlessPlayer::Controls() {
    Things controls;
    for (const auto& target : Scenes::FindAll<IPointerTarget>()) {
        // Throws if a pointer target is not a component.
        SceneObject& object = dynamic_cast<Component&>(*target).Object();
        if (object.HasRect() && CanBeTapped(object)) controls.emplace_back(&object);
    }
    return controls;
}

RestlessPlayer::Things RestlessPlayer::ThingsInSight() {
    Things things;
    // Without a main camera nothing is in sight, and the callers fall back or give up.
    for (const auto& thing : Scenes::FindAll<ITouchableGridObject>())
        if (Camera::Main() && Camera::Main()->Sees(thing->GetRenderPosition())) things.emplace_back(&thing->GetSceneObject());
    return things;
}

// Returns the least tried of up to 8 randomly picked objects, and counts the try.
const SceneObject& RestlessPlayer::LeastTried(const Things& things) {
    // The list must not be empty. Comparing a few random picks instead of all objects leaves even
    // often tried ones a chance.
    const SceneObject* least = &*OneOf(things);
    for (int glances = Chance(8); glances > 0; --glances) {
        const SceneObject& other = *OneOf(things);
        if (TriesOf(other) < TriesOf(*least)) least = &other;
    }
    // Counts by kind, so a tap on one row of a list makes all its rows less attractive.
    ++tries[KindOf(*least)];
    return *least;
}

int RestlessPlayer::TriesOf(const SceneObject& object) const {
    // Looks up without adding an entry, because the size of the map is reported as the number of
    // targets tried.
    const auto found = tries.find(KindOf(object));
    return found == tries.end() ? 0 : found->second;
}

Vector2 RestlessPlayer::Anywhere() { return {float(Chance(Screen::Size().x)), float(Chance(Screen::Size().y))}; }
