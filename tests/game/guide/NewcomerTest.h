// Base of the tests in which a simulated new player (`Newcomer`) plays the game.
#pragma once

#include "debug/playthrough/Newcomer.h"
#include "game/island/MapManager.h"
#include "tests/support/GameTest.h"

class NewcomerTest : public GameTest, public Newcomer {
protected:
    // Plays until the condition holds. Throws after `timeout` of play, with the last 20 taps in the message.
    void PlayOn(const std::function<bool()>& untilThis, std::chrono::duration<double> timeout) {
        constexpr double secondsAFrame = 0.05;
        constexpr int framesToThink = 10;
        const double end = Clock::RealSeconds() + timeout.count();
        while (!untilThis()) {
            if (Clock::RealSeconds() > end) {
                std::string last;
                for (auto tap = taps.rbegin(); tap != taps.rend() && tap - taps.rbegin() < 20; ++tap) last += "\n  " + *tap;
                throw GameError("the new player is stuck; last taps, latest first:" + last);
            }
            if (SceneController::Instance().CanLoadScene() && MapManager::HasInstance()) DoTheNextThing();
            for (int frame = 0; frame < framesToThink; ++frame) Step(secondsAFrame);
        }
    }

    bool tapsTwice = false;
    std::vector<std::string> taps;

private:
    void Touch(Vector2 point, const std::string& name) override {
        taps.push_back(name);
        TapAt(point);
        if (tapsTwice) TapAt(point);
    }
};
