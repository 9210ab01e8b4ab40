// Which host answers which kind of request. The environment chooses among the base hosts; an answer of the
// configuration host may replace them.
#pragma once

#include "backend/ConfigResponse.h"

class DomainHelper {
public:
    // The address under which everything is found until an answer names others.
    static void SetBuiltInHost(std::string_view host);

    // Chooses the hosts of an environment; unknown environments change nothing.
    static void SetDomain(Environment environment);
    // Replaces base hosts; they count from the next choice of an environment on. Empty and unsafe ones are ignored.
    static void SetDomain(const DomainConfig& hosts);

    static std::string GetConfigUrl();
    static std::string GetLoginUrl(RequestContentType type);
    static std::string GetLogEventUrl(RequestContentType type);
    static std::string MainUrl(std::string_view path);
    static std::string GameUrl(std::string_view path);
    static std::string AdsUrl(std::string_view path);
    static std::string SessionTimeUrl(std::string_view path);
    static std::string StorageUrl(std::string_view path);
};
