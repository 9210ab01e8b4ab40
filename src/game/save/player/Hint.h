// The numbers of hints. The save lists the hints that the player has followed.
#pragma once

namespace Hint {
inline constexpr int hudButton = 1;
inline constexpr int findForUpgrade = 2;
inline constexpr int dragRecipe = 4;
inline constexpr int dragFood = 5;
inline constexpr int fillOrder = 6;
inline constexpr int findMissing = 7;
inline constexpr int tapPlot = 8;
inline constexpr int dragSeed = 9;
inline constexpr int boosterSlot = 10;
inline constexpr int sickle = 11;
inline constexpr int chooseBooster = 12;
inline constexpr int boosterButton = 13;
inline constexpr int questList = 13;  // same as boosterButton: players who have used a booster no longer need this hint
inline constexpr int openChest = 14;
inline constexpr int questRow = 15;
inline constexpr int moveGardenObject = 16;
inline constexpr int changeGardenObject = 17;
inline constexpr int closeCalendar = 18;
}
