#include "debug/playthrough/Playthrough.h"

#include "debug/bot/AutoPlayController.h"
#include "debug/bot/AutoPlayUtils.h"
#include "debug/playthrough/Newcomer.h"
#include "debug/playthrough/Story.h"
#include "debug/playthrough/StoryGuidance.h"
#include "game/catalog/island/ConfigWrapperMap.h"
#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/core/QenMessageType.h"
#include "game/events/boards/DiceBoardUI.h"
#include "game/guide/tutorials/TutorialHelper.h"
#include "game/island/MapManager.h"
#include "game/objects/moving/MoveObjectUI.h"
#include "game/quests/main/QuestPanel.h"
#include "game/save/DataController.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/RunningTutorial.h"
#include "game/shell/popups/Popup.h"
#include "game/shell/popups/UIHolder.h"
#include "game/shell/scenes/SceneController.h"
#include "game/shell/start/CutSceneController.h"
#include "game/story/DialogController.h"
#include "game/story/TutorialController.h"
#include "minigames/kit/MinigameBoard.h"
#include "minigames/kit/StartAndEndUI.h"
#include "runtime/app/Application.h"
#include "runtime/app/ObjectQueries.h"
#include "runtime/drawing/Renderer.h"
#include "runtime/ui/Pointer.h"

#include <iostream>

namespace {
constexpr double secondsToLook = 0.25, secondsToRead = 3;
constexpr double longestPlayForOneStep = 3 * 60 * 60;  // seconds, for a level or a quest of the story
constexpr int mostDaysForOneStep = 4;

std::string Padded(std::string text, std::size_t width) {
    text.resize(std::max(text.size(), width), ' ');
    return text;
}
}

void Playthrough::Start(Plan newPlan) {
    plan = std::move(newPlan);
    MessageManager::AddSubscriber(QenMessageType::OnCompleteQuest, this);
    *AutoPlayController::active = true;
    StartRoutine(Monitor());
    StartRoutine(Lead());
}

void Playthrough::HandleMessage(const Message& message) {
    std::cout << Padded(message.Get<std::string>(0), 20) << " island " << Padded(std::to_string(Chores::Island()), 4) << "level "
              << Padded(std::to_string(DataWrapperInfo::Level()), 3) << "energy " << Padded(std::to_string(allowance.EnergySpent()), 7)
              << "gems " << allowance.GemsSpent() << std::endl;
}

// --- Running all the time ---

Routine Playthrough::Monitor() {
    for (; !isOver; co_await Seconds(secondsToLook)) {
        if (withAll.HasRunOut()) co_return GiveUp("nothing has changed for too long");
        if (const auto intro = MapManager::HasInstance() ? nullptr : Scenes::FindFirst<CutSceneController>(); intro && !intro->IsValid())
            intro->SkipCutScene();
        if (const auto minigame = MinigameBoard::Current()) {
            TapPopupsAway();
            minigame->OnClickClose();
        }
        if (const auto board = DiceBoardUI::Current(); board && !RunningTutorial::Any()) board->OnClickHome();
        if (!Chores::IsIslandLoaded()) continue;
        if (!plan.until.empty() && !ConfigWrapperQuest::GetQuestData(plan.until)) {
            std::cerr << "there is no quest " << plan.until << std::endl;
            co_return End(2);
        }

        NoteProgress();
        if (Clock::GameSeconds() - reachedAt > longestPlayForOneStep) co_return GiveUp("no story progress in hours of play");
        if (HasArrived()) co_return End(0);
        if (IsLost()) co_return GiveUp(whyLost);
        allowance.TopUp();
        KeepBotGoing();
        if (RunningTutorial::Any()) co_await DragForTutorial();
        else if (AutoPlayController::HasCompletedFirstLessons()) TapPopupsAway();
    }
}

// Closes popups only after some seconds, so that whoever opened them can use them.
void Playthrough::TapPopupsAway() {
    const auto before = std::exchange(shownSince, {});
    for (const Handle<Popup>& popup : UIHolder::Instance()->Object().GetAllInChildren<Popup>()) {
        if (!popup->IsOpen() || AutoPlayUtils::IsClosedByBot(*popup)) continue;
        const auto known = std::ranges::find(before, popup, &decltype(before)::value_type::first);
        const double since = known == before.end() ? Clock::GameSeconds() : known->second;

        if (Clock::GameSeconds() - since < secondsToRead) shownSince.emplace_back(popup, since);
        else if (const auto bar = popup->Get<MoveObjectUI>()) bar->No();
        else if (const auto event = popup->Get<StartAndEndUI>()) event->OnClickFinishEvent();
        else popup->OnClickClose();
    }
}

// Drags as the hand of the tutorial step shows.
Routine Playthrough::DragForTutorial() {
    constexpr int frames = 20;
    const auto step = TutorialController::Instance()->Tutorials().GetInChildren<TutorialHelper>();
    if (!step || step->Hands().empty()) co_return;
    const std::vector<Handle<SceneObject>>& places = step->Hands().front().positionHolders;
    const Vector2 from = ScreenPointOf(*places.at(0)), to = ScreenPointOf(*places.at(1));

    Pointer::Move(from);
    Pointer::Press();
    for (int frame = 1; frame <= frames; ++frame) {
        co_await NextFrame();
        Pointer::Move(from + (to - from) * (float(frame) / frames));
    }
    co_await NextFrame();
    Pointer::Release();
}

// Makes the bot skip a quest without progress; it would try forever.
void Playthrough::KeepBotGoing() {
    AutoPlayController& bot = *AutoPlayController::Instance();
    if (!*AutoPlayController::active || bot.IsOutOfWork() || AutoPlayController::IsBeingTaught()) withBot.Renew();
    if (!withBot.HasRunOut()) return;
    bot.SkipQuest();
    withBot.Renew();
}

void Playthrough::NoteProgress() {
    if (std::exchange(reached, AutoPlayController::PlayerProgress()) == AutoPlayController::PlayerProgress()) return;
    reachedAt = Clock::GameSeconds();
    isStoryOver = Story::QuestsLeft().empty();
    daysWaited = 0;
    triedIslands.clear();
}

// The quest list changes row by row, so the problem must last for a while.
bool Playthrough::IsLost() {
    constexpr double secondsToFindOut = 30;
    const bool isTaught =
        RunningTutorial::Any() || DialogController::IsAnybodySpeaking() || !AutoPlayController::HasCompletedFirstLessons();
    std::string why = isTaught || !QuestPanel::HasInstance() ? "" : StoryGuidance::WhyLost();
    if (std::exchange(whyLost, why) != why || why.empty()) lostSince = Clock::GameSeconds();
    return Clock::GameSeconds() - lostSince > secondsToFindOut;
}

// Not during a tutorial: only the state from before it would be saved.
bool Playthrough::HasArrived() const {
    if (RunningTutorial::Any()) return false;
    return plan.until.empty() ? isStoryOver : DataWrapperQuest::IsQuestCompleted(plan.until);
}

bool Playthrough::Stop() {
    if (std::exchange(isOver, true)) return false;
    *AutoPlayController::active = false;
    if (!DataController::IsLoaded()) return true;
    if (!RunningTutorial::Any()) DataController::ClearBackUp();
    DataController::SaveData(true);
    allowance.TakeBack();
    return true;
}

void Playthrough::End(int exitCode) {
    if (Stop()) Application::Quit(exitCode);
}

void Playthrough::GiveUp(const std::string& why) {
    std::cout << "STUCK in " << SceneController::Instance().ActiveSceneName() << ": " << why << "\n";
    if (Chores::IsIslandLoaded()) {
        std::cout << "  level " << DataWrapperInfo::Level() << ", the bot is in " << AutoPlayController::Instance()->Current()->name
                  << "\n";
        for (const auto& quest : Story::QuestsLeft())
            if (std::ranges::all_of(quest->previous, DataWrapperQuest::IsQuestCompleted))
                std::cout << "  next on island " << quest->mapId << ": " << quest->id << " (from level " << quest->unlockLevel
                          << ") asks for " << quest->requirement.count << " " << quest->requirement.id << "\n";
    }
    if (TryOrLog("Playthrough", [&] { Renderer::SavePicture(plan.picture); })) std::cout << "  see " << plan.picture.string() << std::endl;
    End(1);
}

// --- When the bot has nothing to do ---

Routine Playthrough::Lead() {
    co_await Until(Chores::IsIslandLoaded);
    for (Newcomer newcomer; !AutoPlayController::HasCompletedFirstLessons(); co_await Seconds(2 * secondsToLook))
        if (!RunningTutorial::Any() && !DialogController::IsAnybodySpeaking()) newcomer.DoTheNextThing();

    for (; !isOver; co_await Seconds(AutoPlayController::DelayPerClick())) {
        if (!Chores::IsIslandLoaded() || AutoPlayController::IsBeingTaught()) continue;
        const bool isIdle = AutoPlayController::Instance()->IsOutOfWork();
        if (isIdle && !triedIslands.contains(Chores::Island())) co_await DoChores();
        else if (isIdle || Story::IsOnlyErrandLeft()) co_await MoveOn(isIdle);
    }
}

Routine Playthrough::MoveOn(bool isIdle) {
    if (const auto island = NextIsland()) co_return co_await Chores::Sail(*island);

    // The story cannot continue on any island today. Used-up resources are back tomorrow; a missing level is earned at home, with errands.
    const bool hasFailed = std::ranges::any_of(triedIslands, Story::GoesOnAt);
    if (Story::WaitsForALevel() && (!hasFailed || daysWaited > 0)) {
        if (!DataWrapperInfo::IsAtHome()) co_return co_await Chores::Sail(Constants::HOME_ISLAND);
        if (!isIdle) co_return;
    }
    if (++daysWaited > mostDaysForOneStep) co_return GiveUp("no quest can be completed, today or on the following days");
    triedIslands.clear();
    co_await Chores::ComeBackTomorrow();
}

// Tries each quest of this island as long as there is progress. Returns when one is completed, so that the bot can continue first.
Routine Playthrough::DoChores() {
    const int before = AutoPlayController::PlayerProgress();
    for (const auto& quest : DataWrapperQuest::GetAllActiveQuests()) {
        const QuestData data = *ConfigWrapperQuest::GetQuestData(quest->id);
        for (const ProgressTimeout trying(Chores::timeout); !trying.HasRunOut();) {
            co_await Chores::WorkOn(data);
            co_await Chores::WaitForBot();
            if (AutoPlayController::PlayerProgress() != before || !DataWrapperQuest::GetQuestState(data.id)) co_return;
        }
    }
    triedIslands.insert(Chores::Island());
}

std::optional<int> Playthrough::NextIsland() const {
    for (const auto& island : ConfigWrapperMap::GetAllMapDatas())
        if (island->mapId != Chores::Island() && !triedIslands.contains(island->mapId) && Story::GoesOnAt(island->mapId))
            return island->mapId;
    return {};
}
