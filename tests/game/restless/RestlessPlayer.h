// Plays the whole game at random: taps, double-taps, drags, holds, types, travels, leaves the game in the background for seconds
// or days, closes and kills it. Prefers what it has tried least. Two runs with the same seed soon differ, because the services answer
// in real time.
#pragma once

#include <random>

#include "tests/game/restless/Watchman.h"
#include "tests/support/GameTest.h"

class RestlessPlayer : public GameTest {
protected:
    // Plays the game in the data folder for `length` of game time. The first fault that the Watchman finds fails the test.
    // Its message, like a sanitizer's report, comes with the seed and the last 40 actions.
    void PlayRestlessly(std::chrono::minutes length, unsigned seed);

private:
    using Things = std::vector<Handle<SceneObject>>;

    void PlayOneSitting(double longest);
    void OpenGame();
    void DoSomething();
    void LookForTheWayOut();

    void TapInterface();
    void TapIsland();
    void DragSomething();
    void LiftSomething();
    void LookElsewhere();
    void Sail();
    void LookAway();
    void GetPocketMoney();

    bool Try(std::string_view name);  // returns false if the control cannot be tapped now
    void TapObject(const SceneObject& object);
    void Wait(double seconds);
    void Note(const std::string& action);
    std::string Story() const;

    static Things Controls();  // all controls that can be tapped now
    static Things ThingsInSight();
    const SceneObject& LeastTried(const Things& things);
    int TriesOf(const SceneObject& object) const;
    Vector2 Anywhere();
    int Chance(int below) { return int(chance() % unsigned(below)); }
    template<class List> const auto& OneOf(const List& list) { return list[std::size_t(Chance(int(std::size(list))))]; }

    unsigned seed = 0;
    std::mt19937 chance;
    double earlierSittings = 0;  // seconds
    std::map<std::string, int> tries, actionsByScene;
    std::deque<std::string> lastActions;
    Watchman watchman;
};
