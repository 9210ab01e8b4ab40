// An ordinary player, with all real services, who does whatever comes to his mind: taps what can be tapped, also twice,
// drags, holds, writes, sails, looks away for seconds or days, closes the game or lets it die. What he has never tried
// draws him most. The same seed gives the same whims.
#pragma once

#include <random>

#include "tests/game/restless/Watchman.h"
#include "tests/support/GameTest.h"

class RestlessPlayer : public GameTest {
protected:
    // The game that lies in the data folder, for so long. The first thing that the Watchman finds fails the test, and
    // that, like a report of the sanitizers, is told with the seed and the last actions.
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

    bool Try(std::string_view name);  // false when it cannot be tapped now
    void TapObject(const SceneObject& object);
    void Wait(double seconds);
    void Note(const std::string& action);
    std::string Story() const;

    static Things Controls();  // of the interface, free for a tap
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
