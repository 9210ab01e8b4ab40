// An HTTP request of the game, and the reply to it.
#pragma once

#include <cstdint>
#include <map>
#include <string>

#include "localservice/Json.h"

struct Request {
    std::string method;
    std::string host;  // the address under which the game reaches this process: "127.0.0.1:41234"
    std::string path;  // below the service's prefix, such as "/api/time/utctime"
    std::string rest;  // the part of the path below a route that ends in a slash
    std::map<std::string, std::string> query;
    std::string contentType;
    std::string token;
    std::string body;
    int64_t now = 0;  // UTC in ticks, by the clock of the game that sent the request

    std::string Query(const std::string& name) const;
    // Parses the body, which is JSON or MessagePack.
    Json Body() const;
    bool IsMessagePack() const;
};

struct Reply {
    int status = 200;
    std::string body;
    std::string contentType = "text/plain";

    // Replaces invalid UTF-8, for example from a file written by hand, instead of throwing.
    static Reply Of(const Json& json) { return {200, json.dump(-1, ' ', false, Json::error_handler_t::replace), "application/json"}; }
    static Reply MessagePack(const Json& json);
    // An error in the backend's format.
    static Reply Error(int status, const std::string& message);
};
