#include "game/offers/piggy/PiggyController.h"

#include "game/core/Constants.h"
#include "game/offers/OfferTools.h"
#include "game/offers/piggy/PiggyBank.h"
#include "game/offers/piggy/PiggyPanel.h"
#include "game/rewards/ItemProp.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/TimeManager.h"
#include "game/save/offers/DataWrapperPiggy.h"
#include "game/store/IAPPackController.h"
#include "runtime/base/Strings.h"
#include "runtime/ui/Pointer.h"

REGISTER(PiggyController)

static constexpr IntPreference lastLookAtFullBank{"click_piggy_timestamp", 0};
static constexpr std::string_view offerTask = "show_piggy", lastAutoShowKey = "piggy_bank_auto_show_on_load_map_time_stamp";

void PiggyController::Begin() {
    Listen({QenMessageType::OnConsumeItem, QenMessageType::OnAlterCrafting, QenMessageType::OnCompleteQuest, QenMessageType::OnBuyIAP});
    // A bank without a lifetime returns on every island.
    if (PiggyBank::Config().lifeTime == 0) DataWrapperPiggy::PiggyHideTimeStamp() = 0;
}

void PiggyController::Refresh() {
    Object().SetActive(PiggyBank::Update());
    if (!Object().IsActiveSelf()) return;
    Icon().ShowBadge(isNew || (DataWrapperPiggy::HasPiggyMax() && !TimeManager::IsToday(lastLookAtFullBank)));
    saleText->SetText(std::to_string(PiggyBank::SalePercent()) + "%");
    if (!addProgressTween.IsRunning()) shown.Set(DataWrapperPiggy::PiggyProgress());
}

void PiggyController::ShowProgress(int gems) {
    const int target = DataWrapperPiggy::GetPiggyTarget();
    progressBar->SetFillAmount(float(gems) / float(target));
    highlight->SetActive(gems >= target);
    if (gems < target) Icon().ShowLabel(std::to_string(gems) + "/" + std::to_string(target));
    else if (const auto end = PiggyBank::EndTime()) Icon().CountDownTo(*end);
    else Icon().ShowLabel(Strings::Get("Max"));
}

void PiggyController::HandleMessage(const Message& message) {
    const std::string id = message.Has<std::string>(0) ? message.Get<std::string>(0) : "";
    if (message.type == QenMessageType::OnCompleteQuest && id == PiggyBank::Config().questId) {
        isNew = true;
        PiggyBank::StartNewPiggyBank();
    } else if (message.type == QenMessageType::OnConsumeItem) {
        OnSpend(id, message.Get<int>(1));
    } else if (message.type == QenMessageType::OnAlterCrafting && id == Constants::ID::ENERGY_ID && PiggyBank::Update()) {
        PiggyBank::AddGems(-PiggyBank::CalculateReward(id, message.Get<int>(1)));
        addProgressTween.Stop();
    }
    Refresh();
}

void PiggyController::OnSpend(const std::string& id, int amount) {
    if ((id != Constants::ID::GEM_ID && id != Constants::ID::ENERGY_ID) || amount == 0) return;
    if (!PiggyBank::Update() || DataWrapperPiggy::HasPiggyMax()) return;
    const int gems = PiggyBank::CalculateReward(id, amount);
    PiggyBank::AddGems(gems);
    ItemProp::SpawnTo(*piggyIcon, {Constants::ID::GEM_ID, gems}, Vector3(Pointer::Position()));
    addProgressTween = shown.CountTo(DataWrapperPiggy::PiggyProgress());
    if (DataWrapperPiggy::HasPiggyMax()) addProgressTween.OnEnd([] { NewsQueue::Offer(OfferOfFullBank()); });
}

void PiggyController::OnClickIcon() {
    *CustomPack::isAutoOpen = false;
    if (NewsQueue::WithdrawOffer(offerTask) || OfferOnLoadMap()) SaveShownTime(lastAutoShowKey);
    PiggyPanel::Instance()->Show();
    isNew = false;
    if (DataWrapperPiggy::HasPiggyMax()) lastLookAtFullBank = TimeManager::UnixTimeNow();
    Refresh();
}

News PiggyController::OfferOfFullBank() {
    return OfferOf<PiggyPanel>(offerTask, [] {
        if (!DataWrapperPiggy::HasPiggyMax()) return;
        SaveShownTime(lastAutoShowKey);
        PiggyPanel::Instance()->Show();
    });
}

std::optional<News> PiggyController::OfferOnLoadMap() const {
    const Pack* pack = IAPPackController::GetPackByName("piggy_bank");
    const bool isDue =
        pack && PiggyBank::Update() && DataWrapperPiggy::HasPiggyMax() && IsCooldownOver(lastAutoShowKey, pack->showCoolDown);
    return isDue ? std::optional(OfferOfFullBank()) : std::nullopt;
}
