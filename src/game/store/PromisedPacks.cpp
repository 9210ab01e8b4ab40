#include "game/store/PromisedPacks.h"

#include "game/store/IAPPackController.h"
#include "runtime/base/Preferences.h"
#include "runtime/base/Random.h"
#include "runtime/base/Worker.h"

static std::string KeyOfPromise(const std::string& token) { return "promised_pack_" + token; }

std::string PromisedPacks::Promise(const Pack& pack) {
    const std::string token = pack.name + "/" + Random::Secret(8);
    Preferences::SetText(KeyOfPromise(token), ToJson(pack));
    Preferences::Save();
    Worker::Finish();
    return token;
}

std::optional<Pack> PromisedPacks::Find(const std::string& token) {
    if (const auto promise = Json::TryParse(Preferences::GetText(KeyOfPromise(token)))) {
        Pack pack;
        ReadJson(*promise, pack);
        return pack;
    }
    const Pack* known = IAPPackController::GetPackByName(token.substr(0, token.rfind('/')));
    return known ? std::optional(*known) : std::nullopt;
}

void PromisedPacks::Forget(const std::string& token) { Preferences::Delete(KeyOfPromise(token)); }
