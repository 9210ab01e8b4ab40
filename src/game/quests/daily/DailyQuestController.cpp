/*
 * Builds the kinds of daily quests, gives the player a set for each day and keeps the kinds of
 * unclaimed quests loaded. The start, a new day, replaced save data and the completion of the
 * unlocking quest all lead to Refresh. It keeps the saved set or has ResetDailyQuest make another,
 * then InitQuests brings the kinds in line and tells the listeners. The set itself lives in
 * DataWrapperQuest; only the catalogue and the kinds are held here.
 */
#include "game/quests/daily/DailyQuestController.h"

#include "game/core/MessageManager.h"
#include "game/core/RemoteSettings.h"
#include "game/core/TextAssetHolder.h"
#include "game/quests/daily/DailyQuestKinds.h"
#include "game/save/DataController.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/TimeManager.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "runtime/base/Random.h"

namespace {
const ManagerRegistration<DailyQuestController> dailyQuestRegistration("DailyQuestController");
constexpr FlagPreference hasHadFirstSet{"daily_quest_init", false};
}

void DailyQuestController::Initialize() {
    // Without a remote configuration both members keep the values they already have.
    if (auto catalogue = RemoteSettings::GetConfig<DailyQuestWrapper>("ConfigDailyQuests")) {
        unlockQuest = std::move(catalogue->unlockQuest);
        startQuests = std::move(catalogue->startQuests);
    }
    // The remote configuration may not contain all of them.
    for (const auto& data : JsonHelper::ArrayFromJson<DailyQuestKindData>(TextAssetHolder::GetTextAssetContent("DailyQuestKinds")))
        if (GetDailyQuestData(data.id)) dailyQuestKinds.push_back(MakeDailyQuestKind(data));
    // Comes after the kinds are built, because Refresh discards a set whose quests have no kind.
    StartRoutine(Start());
}

Routine DailyQuestController::Start() {
    MessageManager::AddSubscriber(QenMessageType::OnReplaceData, this);
    MessageManager::AddSubscriber(QenMessageType::OnCompleteQuest, this);
    // The Refresh below compares the saved time of the set with today, so it needs both the clock
    // and the save.
    co_await Until([] { return TimeManager::HasInit() && DataController::IsLoaded(); });
    TimeManager::SubscribeNewDayEvent(this, [this] { Refresh(); });
    Refresh();
}

void DailyQuestController::HandleMessage(const Message& message) {
    // The type is tested first, so the quest id is read only from OnCompleteQuest. Completing any
    // other quest changes nothing here.
    if (message.type == QenMessageType::OnReplaceData || message.Get<std::string>(0) == unlockQuest) Refresh();
}

bool DailyQuestController::IsUnlocked() const { return DataWrapperQuest::IsQuestCompleted(unlockQuest); }

// Can be called repeatedly: every day gets only one set.
void DailyQuestController::Refresh() {
    DailyQuestState& state = DataWrapperQuest::GetDailyQuestState();
    // One quest without a kind discards the whole set, as CanClaim relies on finding a kind for
    // each active quest. Once unlocked, the empty set is replaced below.
    if (!std::ranges::all_of(state.activeQuests, [this](const auto& quest) { return bool(GetDailyQuestKind(quest->id)); }))
        state.activeQuests.clear();
    // While locked, the flag is cleared, so the first set after unlocking consists of the start
    // quests again.
    if (!IsUnlocked()) hasHadFirstSet = false;
    else if (state.activeQuests.empty() || !TimeManager::IsToday(state.timeStampInit)) ResetDailyQuest();
    InitQuests();
}

void DailyQuestController::ResetDailyQuest() {
    ClearSet();
    DailyQuestKindAds::BeginNewDay();
    DailyQuestKind::RememberPlayerAtDayStart();
    // Only the first set after unlocking uses the start quests; every later one is random.
    if (hasHadFirstSet) return CreateRandomSet();
    hasHadFirstSet = true;
    // Ids without a kind are skipped, or the next Refresh would throw the set away.
    for (const std::string& id : startQuests)
        if (GetDailyQuestKind(id)) AddQuest(id);
}

// Adds every kind, even those whose IsUnlock is false. It does not pass through Refresh, so it has
// to call InitQuests itself.
void DailyQuestController::CreateFullSet() {
    ClearSet();
    for (const auto& kind : dailyQuestKinds) AddQuest(kind->Data().id);
    InitQuests();
}

// Replaces the whole state, which drops the old quests with their progress. The new time is what
// lets Refresh keep the coming set for the rest of the day.
void DailyQuestController::ClearSet() { DataWrapperQuest::GetDailyQuestState() = {.timeStampInit = TimeManager::UnixTimeNow()}; }

void DailyQuestController::AddQuest(const std::string& id) {
    DataWrapperQuest::GetActiveDailyQuests().push_back(std::make_shared<DailyQuestElementState>(id));
}

// Picks one quest of the last group and one of each other group. The rest comes from the other groups and may contain a quest twice.
void DailyQuestController::CreateRandomSet() {
    // Group ids count from 1, so group 1 is stored at index 0. An id outside the range makes at()
    // throw.
    std::vector<std::vector<std::string>> groups(DailyQuestKindData::groups);
    for (const auto& kind : dailyQuestKinds)
        if (kind->IsUnlock()) groups.at(std::size_t(kind->Data().groupId - 1)).push_back(kind->Data().id);
    if (!groups.back().empty()) AddQuest(Random::Pick(groups.back()));
    // Removed so that the picks below cannot draw from the last group a second time.
    groups.pop_back();
    // Leaves only groups that can be picked from. If none remain, the loop below does not run and
    // the set stays short.
    std::erase_if(groups, [](const auto& group) { return group.empty(); });
    // With one quest already added, two groups left and five quests a day, this adds two and the
    // loop draws two more. The loop picks a group first and then a quest, so quests of small
    // groups come up more often. The daily number limits only the loop, not this line.
    for (const auto& group : groups) AddQuest(Random::Pick(group));
    while (!groups.empty() && DataWrapperQuest::GetActiveDailyQuests().size() < questsADay) AddQuest(Random::Pick(Random::Pick(groups)));
}

void DailyQuestController::InitQuests() {
    for (const auto& kind : dailyQuestKinds) {
        // A claimed quest stays in the set, but its kind is unloaded like one that is not in the
        // set.
        const auto quest = GetDailyQuestProgress(kind->Data().id);
        if (quest && !quest->hasReceiveReward) kind->Load();
        else kind->Unload();
    }
    // Called after the last kind is updated, so that listeners see the finished state.
    onSetChanged();
}

Handle<DailyQuestKind> DailyQuestController::GetDailyQuestKind(std::string_view id) const {
    const auto found = std::ranges::find_if(dailyQuestKinds, [&](const auto& kind) { return kind->Data().id == id; });
    return found == dailyQuestKinds.end() ? nullptr : found->get();
}

Record<DailyQuestElementState> DailyQuestController::GetDailyQuestProgress(std::string_view id) {
    return FindById(DataWrapperQuest::GetActiveDailyQuests(), id);
}

bool DailyQuestController::CanClaim(std::string_view id) const {
    const auto quest = GetDailyQuestProgress(id);
    // An id outside the set and a claimed quest both give false before the kind is looked up.
    // Progress may exceed the requirement.
    return quest && !quest->hasReceiveReward && quest->progress >= GetDailyQuestKind(id)->GetRequirementCount();
}
