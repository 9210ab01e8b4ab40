// Item ids of the points and throws of the timed events.
#pragma once

#include <string_view>

namespace LiveopsConstants {
inline constexpr std::string_view DICE_NOEL_ROLL_ID = "ss_994";
inline constexpr std::string_view DICE_NOEL_POINT_ID = "ss_995";
inline constexpr std::string_view EXPLORE_POINT_ID = "ss_997";
inline constexpr std::string_view DICE_POINT_ID = "ss_998";
}
