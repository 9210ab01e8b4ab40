// Converts records to and from JSON or, for logins and events, MessagePack arrays without names.
#pragma once

#include "backend/EventItem.h"
#include "backend/LoginInfo.h"
#include "backend/RequestInfo.h"
#include "runtime/base/Log.h"

class VyrSerializer {
public:
    // Fills the body of a request.
    static void Write(RequestInfo& request, const std::vector<EventItem>& events, RequestContentType type);
    static void Write(RequestInfo& request, const LoginInfo& login, RequestContentType type);

    // Logs an error if the answer cannot be read, and returns a default T.
    template<class T> static T Deserialize(std::string_view bytes, RequestContentType type);

private:
    static LoginResponse ReadLogin(std::string_view bytes, RequestContentType type);
};

template<class T> T VyrSerializer::Deserialize(std::string_view bytes, [[maybe_unused]] RequestContentType type) {
    try {
        if constexpr (std::same_as<T, std::string>) return std::string(bytes);
        else if constexpr (std::same_as<T, LoginResponse>) return ReadLogin(bytes, type);
        else return bytes.empty() ? T{} : FromJson<T>(bytes);
    } catch (const std::exception& error) {
        LogError("Failed to VyrSerializer Deserialize " + NameOf(typeid(T)) + " error: $" + error.what());
        return T{};
    }
}
