#include "game/offers/deepsea/SaleDeepSeaPanel.h"

#include "game/core/MessageManager.h"
#include "game/offers/deepsea/DeepSeaDive.h"
#include "game/save/offers/DataWrapperSaleDeepSea.h"
#include "game/store/CustomPack.h"

REGISTER(SaleDeepSeaPanel)

void SaleDeepSeaPanel::Initialize() {
    for (const SaleDeepSeaReward& step : DeepSeaDive::Config().rewardsData) {
        const Template& original = step.packName.empty() ? deepSeaItemTemplate : deepSeaIAPTemplate;
        const auto element = Instantiate(original, &content->Object())->Get<DeepSeaElement>();
        element->InitData(step, int(listPacks.size()));
        listPacks.push_back(element);
    }
    MessageManager::AddSubscriber(QenMessageType::OnClaimSaleDeepSea, this);
}

void SaleDeepSeaPanel::ShowPopup() {
    if (!DeepSeaDive::HasActive()) return;
    Open();
    RefreshPopup();
    countdown->CountDownTo(DeepSeaDive::EndTime(), [this] { OnTimeOut(); });
    CustomPack::CountShow("sale_deep_sea", "");
}

void SaleDeepSeaPanel::RefreshPopup() {
    constexpr int stepsInSight = 5;
    const int current = DataWrapperSaleDeepSea::CurrentPackIndex();
    const int last = std::min(current + stepsInSight, int(listPacks.size())) - 1;
    for (const Handle<DeepSeaElement>& element : listPacks) element->RefreshStatus(current, last);
}

void SaleDeepSeaPanel::HandleMessage(const Message&) {
    RefreshPopup();
    if (!DeepSeaDive::HasActive()) RunTweenClosePopup();
}

void SaleDeepSeaPanel::OnTimeOut() {
    countdown->Label().SetKey("time_out");
    countdown->Label().SetTint({1, 0, 0, 1});
    content->SetInteractable(false);
}

void SaleDeepSeaPanel::OnClickClose() {
    RunTweenClosePopup();
    CustomPack::CountQuit("");
}
