#include "game/store/CustomPack.h"

#include "game/core/Constants.h"
#include "game/core/Managers.h"
#include "game/rewards/ItemProp.h"
#include "game/store/IAPPackController.h"
#include "game/store/Purchases.h"
#include "game/store/shop/ShopPanel.h"
#include "services/Service.h"

REGISTER(CustomPack)

void CustomPack::CountStep(VyrController::IAPStep step, const std::string& pack) {
    VyrController::Instance()->LogCounterIAP(*popupName, pack, step, *isAutoOpen);
}

void CustomPack::CountShow(std::string_view offer, const std::string& pack) {
    *popupName = offer;
    CountStep(VyrController::IAPStep::Show, pack);
}

void CustomPack::OnEnabled() {
    if (autoSetupPack) SetupPack(packName);
}

void CustomPack::SetupPack(const std::string& name) {
    packName = name;
    ShowItemProp = true;
    price->SetKey("buy");
    const Pack* pack = IAPPackController::GetPackByName(packName);
    Store* store = Service<Store>::Find();
    if (!pack || !store) return;
    store->Price(pack->id, [self = Handle(this), name](const std::string& text) {
        if (self && self->packName == name && !text.empty()) self->price->SetText(text);
    });
}

void CustomPack::OnClickBuy() { GetManager<Purchases>()->Buy(*this); }

void CustomPack::ShowGranted(const std::vector<CountObject>& granted) {
    const auto from = ItemProp::OnScreen(Object());
    rewards.clear();
    for (const CountObject& item : granted) {
        const bool goesToShop = isPackShopPanel && ShowItemProp && item.id == Constants::ID::GEM_ID;
        if (goesToShop) ItemProp::SpawnTo(ShopPanel::Instance()->GemIcon(), item, from, true);
        else rewards.push_back(item);
    }
    if (ShowItemProp) ItemProp::Spawn(rewards, from, true);
}
