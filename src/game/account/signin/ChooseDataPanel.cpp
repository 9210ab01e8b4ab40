/*
 * Shows the device's save next to the cloud's and carries out the player's choice. Wait may come
 * first; Show then fills in both sides and clears the selection, Select enables the save button,
 * and OnClickSave hands the decision to the service. The loaded save and its session are kept
 * together from Show until then.
 */
#include "game/account/signin/ChooseDataPanel.h"

#include "game/account/signin/AccountTransactionController.h"
#include "game/core/Constants.h"
#include "game/online/FirebaseServiceController.h"
#include "game/online/cloud/ForeignSave.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"

REGISTER(ChooseDataPanel)

void ChooseDataPanel::Wait() {
    LogInfo("Wemb: Wait to get data from database");
    panelWait->SetActive(true);
    popup->SetActive(false);
    Open();
}

void ChooseDataPanel::CloseWaitPanel() {
    panelWait->SetActive(false);
    // Switches off the whole popup, not just the waiting part; Show opens it again.
    Object().SetActive(false);
}

void ChooseDataPanel::Show(std::shared_ptr<GameData> loaded) {
    cloudGameData = std::move(loaded);
    session = CloudSession::Current();
    // A save without a gem entry is shown with 0 gems.
    const auto gems = FindById(cloudGameData->inventory, Constants::ID::GEM_ID);
    textLevelLocal->SetKey("choose_level", {std::to_string(DataWrapperInfo::Level())});
    textGemLocal->SetText(std::to_string(DataWrapperItem::Gem()));
    textLevelCloud->SetKey("choose_level", {std::to_string(cloudGameData->level)});
    textGemCloud->SetText(std::to_string(gems ? gems->count : 0));
    cloudFacts->SetActive(IsCloudWhole());
    cloudIncomplete->SetActive(!IsCloudWhole());
    // Drops a selection left from an earlier showing, so the save button stays disabled until the
    // player picks a side.
    Select(Side::None);
    panelWait->SetActive(false);
    popup->SetActive(true);
    Open();
}

bool ChooseDataPanel::IsCloudWhole() const { return ForeignSave::MissingMaps(*cloudGameData).empty(); }

void ChooseDataPanel::Select(Side side) {
    selected = side;
    highlightLocal->SetActive(side == Side::Device);
    highlightCloud->SetActive(side == Side::Cloud);
    textHint->SetKey(side == Side::None ? "choose_hint" : side == Side::Device ? "choose_hint_device" : "choose_hint_cloud");
    btnSave->SetInteractable(side != Side::None);
}

void ChooseDataPanel::OnClickCloud() {
    // Taps on an incomplete cloud save are ignored, and the earlier selection stays.
    if (IsCloudWhole()) Select(Side::Cloud);
}

void ChooseDataPanel::OnClickRetry() {
    RunTweenClosePopup();
    AccountTransactionController::Instance()->OpenTransactionOverlay();
    // Repeats the check from the start, so a save loaded by it arrives through Show again.
    AccountTransactionController::CheckCloudSave("Failed to access Database. Try again later");
}

void ChooseDataPanel::OnClickSave() {
    if (selected == Side::None) return;
    RunTweenClosePopup();
    // If the session has changed since Show, the popup still closes, but neither save is replaced.
    if (!session.IsCurrent()) return;
    if (selected == Side::Cloud) FirebaseServiceController::Instance()->TakeCloudData(cloudGameData);
    else FirebaseServiceController::Instance()->KeepDeviceData();
}
