#include "game/buildmenu/BuildingUI.h"

#include "game/buildmenu/BuildingUIGroup.h"
#include "game/buildmenu/NotiController.h"
#include "game/buildmenu/tabs/CardTab.h"
#include "game/buildmenu/tabs/TabEnergy.h"
#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/objects/moving/MoveObjectUI.h"
#include "game/online/FirebaseServiceController.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/shell/touch/TouchInputHelper.h"
#include "runtime/scene/Tweens.h"

REGISTER(BuildingUI)

void BuildingUI::Initialize() {
    uiGroups = Object().GetAllInChildren<BuildingUIGroup>(true);
    for (const auto& group : uiGroups) group->Object().SetActive(DataWrapperInfo::IsAtHome() || !group->OnlyShowInMap1());
}

void BuildingUI::Show(int tab) {
    if (!DataWrapperInfo::IsAtHome() && tab != BuildMenu::Ticket) tab = BuildMenu::Energy;
    StopRoutine(closeSoon);
    if (!IsActive()) {
        for (const auto& group : uiGroups) group->Leave();
        SlideIn();
    }
    Open();
    Tab(tab);
    MoveObjectUI::CancelMove();
    LogInfo("show tab " + std::to_string(tab));
}

void BuildingUI::SlideIn() {
    constexpr float belowScreen = -380, seconds = 0.1f;
    all->SetAnchoredPosition({0, belowScreen});
    MoveAnchoredTo(*all, Axis::Y, 0, seconds);
}

void BuildingUI::Tab(int index) {
    for (int i = 0; i < std::ssize(uiGroups); ++i) {
        if (i == index) uiGroups[i]->Choose();
        else uiGroups[i]->Leave(NotiController::HasNews(NotiController::TabBuilding(i)));
    }
    ShowPurse(index == BuildMenu::BuyDecor ? Constants::ID::COIN_ID : Constants::ID::TICKET_ADS_ID);
    MessageManager::SendMessage({QenMessageType::OnShowTab, index});
    if (index == BuildMenu::Energy) FirebaseServiceController::Instance()->LogInviteFriend("open_shop_energy");
}

void BuildingUI::ShowPurse(std::string_view currency) {
    purseId = currency;
    purseIcon->SetSprite("Icons/" + purseId + ".png");
    purse.Set(DataWrapperItem::GetItem(purseId));
}

void BuildingUI::Close() {
    if (!IsActive() || closeSoon.IsRunning()) return;
    closeSoon = DelayInvoke([this] {
        NotiController::Instance()->CheckNotiActive();
        Object().SetActive(false);
    });
}

void BuildingUI::CloseStatic() {
    if (HasInstance()) Instance()->Close();
}

void BuildingUI::EnableEnergyButton() { Instance()->uiGroups.at(BuildMenu::Energy)->Object().SetActive(true); }

void BuildingUI::ShowHandAt(std::string_view id) { Object().GetInChildren<CardTab>()->ShowHandAt(id); }

Handle<MenuCard> BuildingUI::Card(std::string_view id) const {
    for (const Handle<MenuCard>& card : Object().GetAllInChildren<MenuCard>())
        if (card->Id() == id) return card;
    return {};
}

Handle<TabEnergy> BuildingUI::EnergyTab() const { return Object().GetInChildren<TabEnergy>(true); }

void BuildingUI::OnPointerEnter() { TouchInputHelper::Instance()->SubscribeTouchBlocker(*all, "the build menu"); }

void BuildingUI::OnPointerExit() {
    if (TouchInputHelper::HasInstance() && all) TouchInputHelper::Instance()->UnsubscribeTouchBlocker(*all);
}

void BuildingUI::HandleMessage(const Message&) {
    const int owned = DataWrapperItem::GetItem(purseId);
    if (purse.Shown() < owned) purse.CountTo(owned);
    else purse.Set(owned);
}

void BuildingUI::OnEnabled() {
    Popup::OnEnabled();
    MessageManager::SubscribeWhileEnabled(QenMessageType::OnDataChange, this);
}

void BuildingUI::OnDisabled() { OnPointerExit(); }
