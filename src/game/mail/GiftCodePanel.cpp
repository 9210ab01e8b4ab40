#include "game/mail/GiftCodePanel.h"

#include "game/catalog/KnownItems.h"
#include "game/catalog/offers/Pack.h"
#include "game/online/VyrController.h"
#include "game/rewards/PopupGift.h"
#include "game/save/DataController.h"
#include "game/save/player/OneTimeGift.h"
#include "runtime/base/Strings.h"
#include "runtime/base/Text.h"
#include "runtime/drawing/EscapeColorTags.h"
#include "runtime/scene/Tweens.h"

REGISTER(GiftCodePanel)

namespace {
constexpr double longestCheck = 15;
constexpr float warningSeconds = 0.5f;
}

void GiftCodePanel::Show() {
    inputField->SetText("");
    ShowFailure(false);
    textWarning->Object().SetActive(false);
    blockPanel->SetActive(false);
    Open();
    inputField->Focus();
}

void GiftCodePanel::OnClickRedeem() {
    textWarning->Object().SetActive(inputField->GetText().empty());
    if (inputField->GetText().empty()) {
        textWarning->SetAlpha(0);
        textWarning->Object().SetLocalScale(0.5f);
        textWarning->FadeTo(1, warningSeconds);
        ScaleTo(textWarning->Object(), 1, warningSeconds);
        inputField->Focus();
        return;
    }
    blockPanel->SetActive(true);
    InvokeUnique("Unblock", longestCheck, [this] { blockPanel->SetActive(false); });
    // Checks first that the game can be saved, so that the gift cannot be lost.
    DataController::SaveWithCallback([self = Handle(this), code = inputField->GetText()](bool isSaved) {
        const auto fail = [self, code](const std::string& message, bool isRefused) {
            if (self) self->OnRedeemFailed(message, isRefused ? code : "");
        };
        if (!isSaved) return fail("save_failed", false);
        VyrController::Instance()->RedeemGiftCode(code, [self, code](const Pack& pack) { OnRedeemSuccess(self, code, pack); }, fail);
    });
}

void GiftCodePanel::OnRedeemSuccess(Handle<GiftCodePanel> panel, const std::string& code, const Pack& pack) {
    Reward reward{{}, "giftCode", std::string(Constants::GroupVyr::MAIL_GIFTCODE)};
    for (std::size_t i = 0; i < std::min(pack.items.size(), pack.amounts.size()); ++i)
        reward.items.emplace_back(pack.items[i], std::clamp(pack.amounts[i], 0, CountObject::largest));
    reward.items = KnownItems::Filter(std::move(reward.items), "a gift code");
    const RewardBatch gift = OneTimeGift::ClaimOnce("gift_code_paid_" + ToLower(code), reward);
    if (!panel) return;
    if (!gift) return panel->OnRedeemFailed("You have used this gift code already", code);
    panel->Object().SetActive(false);
    PopupGift::InitPending(gift, PopupGift::ordinaryBox);
}

void GiftCodePanel::OnRedeemFailed(const std::string& message, const std::string& refused) {
    refusedCode = refused;
    blockPanel->SetActive(false);
    failMessage->SetText(Strings::Has(message) ? Strings::Get(message) : EscapeColorTags(message));
    ShowFailure(true);
}

void GiftCodePanel::OnClickRetry() {
    ShowFailure(false);
    if (inputField->GetText() != refusedCode) return OnClickRedeem();
    inputField->SetText("");
    inputField->Focus();
}

void GiftCodePanel::ShowFailure(bool isShown) {
    failPanel->SetActive(isShown);
    retryBtn->SetActive(isShown);
    redeemBtn->SetActive(!isShown);
}
