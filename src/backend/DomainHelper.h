// Builds the URLs of the backend's requests. Each kind of request has its own host, which depends on the
// environment. The configuration response can replace the hosts.
#pragma once

#include "backend/ConfigResponse.h"

class DomainHelper {
public:
    // Sets the host of all requests, until a configuration response names others.
    static void SetBuiltInHost(std::string_view host);

    // Selects the hosts of an environment; ignores an unknown environment.
    static void SetDomain(Environment environment);
    // Replaces hosts, with effect from the next selection of an environment. Ignores empty and unsafe ones.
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
