// The backend's configuration, which the client requests before it logs in.
#pragma once

#include "runtime/base/Json.h"

enum class Environment { Production = 0, Development = 1 };
enum class RequestContentType { Json = 0, MessagePack = 1 };

struct DomainConfig {
    std::string game;
    std::string vyrProd;
    std::string vyrDev;
    std::string sso;
    std::string ads;
    std::string vyrAnalytic;
    std::string vyrSessionTime;
    std::string storage;
    FIELDS(DomainConfig, game, vyrProd, vyrDev, sso, ads, vyrAnalytic, vyrSessionTime, storage)
};

struct ConfigResponse {
    Environment environment = Environment::Production;
    std::string data;  // JSON text for the game; the client does not read it
    bool enableLogError = false;
    DomainConfig domains;
    int backgroundInterval = 2000;     // milliseconds between two cycles of EventBackgroundService
    int backgroundIntervalMax = 5000;  // the same after a failed cycle
    FIELDS(ConfigResponse, environment, data, enableLogError, domains, backgroundInterval, backgroundIntervalMax)
};
