// The parts of a link that led into the game.
#pragma once

#include "runtime/base/Standard.h"

class UriExtension {
public:
    // Decoded; nothing when there is none of that name.
    static std::optional<std::string> GetQueryParamValue(std::string_view uri, std::string_view name);
    // Without the "?".
    static std::string GetQuery(std::string_view uri);
    // Scheme, host and path.
    static std::string GetBaseUrl(std::string_view uri);
};
