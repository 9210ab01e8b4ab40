#include "game/store/PendingPurchases.h"

#include "game/store/IAPPackController.h"
#include "runtime/base/Preferences.h"
#include "runtime/base/Random.h"
#include "runtime/base/Worker.h"

static std::string KeyOfPurchase(const std::string& token) { return "promised_pack_" + token; }

std::string PendingPurchases::Add(const Pack& pack) {
    const std::string token = pack.name + "/" + Random::Secret(8);
    Preferences::SetText(KeyOfPurchase(token), ToJson(pack));
    Preferences::Save();
    Worker::Finish();
    return token;
}

std::optional<Pack> PendingPurchases::Find(const std::string& token) {
    if (const auto purchase = Json::TryParse(Preferences::GetText(KeyOfPurchase(token)))) {
        Pack pack;
        ReadJson(*purchase, pack);
        return pack;
    }
    const Pack* known = IAPPackController::GetPackByName(token.substr(0, token.rfind('/')));
    return known ? std::optional(*known) : std::nullopt;
}

void PendingPurchases::Remove(const std::string& token) { Preferences::Delete(KeyOfPurchase(token)); }
