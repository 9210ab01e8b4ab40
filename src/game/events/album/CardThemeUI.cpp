#include "game/events/album/CardThemeUI.h"

#include "game/core/Utils.h"
#include "game/events/album/CardCollectionController.h"
#include "game/events/album/CardConfigController.h"
#include "game/events/album/CardEventStartEndUI.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/TimeManager.h"
#include "game/shell/RunningTutorial.h"

REGISTER(CardThemeUI)

namespace {
constexpr IntPreference storeOpenedAt{"ads_starstore", 0};
}

void CardThemeUI::Show() {
    Open();
    mainPanel->SetActive(true);
    cardCollectionUI->Object().SetActive(false);
    cardExchangeUI->Object().SetActive(false);
    finalRewardBox->Object().SetActive(false);
    countdown->CountDownTo(TimeManager::UnixTimeNow() + CardAlbumRun::GetTimeRemain());
    ShowProgress();
    CheckExchangeNoti();
    if (RunningTutorial::Name() == "tut_albums_easter") OnClickBoxReward();
}

void CardThemeUI::ShowProgress() {
    const int owned = CardCollection::GetUniqueCardCount(), total = CardConfigController::Instance().GetMaxUniqueCardCount();
    progress->Show(float(owned) / float(std::max(total, 1)), std::to_string(owned) + "/" + std::to_string(total));
    for (std::size_t i = 0; i < themeElements.size(); ++i) themeElements[i]->InitTheme(int(i) + 1);
}

void CardThemeUI::ShowCollection(int theme) {
    mainPanel->SetActive(false);
    cardCollectionUI->Show(theme);
}

void CardThemeUI::ClickCloseCollectionUI() {
    cardCollectionUI->Object().SetActive(false);
    mainPanel->SetActive(true);
    for (const auto& theme : themeElements) theme->CheckNotiActive();
}

// Shows the badge if the player has enough stars for a card pack, or has not opened the star store today.
void CardThemeUI::CheckExchangeNoti() {
    const bool isNewDay = Utils::GetNextDayUnixTime(storeOpenedAt) != Utils::GetNextDayUnixTime(TimeManager::UnixTimeNow());
    btnExchangeNoti->SetActive(CardExchangeUI::IsNotiActive() || isNewDay);
}

void CardThemeUI::OnClickExChange() {
    mainPanel->SetActive(false);
    cardExchangeUI->Setup();
    storeOpenedAt = TimeManager::UnixTimeNow();
}

void CardThemeUI::OnCloseExchange() {
    cardExchangeUI->Object().SetActive(false);
    mainPanel->SetActive(true);
    ShowProgress();
    CheckExchangeNoti();
}

void CardThemeUI::OnClickBoxReward() { finalRewardBox->Init(CardConfigController::Instance().GetFinalReward()); }

void CardThemeUI::OnClickHelp() { CardEventStartEndUI::Instance()->Show(true); }

void CardThemeUI::OnTweenComplete() {
    Popup::OnTweenComplete();
    const auto album = CardCollectionController::Instance();
    if (!album) return;
    album->CheckNotiActive();
    album->CheckUnPack();
}
