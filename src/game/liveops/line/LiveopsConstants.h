// Ids that timed events share with the rest of the game.
#pragma once

#include <string_view>

namespace LiveopsConstants {
inline constexpr std::string_view DICE_NOEL_ROLL_ID = "ss_994";
inline constexpr std::string_view DICE_NOEL_POINT_ID = "ss_995";
inline constexpr std::string_view EXPLORE_POINT_ID = "ss_997";
inline constexpr std::string_view DICE_POINT_ID = "ss_998";
}
