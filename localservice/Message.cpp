#include "localservice/Message.h"

std::string Request::Query(const std::string& name) const {
    const auto found = query.find(name);
    return found == query.end() ? "" : found->second;
}

bool Request::IsMessagePack() const { return contentType.starts_with("application/x-msgpack"); }

Json Request::Body() const { return IsMessagePack() ? Json::from_msgpack(body) : Json::parse(body); }

Reply Reply::MessagePack(const Json& json) {
    const auto bytes = Json::to_msgpack(json);
    return {200, std::string(bytes.begin(), bytes.end()), "application/x-msgpack"};
}

Reply Reply::Error(int status, const std::string& message) {
    return {status, Json{{"StatusCode", status}, {"Message", message}}.dump(), "application/json"};
}
