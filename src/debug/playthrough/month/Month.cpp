#include "debug/playthrough/month/Month.h"

#include "debug/playthrough/Chores.h"
#include "game/ads/AdsController.h"
#include "game/core/Constants.h"
#include "game/events/album/CardRewardUI.h"
#include "game/events/boards/DiceBoardUI.h"
#include "game/quests/main/QuestPanel.h"
#include "game/rewards/RewardTurns.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/kit/HudIcon.h"
#include "game/shell/popups/Popup.h"
#include "game/shell/popups/QueueShowManager.h"
#include "game/shell/popups/UIHolder.h"
#include "game/story/DialogController.h"
#include "minigames/kit/StartAndEndUI.h"
#include "runtime/app/Application.h"
#include "runtime/app/Sight.h"
#include "runtime/base/Files.h"
#include "runtime/base/Log.h"
#include "runtime/base/Paths.h"
#include "runtime/drawing/Renderer.h"
#include "runtime/ui/Button.h"
#include "runtime/ui/Pointer.h"

#include <iostream>
#include <sstream>

namespace {
constexpr int days = 41, visitsADay = 3;
constexpr double hoursBetween[] = {5, 6, 13};
constexpr double patience = 400, secondsToRead = 2;
constexpr double secondsToArrive = 6;  // until all that greets the player has come

std::vector<MonthlyGuest>& Guests() {
    static std::vector<MonthlyGuest> guests;
    return guests;
}

std::set<std::string> greetings;

std::istringstream GameLog() { return std::istringstream(Files::Read(Files::DataFolder() / "game.log").value_or("")); }

std::string LastTurnInQueue() {
    std::istringstream log = GameLog();
    std::string last;
    for (std::string line; std::getline(log, line);)
        if (line.starts_with("run: ")) last = line;
    return last;
}

int ErrorsInLog() {
    std::istringstream log = GameLog();
    int errors = 0;
    for (std::string line; std::getline(log, line);)
        if (line.starts_with("error:") && ++errors <= 10) std::cout << line << "\n";
    return errors;
}
}

MonthlyGuest::MonthlyGuest(std::string name, std::function<Routine()> visit, std::function<std::string()> missing)
    : name(std::move(name)), visit(std::move(visit)), missing(std::move(missing)) {
    Guests().push_back(*this);
}

void Month::Start() {
    PlayerPrefController::SkipTutorial = true;
    StartRoutine(Live());
    StartRoutine(SitThroughAds());
}

// They come by themselves at any time, and the gift for them is told of afterwards.
Routine Month::SitThroughAds() {
    while (true) {
        co_await RealSeconds(1);
        for (const char* const name : {"PictureAd/Close", "TestAd/Close", "Gift/Panel/Ok"})
            if (const auto button = FindByName(name); button && CanBeTapped(*button)) button->Get<Button>()->OnPointerClick();
    }
}

bool Month::IsAdBreak() { return AdsController::IsAdRunning() || IsShown("AdBreak/Now") || IsShown("AdBreak/Gift"); }

Routine Month::Live() {
    for (int visit = 0; visit < days * visitsADay; ++visit) {
        co_await Until(Chores::IsAshore);
        greetings.clear();
        co_await PutAway(secondsToArrive);
        std::cout << "day " << visit / visitsADay + 1 << "." << visit % visitsADay + 1 << " level " << DataWrapperInfo::Level() << ":";
        for (const std::string& greeting : greetings) std::cout << " " << greeting;
        std::cout << std::endl;

        co_await BringStoryOn(visit);
        for (const MonthlyGuest& guest : Guests()) {
            co_await PutAway();
            co_await guest.visit();
        }
        co_await PutAway();
        if (!IsQuiet()) {
            greetings.clear();
            Greet();
            std::cout << "STUCK: the island does not come free. Last turn: " << LastTurnInQueue() << ", on the screen:";
            for (const std::string& shown : greetings) std::cout << " " << shown;
            std::cout << (UIHolder::Instance()->IsUIActive() ? "" : ", the interface is hidden") << std::endl;
            SavePicture();
            co_return Application::Quit(1);
        }
        StayAway(hoursBetween[visit % visitsADay] * 3600);
        co_await RealSeconds(1);
    }
    Application::Quit(TellWhatIsMissing() + ErrorsInLog() > 0 ? 1 : 0);
}

void Month::SavePicture() {
    const std::filesystem::path picture = Paths::MadeContent().parent_path() / "stuck.png";
    try {
        Renderer::SavePicture(picture);
        std::cout << "see " << picture.string() << std::endl;
    } catch (const std::exception&) {
        LogException("Month");
    }
}

// As far as a regular player comes: half an hour's worth of quests on the first morning, then a few at each visit, with the
// experience and the energy of all other work.
Routine Month::BringStoryOn(int visit) {
    constexpr std::string_view sideQuests = "qs_";  // one a visit
    constexpr int questsAtFirst = 24, questsAVisit = 5, energyAVisit = 420, expAVisit = 900;
    DataWrapperInfo::AddExp(expAVisit);
    for (int quests = visit == 0 ? questsAtFirst : questsAVisit; quests > 0; --quests) {
        const auto row = QuestPanel::Instance()->FirstElement();
        if (!row) break;
        QuestPanel::Instance()->ForceCompleteQuest(row->Id());
        co_await PutAway();
    }
    for (const auto& quest : std::vector(DataWrapperQuest::GetAllActiveQuests()))
        if (quest->id.starts_with(sideQuests)) {
            QuestPanel::Instance()->ForceCompleteQuest(quest->id);
            co_await PutAway();
            break;
        }
    DataWrapperItem::AddItem(Constants::ID::ENERGY_ID, energyAVisit);
    DataWrapperItem::RemoveItem(Constants::ID::ENERGY_ID, energyAVisit);
}

bool Month::IsQuiet() {
    const auto button = FindByName("Buttons/Storage");
    return button && CanBeTapped(*button) && Chores::IsAshore() && QueueShowManager::HasInstance() && RewardTurns::IsIdle() &&
           !DialogController::IsAnybodySpeaking() && UIHolder::Instance()->IsUIActive() && UIHolder::Instance()->GetPopupActive() == 0 &&
           !QueueShowManager::Instance()->Exists([](const QueueCommand&) { return true; });
}

void Month::Greet() {
    if (DialogController::IsAnybodySpeaking()) greetings.insert(DialogController::Instance()->CurrentDialogId());
    for (const auto& popup : UIHolder::Instance()->Object().GetAllInChildren<Popup>())
        if (popup->IsOpen()) greetings.emplace(popup->Type().name);
}

Routine Month::PutAway(double quietSeconds) {
    double quietSince = Clock::GameSeconds();
    const double end = quietSince + patience;
    while (Clock::GameSeconds() < end && Clock::GameSeconds() - quietSince < quietSeconds) {
        co_await NextFrame();
        if (IsQuiet()) continue;
        quietSince = Clock::GameSeconds();
        if (!Chores::IsAshore() || !UIHolder::Instance()) continue;
        Greet();
        co_await Seconds(secondsToRead);
        if (!UIHolder::Instance()) continue;
        if (DialogController::IsAnybodySpeaking()) DialogController::Instance()->CompleteDialog();
        else UIHolder::Instance()->CloseAllPopups();
        co_await Seconds(1);
        CloseByHand();
        quietSince = Clock::GameSeconds();
    }
}

// As the player does by the close button: some go on to their next page.
void Month::CloseByHand() {
    if (!UIHolder::Instance()) return;
    if (IsShown("CardRewardUI/Skip")) CardRewardUI::Instance()->OnClickSkip();
    else if (IsShown("CardRewardUI/Open")) CardRewardUI::Instance()->OnClickOpen();
    if (StartAndEndUI::IsShowing()) StartAndEndUI::Instance()->OnClickFinishEvent();
    if (DiceBoardUI::Current()) DiceBoardUI::Current()->OnClickHome();
    for (const auto& popup : UIHolder::Instance()->Object().GetAllInChildren<Popup>())
        if (popup && popup->IsOpen()) popup->OnClickClose();
}

Routine Month::Tap(std::string name) {
    constexpr double secondsToWait = 5;
    if (const auto icon = IsShown(name) ? FindByName(name)->Get<HudIcon>() : Handle<HudIcon>()) icon->BringIntoView();
    TapWatch watch;
    for (double end = Clock::GameSeconds() + secondsToWait; !watch.IsReady(name);) {
        if (IsAdBreak()) end = Clock::GameSeconds() + secondsToWait;
        if (Clock::GameSeconds() >= end) co_return LogInfo("[Month] cannot tap " + name);
        co_await NextFrame();
    }
    Pointer::Move(PlaceToTap(name));
    Pointer::Press();
    co_await NextFrame();
    Pointer::Release();
    co_await Seconds(1);
}

Routine Month::Drag(Vector2 from, Vector2 to) {
    constexpr int frames = 5;
    Pointer::Move(from);
    Pointer::Press();
    for (int i = 1; i <= frames; ++i) {
        co_await NextFrame();
        Pointer::Move(from + (to - from) * (float(i) / frames));
    }
    co_await NextFrame();
    Pointer::Release();
    co_await Seconds(1);
}

int Month::TellWhatIsMissing() const {
    int missing = 0;
    for (const MonthlyGuest& guest : Guests()) {
        const std::string lack = guest.missing();
        std::cout << guest.name << ": " << (lack.empty() ? "all seen" : lack) << "\n";
        missing += !lack.empty();
    }
    return missing;
}
