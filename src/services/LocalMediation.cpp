/*
 * Turns the operations of a test ad network into HTTP requests. Initialize and Fetch pass on what
 * the service answers, while impressions and parameters go through Post, which ignores the answer.
 */
#include "services/LocalMediation.h"

#include "services/HttpHelpers.h"

void LocalMediation::Initialize(std::function<void(const SdkConfiguration&)> then) {
    // The handle detects that this object was destroyed before the answer; then neither the
    // callback nor a retry follows.
    Http::Send({.url = address + "/init"}, [self = Handle(this), then](const HttpAnswer& answer) {
        if (!self) return;
        if (const auto json = Json::TryParse(answer.body); json && answer.IsSuccess()) then({(*json)["countryCode"].AsText()});
        else self->DelayInvoke([self, then] { self->Initialize(then); }, 30);
    });
}

void LocalMediation::Fetch(AdFormat, const std::string& unit, std::function<void(std::optional<TestAd>)> then) {
    // The unit alone selects the advertisement. A failed request or a body that is not a JSON
    // object gives an empty result, so `then` is called in those cases too.
    Http::Send({.url = address + "/load?unit=" + Http::Encode(unit)}, [then](const HttpAnswer& answer) {
        std::optional<TestAd> ad;
        if (const auto json = Json::TryParse(answer.body); json && json->IsObject() && answer.IsSuccess()) ReadJson(*json, ad);
        then(ad);
    });
}

void LocalMediation::CountImpression(const AdInfo& info) {
    Post("/impression", Json::Object{{"unit", info.adUnitIdentifier}, {"format", info.adFormat}, {"revenue", info.revenue}});
}

void LocalMediation::SetExtraParameter(const std::string& unit, const std::string& key, const std::string& value) {
    Post("/parameter", Json::Object{{"unit", unit}, {"key", key}, {"value", value}});
}

void LocalMediation::Post(std::string_view path, const Json& body) const {
    Http::Send(JsonPost(address + std::string(path), body.ToText()), [](const HttpAnswer&) {});
}
