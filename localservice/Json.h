// The JSON type of this process. Members keep their order.
#pragma once

#include <nlohmann/json.hpp>

using Json = nlohmann::ordered_json;
