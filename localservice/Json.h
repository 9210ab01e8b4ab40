// JSON and MessagePack as this process reads and writes them: members keep their order.
#pragma once

#include <nlohmann/json.hpp>

using Json = nlohmann::ordered_json;
