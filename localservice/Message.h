// One question of the game and the answer it gets.
#pragma once

#include <cstdint>
#include <map>
#include <string>

#include "localservice/Json.h"

struct Request {
    std::string method;
    std::string host;  // as the game calls this process: "127.0.0.1:41234"
    std::string path;  // below the service's prefix, such as "/api/time/utctime"
    std::string rest;  // what follows a route that ends in a slash
    std::map<std::string, std::string> query;
    std::string contentType;
    std::string token;
    std::string body;
    int64_t now = 0;  // UTC in ticks, by the clock of the run that asks

    std::string Query(const std::string& name) const;
    // The body as a record, whichever of the two encodings it came in.
    Json Body() const;
    bool IsMessagePack() const;
};

struct Reply {
    int status = 200;
    std::string body;
    std::string contentType = "text/plain";

    // A byte that is no UTF-8, such as one from a file that somebody wrote by hand, costs its letter and no more.
    static Reply Of(const Json& json) { return {200, json.dump(-1, ' ', false, Json::error_handler_t::replace), "application/json"}; }
    static Reply MessagePack(const Json& json);
    // The failure as the backend words it.
    static Reply Error(int status, const std::string& message);
};
