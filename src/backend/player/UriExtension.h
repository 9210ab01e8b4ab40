// Parses URLs, such as deep links into the game.
#pragma once

#include "runtime/base/Standard.h"

class UriExtension {
public:
    // Returns the decoded value; nothing if there is no such parameter.
    static std::optional<std::string> GetQueryParamValue(std::string_view uri, std::string_view name);
    // Returns the query without the "?".
    static std::string GetQuery(std::string_view uri);
    // Returns scheme, host and path.
    static std::string GetBaseUrl(std::string_view uri);
};
