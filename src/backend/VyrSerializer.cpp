/*
 * Writes events and logins into request bodies and reads login answers, as JSON or MessagePack.
 * JSON carries member names. MessagePack carries only positions, so the order in which a record
 * visits its members is part of the format, and both ends must agree on it.
 */
#include "backend/VyrSerializer.h"

namespace {

// Returns the values of a record's members in declared order, without names.
template<Described T> Json ToArray(const T& record) {
    Json::Array values;
    T::VisitMembers([&](std::string_view, auto member) { values.emplace_back(record.*member); });
    return values;
}

// Surplus values are skipped, missing ones keep their default.
template<Described T> T FromArray(const Json& array) {
    T record;
    std::size_t index = 0;
    T::VisitMembers([&](std::string_view, auto member) {
        // The index advances with each value read, so inserting a member in the middle of a record
        // shifts the meaning of all later values.
        if (index < array.Items().size()) ReadJson(array.Items()[index++], record.*member);
    });
    return record;
}

// Each event becomes a pair of its name and a list of parameters, each parameter itself an array
// of its members.
Json ToArray(const std::vector<EventItem>& events) {
    Json::Array batch;
    for (const EventItem& event : events) {
        Json::Array parameters;
        for (const Parameter& parameter : event.parameters) parameters.push_back(ToArray(parameter));
        batch.push_back(Json::Array{event.eventName, std::move(parameters)});
    }
    return batch;
}

// Here the parameters become one object with their names as keys.
Json ToObjects(const std::vector<EventItem>& events) {
    Json::Array batch;
    for (const EventItem& event : events) {
        Json parameters = Json::Object{};
        for (const Parameter& parameter : event.parameters) parameters.Set(parameter.name, parameter.value);
        batch.push_back(Json::Object{{"eventName", event.eventName}, {"parameters", std::move(parameters)}});
    }
    return batch;
}

}  // namespace

void VyrSerializer::Write(RequestInfo& request, const std::vector<EventItem>& events, RequestContentType type) {
    if (type == RequestContentType::MessagePack) request.SetMessagePackBody(ToArray(events).ToMessagePack());
    else request.bodyRaw = ToObjects(events).ToText();
}

void VyrSerializer::Write(RequestInfo& request, const LoginInfo& login, RequestContentType type) {
    if (type == RequestContentType::MessagePack) request.SetMessagePackBody(ToArray(login).ToMessagePack());
    else request.bodyRaw = ToJson(login);
}

// Lets parsing errors through; Deserialize catches them, logs them and returns a default answer.
LoginResponse VyrSerializer::ReadLogin(std::string_view bytes, RequestContentType type) {
    if (type == RequestContentType::Json) return FromJson<LoginResponse>(bytes);
    return FromArray<LoginResponse>(Json::ParseMessagePack(bytes));
}
