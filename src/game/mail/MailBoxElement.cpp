#include "game/mail/MailBoxElement.h"

#include "backend/player/VyrMailBox.h"
#include "game/catalog/KnownItems.h"
#include "game/core/JsonHelper.h"
#include "game/mail/MailClaimNotes.h"
#include "game/rewards/Rewards.h"
#include "runtime/base/Strings.h"
#include "runtime/drawing/EscapeColorTags.h"

REGISTER(MailBoxElement)

Reward RewardOf(const MailBoxItem& mail) {
    Reward reward{{}, mail.rewardType, std::string(Constants::GroupVyr::MAIL_GIFTCODE)};
    try {
        if (!mail.reward.empty()) reward.items = KnownItems::Filter(JsonHelper::ArrayFromJson<CountObject>(mail.reward), "mail " + mail.id);
    } catch (const JsonError& error) {
        LogWarning("[Mail] the reward of " + mail.id + " is unreadable: " + error.what());
    }
    return reward;
}

void MailBoxElement::Init(Mail mail, std::function<void(Mail)> onTap) {
    data = std::move(mail);
    onClick = std::move(onTap);
    isClaiming = false;
    const std::chrono::year_month_day day(std::chrono::floor<std::chrono::days>(data->GetCreatedAtTime()));
    textTitle->SetText(EscapeColorTags(data->title));
    textDate->SetText(Format(
        "{0}/{1}/{2}", {std::to_string(unsigned(day.day())), std::to_string(unsigned(day.month())), std::to_string(int(day.year()))}));
    iconInfo->SetActive(data->type == MailContentType::Normal);
    iconBox->SetActive(data->type == MailContentType::Reward);
    iconLink->SetActive(data->type == MailContentType::OpenLink);
    iconInput->SetActive(data->type == MailContentType::Input);
    TurnOffHighlight();
}

void MailBoxElement::OnClick() {
    onClick(data);
    highlight->SetActive(true);
    ShowWhetherFinished();
}

void MailBoxElement::TurnOffHighlight() {
    highlight->SetActive(false);
    ShowWhetherFinished();
}

void MailBoxElement::ShowWhetherFinished() {
    const bool isFinished = data->reward.empty() ? data->read : data->used && !MailClaimNotes::HasSecondHalf(*data);
    canvasGroup->SetAlpha(isFinished && !highlight->IsActiveSelf() ? 0.3f : 1);
}

void MailBoxElement::ClaimReward(std::function<void()> onGiven, std::function<void(bool)> onFail) {
    if (!std::exchange(data->read, true)) VyrMailBox::ReadMail(data->id);
    if (data->used || !MailClaimNotes::IsNoted(*data) || std::exchange(isClaiming, true)) return;
    const auto give = [self = Handle(this), mail = data, onGiven = std::move(onGiven)] {
        mail->used = true;
        const RewardBatch gift = MailClaimNotes::Claim(*mail, RewardOf(*mail));
        if (!gift) return;
        const bool isSeen = self && self->IsActive() && self->data == mail;
        isSeen ? Rewards::Pay(gift, self->Object()) : Rewards::Pay(gift);
        if (isSeen) self->ShowWhetherFinished();
        onGiven();
    };
    VyrMailBox::UseMail(data->id, give, [self = Handle(this), onFail = std::move(onFail)](std::int64_t status, const std::string&) {
        if (self) self->isClaiming = false;
        onFail(status == 200);
    });
}
