/*
 * Lists today's quests and gives the box reward when enough of them are claimed. ResetElements
 * assigns the quests to rows and must run before InitPanel, which draws the rows and checks the
 * box. Show runs both, as does a change of the set while the panel is open; a claim needs only
 * InitPanel. A claim is also remembered until the popup's next tween completes, which then may ask
 * for the notification permission.
 */
#include "game/quests/daily/DailyQuestPanel.h"

#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/core/MessageManager.h"
#include "game/quests/daily/DailyQuestController.h"
#include "game/reminders/permission/PushNotificationPermissionRequestController.h"
#include "game/rewards/PopupGift.h"
#include "game/save/DataController.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/sounds/AudioManager.h"

REGISTER(DailyQuestPanel)

void DailyQuestPanel::Initialize() {
    DailyQuestController::Get().onSetChanged.Add(this, &DailyQuestPanel::OnSetChanged);
    MessageManager::AddSubscriber(QenMessageType::OnCompleteDailyQuest, this);
}

void DailyQuestPanel::Show() {
    hasBeenShown = true;
    Open();
    ResetElements();
    InitPanel();
    popupGiftInfo->Object().SetActive(false);
    textCountDown->CountDownToMidnight();
    DelayInvoke([this] { list->SetNormalizedPosition({0, 1}); });
}

void DailyQuestPanel::HandleMessage(const Message&) {
    // Stays false for a claim that arrives while the panel is closed, so no permission request
    // follows it.
    hasClaimed = IsActive();
    InitPanel();
}

void DailyQuestPanel::OnTweenComplete() {
    Popup::OnTweenComplete();
    if (std::exchange(hasClaimed, false)) PushNotificationPermissionRequestController::Instance()->TryShowFromDailyQuest();
}

void DailyQuestPanel::OnSetChanged() {
    // A closed panel can skip this, since Show rebuilds the rows anyway.
    if (!IsActive()) return;
    ResetElements();
    InitPanel();
}

void DailyQuestPanel::ResetElements() {
    const RecordList<DailyQuestElementState>& quests = DataWrapperQuest::GetActiveDailyQuests();
    // Rows are added but never destroyed, and the first one is the template, so the list must
    // begin with at least one.
    while (elements.size() < quests.size())
        elements.push_back(Instantiate(elements.front()->Object(), list->Content().Peek())->Get<DailyQuestElement>());
    for (std::size_t i = 0; i < elements.size(); ++i) {
        elements[i]->Object().SetActive(i < quests.size());
        // Claimed and claimable rows have been moved by Init. Moving each row to the end in turn
        // restores the order of the set.
        elements[i]->Object().MoveToLast();
        if (i < quests.size()) elements[i]->InitData(quests[i]->id);
    }
}

void DailyQuestPanel::InitPanel() {
    constexpr int needed = DailyQuestController::questsADay;
    for (const auto& row : elements)
        if (row->IsActive()) row->Init();
    DailyQuestState& state = DataWrapperQuest::GetDailyQuestState();
    const int claimed = int(std::ranges::count_if(state.activeQuests, [](const auto& quest) { return quest->hasReceiveReward; }));
    // The exchange runs only once enough quests are claimed, and returns the old flag. The first
    // such call gives the gift, and later ones find the flag set, however often the panel is
    // redrawn.
    if (claimed >= needed && !std::exchange(state.hasReceiveReward, true)) {
        PopupGift::Init({ConfigWrapperQuest::GetDailyQuestRewards(), "daily_quest"});
        AudioManager::PlaySfx(rewardClip);
    }
    // A set can hold more quests than the box needs: 7 claimed ones still show as 5 of 5.
    progressBar->MoveTo(std::min(claimed, needed), needed);
    HandleBoxReward(claimed >= needed);
}

void DailyQuestPanel::HandleBoxReward(bool isOpen) {
    boxOpened->SetActive(isOpen);
    boxClose->SetActive(!isOpen);
}

void DailyQuestPanel::OnClickReward() { popupGiftInfo->ShowAt(*boxClose, ConfigWrapperQuest::GetDailyQuestRewards()); }

void DailyQuestPanel::Test() {
    DailyQuestController::Get().CreateFullSet();
    DataController::SaveData(true);
}
