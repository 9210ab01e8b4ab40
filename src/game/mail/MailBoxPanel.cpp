#include "game/mail/MailBoxPanel.h"

#include "backend/player/VyrMailBox.h"
#include "game/ads/AdsController.h"
#include "game/ads/ButtonWatchAds.h"
#include "game/mail/MailClaimNotes.h"
#include "game/online/VyrController.h"
#include "game/rewards/PopupGift.h"
#include "game/rewards/RewardElement.h"
#include "game/rewards/RewardPanel.h"
#include "game/save/GameUtils.h"
#include "runtime/app/Desktop.h"
#include "runtime/base/Preferences.h"
#include "runtime/drawing/EscapeColorTags.h"

REGISTER(MailBoxPanel)

namespace {
std::string AnswerKey(const MailBoxItem& mail) { return "mail_input_value_" + mail.id; }

bool HasGiftToClaim(const MailBoxItem& mail) {
    return !mail.reward.empty() && !mail.used && mail.type != MailContentType::OpenLink && mail.type != MailContentType::Input;
}
}

void MailBoxPanel::Show(std::function<void()> onClosed) {
    onClose = std::move(onClosed);
    currentMail = nullptr;
    hasList = false;
    for (const auto& row : elements) row->Object().SetActive(false);
    for (const auto& question : {popupMailInput, popupConfirmDelete, popupConfirmDeleteAll, popupCheckInternet})
        question->Object().SetActive(false);
    Refresh();
    Open();
    AskForMails();
}

void MailBoxPanel::AskForMails() {
    const auto fail = IfAlive(this, [this](std::int64_t, const std::string&) {
        if (IsOpen()) popupCheckInternet->Ask();
    });
    const auto list = IfAlive(this, [this](const std::vector<MailBoxItem>& mails) { List(mails); });
    VyrMailBox::GetMails(list, VyrController::Instance()->GetLang(), fail);
}

void MailBoxPanel::List(const std::vector<MailBoxItem>& mails) {
    while (elements.size() < mails.size()) elements.push_back(Instantiate(rowTemplate, &*elementHolder)->Get<MailBoxElement>());
    for (std::size_t i = 0; i < elements.size(); ++i) {
        elements[i]->Object().SetActive(i < mails.size());
        if (i < mails.size())
            elements[i]->Init(std::make_shared<MailBoxItem>(mails[i]), [this](Mail mail) { OnClickElement(std::move(mail)); });
    }
    currentMail = nullptr;
    hasList = true;
    Refresh();
    GiveWhatWasClaimed(mails);
}

void MailBoxPanel::GiveWhatWasClaimed(const std::vector<MailBoxItem>& mails) {
    std::vector<CountObject> given;
    for (const MailBoxItem& mail : mails) {
        const RewardBatch gift = mail.used && MailClaimNotes::IsNoted(mail) ? MailClaimNotes::Claim(mail, RewardOf(mail)) : RewardBatch();
        if (gift && Rewards::Pay(gift)) given.insert(given.end(), gift->items.begin(), gift->items.end());
    }
    if (!given.empty()) RewardPanel::ShowGiven(given);
}

std::vector<Handle<MailBoxElement>> MailBoxPanel::Listed() const {
    std::vector<Handle<MailBoxElement>> rows = elements;
    std::erase_if(rows, [](const auto& row) { return !row->Object().IsActiveSelf(); });
    return rows;
}

void MailBoxPanel::Refresh() {
    const auto rows = Listed();
    panelEmpty->SetActive(hasList && rows.empty());
    panelEmptyContent->SetActive(!rows.empty() && !currentMail);
    btnDeleteRead->SetInteractable(!rows.empty());
    btnClaimAll->SetInteractable(
        std::ranges::any_of(rows, [](const auto& row) { return row->Data()->type == MailContentType::Reward && !row->Data()->used; }));
    detailPanel->SetActive(bool(currentMail));
    if (currentMail) ShowPage(*currentMail);
}

void MailBoxPanel::OnClickElement(Mail mail) {
    currentMail = std::move(mail);
    for (const auto& row : Listed()) row->TurnOffHighlight();
    if (!std::exchange(currentMail->read, true)) {
        VyrMailBox::ReadMail(currentMail->id);
        if (currentMail->type == MailContentType::Normal && !std::exchange(currentMail->used, true)) VyrMailBox::UseMail(currentMail->id);
    }
    inputField->SetText(currentMail->used ? Preferences::GetText(AnswerKey(*currentMail)) : "");
    Refresh();
}

void MailBoxPanel::ShowPage(const MailBoxItem& mail) {
    const bool isLink = mail.type == MailContentType::OpenLink, isQuestion = mail.type == MailContentType::Input;
    textSubject->SetText(EscapeColorTags(mail.title));
    textContent->SetText(EscapeColorTags(mail.body));
    popupReward->SetActive(!mail.reward.empty());
    RewardElement::Fill(*rewardElements, rewardTemplate, RewardOf(mail).items);
    rewardText->SetKey(isLink ? "mail_link_rewards" : "mail_rewards");
    btnOpenLink->SetActive(isLink);
    btnClaim->SetActive(HasGiftToClaim(mail));
    btnClaimX2->SetActive(CanDouble(mail));
    btnDelete->SetActive(mail.used);
    btnSubmit->SetActive(isQuestion && !mail.used);
    inputField->Object().SetActive(isQuestion);
    inputField->SetReadOnly(mail.used);
}

bool MailBoxPanel::CanDouble(const MailBoxItem& mail) const {
    const Handle<AdsController> ads = AdsController::Instance();
    if (!ads->CanShowAdsOrHaveTicket(Get<ButtonWatchAds>()->adsName)) return false;
    if (MailClaimNotes::HasSecondHalf(mail)) return true;
    return HasGiftToClaim(mail) && mail.metaData.find("bonusX2") != std::string::npos && ads->IsRewardVideoAdsReady();
}

void MailBoxPanel::Claim(bool twice) {
    if (!currentMail) return;
    if (twice && MailClaimNotes::HasSecondHalf(*currentMail)) return AskForSecondHalf(currentMail);
    const auto rows = Listed();
    const auto row = std::ranges::find(rows, currentMail, [](const auto& listed) { return listed->Data(); });
    if (row == rows.end() || !HasGiftToClaim(*currentMail)) return;
    const auto given = IfAlive(this, [this, mail = currentMail, twice] {
        Refresh();
        if (twice && IsOpen()) AskForSecondHalf(mail);
    });
    ClaimFrom({*row}, given, twice);
}

void MailBoxPanel::AskForSecondHalf(Mail mail) {
    if (AdsController::IsAdRunning()) return;  // the running ad is for another mail
    doubled = std::move(mail);
    Get<ButtonWatchAds>()->OnClick();
}

void MailBoxPanel::OnBonusEarned() {
    if (const RewardBatch gift = MailClaimNotes::ClaimSecondHalf(*doubled, RewardOf(*doubled))) Rewards::Pay(gift, *rewardElements);
    Refresh();
}

void MailBoxPanel::ClaimFrom(std::vector<Handle<MailBoxElement>> rows, std::function<void()> onGiven, bool twice) {
    if (!Http::IsReachable()) return popupCheckInternet->Ask();
    const auto fail = IfAlive(this, [this](bool isRefused) {
        if (!IsOpen()) return;
        if (isRefused) AskForMails();  // an earlier request may have used the mail, but its answer was lost
        else popupCheckInternet->Ask();
    });
    std::vector<std::string> ids;
    for (const auto& row : rows) ids.push_back(row->Data()->id);
    const auto claim = [self = Handle(this), rows, onGiven, fail](bool isSaved) {
        if (!isSaved) return self ? self->Tell(GameUtils::GetTranslateText("save_failed")) : void();
        for (const auto& row : rows)
            if (row) row->ClaimReward(onGiven, fail);
    };
    MailClaimNotes::Note(ids, claim, twice);
}

void MailBoxPanel::OnClickClaimAll() {
    auto rows = Listed();
    std::erase_if(rows, [](const auto& row) { return row->Data()->type != MailContentType::Reward || row->Data()->used; });
    ClaimFrom(rows, IfAlive(this, [this] { Refresh(); }));
}

// Opens only web pages, because the link comes from outside.
void MailBoxPanel::OnClickOpenLink() {
    if (!currentMail || currentMail->type != MailContentType::OpenLink) return;
    if (ToLower(currentMail->link).starts_with("http")) Desktop::OpenPage(currentMail->link);
    VyrMailBox::UseMail(currentMail->id);
}

void MailBoxPanel::OnClickSubmit() {
    if (!currentMail || currentMail->type != MailContentType::Input || currentMail->used) return;
    const auto accepted = [self = Handle(this), mail = currentMail, answer = inputField->GetText()] {
        mail->used = true;
        Preferences::SetText(AnswerKey(*mail), answer);
        if (self) self->Refresh();
        if (mail->reward.empty()) return self ? self->Tell(GameUtils::GetTranslateText("mail_input_noreward")) : void();
        const RewardBatch gift = MailClaimNotes::Claim(*mail, {.items = RewardOf(*mail).items, .source = "mail_input"});
        if (gift && self) PopupGift::InitPending(gift, PopupGift::ordinaryBox);
    };
    const auto refused = [self = Handle(this), mail = currentMail](std::int64_t, const std::string& why) {
        if (self && !mail->used) self->Tell(why.empty() ? GameUtils::GetTranslateText("mail_input_timeout") : EscapeColorTags(why));
    };
    const auto submit = [=, self = Handle(this), id = currentMail->id, answer = inputField->GetText()](bool isSaved) {
        if (isSaved) VyrMailBox::SubmitInput(id, answer, accepted, refused);
        else if (self) self->Tell(GameUtils::GetTranslateText("save_failed"));
    };
    MailClaimNotes::Note({currentMail->id}, submit);
}

void MailBoxPanel::Tell(const std::string& words) {
    textMailInput->SetText(words);
    popupMailInput->Ask();
}

void MailBoxPanel::OnClickConfirmDelete() {
    popupConfirmDelete->Dismiss();
    if (currentMail) Delete([id = currentMail->id](const MailBoxItem& mail) { return mail.id == id; });
}

void MailBoxPanel::OnClickConfirmDeleteAll() {
    popupConfirmDeleteAll->Dismiss();
    Delete([](const MailBoxItem& mail) { return mail.read && mail.used && !MailClaimNotes::HasSecondHalf(mail); });
}

void MailBoxPanel::Delete(const std::function<bool(const MailBoxItem&)>& isMeant) {
    std::vector<std::string> ids;
    for (const auto& row : Listed()) {
        row->TurnOffHighlight();
        if (!isMeant(*row->Data())) continue;
        ids.push_back(row->Data()->id);
        row->Object().SetActive(false);
    }
    VyrMailBox::DeleteMails(ids);
    currentMail = nullptr;
    Refresh();
}

void MailBoxPanel::OnTweenComplete() {
    Popup::OnTweenComplete();
    if (const auto closed = std::exchange(onClose, nullptr)) closed();
}
