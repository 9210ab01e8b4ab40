#include "game/catalog/events/FakePlayer.h"

#include <numeric>

#include "runtime/base/Random.h"

void FakePlayer::Setup(int eventSeconds) {
    constexpr int longestFirstRest = 300, shortestGame = 1200, longestGame = 2400, shortestRest = 18'000, longestRest = 25'200;
    constexpr int tooLittleForAnotherGame = 900;
    totalTimePlay = std::min(totalTimePlay, eventSeconds);
    int left = std::max(totalTimePlay, 0);
    const auto add = [&](int seconds) {
        timeSlices.push_back(seconds);
        left -= seconds;
    };
    timeSlices.clear();
    add(std::min(Random::Range(0, longestFirstRest), left / 2));
    while (true) {
        add(std::min(Random::Range(shortestGame, longestGame), left));
        if (left < tooLittleForAnotherGame) break;
        add(std::min(Random::Range(shortestRest, longestRest), left - tooLittleForAnotherGame));
    }
    timeSlices.back() += left;
}

// Every intermediate result must be a float, because that affects the points.
int FakePlayer::CalculatePoint(std::int64_t secondsPassed, int shownPoint) const {
    int played = 0;
    for (std::size_t i = 1; i < timeSlices.size(); i += 2) played += timeSlices[i];
    if (played <= 0) return shownPoint;
    int total = 0;
    for (std::size_t i = 0; i + 1 < timeSlices.size() && secondsPassed >= 1; i += 2) {
        const int rest = timeSlices[i], game = timeSlices[i + 1];
        const float whole = float(finalPoint) / float(played) * float(game);
        const int full = int(std::ceil(whole));
        if (secondsPassed < rest + game) {
            const float perSecond = float(full) / float(std::max(game, 1));
            const float part = perSecond * float(std::max<std::int64_t>(0, secondsPassed - rest));
            total += int(std::ceil(part));
        } else {
            total += full;
        }
        secondsPassed -= rest + game;
    }
    const int leap = Random::Range(20, 50);
    return total - shownPoint > leap || total >= finalPoint ? total : shownPoint;
}
