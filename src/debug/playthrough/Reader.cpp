#include "debug/playthrough/Reader.h"

#include "debug/playthrough/Chores.h"
#include "game/rewards/RewardPopupQueue.h"
#include "game/shell/RunningTutorial.h"
#include "game/shell/popups/Notify.h"
#include "game/shell/popups/QueueShowManager.h"
#include "game/shell/popups/UIHolder.h"
#include "game/story/DialogController.h"
#include "game/story/TutorialController.h"
#include "game/story/TutorialStep.h"
#include "minigames/kit/Lessons.h"
#include "minigames/kit/MinigameBoard.h"
#include "runtime/app/ObjectQueries.h"
#include "runtime/ui/Button.h"
#include "runtime/ui/CanvasGroup.h"
#include "runtime/ui/Pointer.h"

namespace {
// Names of the buttons that close a popup or lead to its next page, the preferred ones first.
constexpr std::string_view waysOn[] = {"Finish", "Close", "Collect", "Claim", "Ok", "Go", "Skip", "Open", "Continue", "Tap", "Later", "No"};
constexpr std::pair<const char*, const char*> waysOutOfAds[] = {
    {"PictureAd", "Close"}, {"VideoAd", "Close"}, {"TestAd", "Close"}, {"AdBreak", "Gift/Panel/Ok"}};

// The current lesson inside a minigame.
Handle<LessonStep> ShownLesson() {
    const auto lessons = Scenes::FindFirst<LessonController>();
    return lessons ? lessons->Object().GetInChildren<LessonStep>() : Handle<LessonStep>();
}

template<class Step> Handle<SceneObject> SpotOf(const Handle<Step>& step) {
    return step ? step->Object().Find("Content/Spot") : Handle<SceneObject>();
}

std::pair<std::string, Handle<SceneObject>> AdAndWayOut() {
    for (const auto& [ad, way] : waysOutOfAds) {
        const auto button = FindByName(std::string(ad) + "/" + way);
        // The gift after an ad break is hidden together with the HUD during a dialog.
        if (button && button->IsActive() && CanvasGroup::IsInteractable(*button)) return {ad, button};
    }
    return {};
}
}

// --- Reading the screen ---

bool Reader::IsIslandFree() {
    const auto button = FindByName("Buttons/Storage");
    return button && CanBeTapped(*button) && Chores::IsIslandLoaded() && QueueShowManager::HasInstance() && RewardPopupQueue::IsIdle() &&
           !DialogController::IsAnybodySpeaking() && UIHolder::Instance()->IsUIActive() && UIHolder::Instance()->GetPopupActive() == 0 &&
           !QueueShowManager::Instance()->Exists([](const QueueCommand&) { return true; });
}

Reader::Window Reader::Look() {
    if (const std::string ad = AdAndWayOut().first; !ad.empty()) return {ad};
    if (RunningTutorial::Any()) return {.name = RunningTutorial::Name(), .isExtra = true};
    if (DialogController::IsAnybodySpeaking()) return {DialogController::Instance()->CurrentDialogId()};
    if (ShownLesson()) return {.name = MinigameBoard::Current()->GetEdition().Row().lesson, .isExtra = true};
    const Handle<Popup> popup = FrontPopup();
    if (!popup || !popup->IsOpen()) return {};
    const Handle<SceneObject> title = popup->Object().Find("Panel/Title");
    return {popup->Object().name, title ? ShownTextOf(*title) : "", 0, popup->Object().name == "CardRewardUI"};
}

bool Reader::IsAdShown() { return bool(AdAndWayOut().second); }

bool Reader::IsInDialogOrTutorial() {
    return RunningTutorial::Any() || (DialogController::HasInstance() && DialogController::Instance()->Popup().IsActive());
}

Handle<SceneObject> Reader::SpotOfTutorial() {
    if (!TutorialController::HasInstance()) return {};
    return SpotOf(TutorialController::Instance()->Object().GetInChildren<TutorialStep>());
}

Handle<Popup> Reader::FrontPopup() {
    if (!UIHolder::HasInstance()) return {};
    auto popups = UIHolder::Instance()->Object().GetAllInChildren<Popup>();
    std::erase_if(popups, [](const auto& popup) { return bool(popup->template Get<Notify>()); });
    return popups.empty() ? Handle<Popup>() : popups.back();
}

// --- Tapping ---

void Reader::Watch() {
    const Window now = Look();
    if (std::exchange(shown, now.name + now.title) != now.name + now.title && !now.name.empty()) windows.push_back(now);
}

bool Reader::ReadOn() {
    Watch();
    if (shown.empty() || !GoOn()) return false;
    ++windows.back().taps;
    return true;
}

bool Reader::GoOn() {
    if (const auto way = AdAndWayOut().second) return Try(way);
    if (IsInDialogOrTutorial()) return Listen();
    if (Try(SpotOf(ShownLesson()))) return true;
    const Handle<Popup> popup = FrontPopup();
    return popup && Leave(*popup);
}

bool Reader::Listen() {
    if (DialogController::Instance()->Popup().IsActive()) return !IgnoresTaps("Stage/Speech") && Try("Stage/Speech");
    return Try(SpotOfTutorial());
}

bool Reader::Leave(const Popup& popup) {
    std::vector<Handle<SceneObject>> parts{&popup.Object()};
    for (std::size_t i = 0; i < parts.size(); ++i)
        for (SceneObject* part : parts[i]->Children())
            if (part->IsActive()) parts.emplace_back(part);
    for (const std::string_view way : waysOn)
        for (const auto& part : parts)
            if (part->name == way && Try(part)) return true;
    return popup.Object().Get<Button>() && Try(parts.front());
}

bool Reader::Try(const std::string& name) { return Try(FindByName(name)); }

bool Reader::Try(const Handle<SceneObject>& object) {
    if (!object || !CanBeTapped(*object)) return false;
    Touch(ScreenPointOf(*object), ScriptNameOf(*object));
    return true;
}

void Reader::Touch(Vector2 point, const std::string&) {
    Pointer::Move(point);
    Pointer::Press();
    Pointer::Release();
}

// --- The recorded windows ---

void Reader::Forget() {
    windows.clear();
    shown.clear();
}

int Reader::Taps() const {
    int taps = 0;
    for (const Window& window : windows) taps += window.isExtra ? 0 : window.taps;
    return taps;
}

std::string Reader::Story() const {
    std::string story;
    for (const auto& [name, title, taps, isExtra] : windows) {
        const std::string entry = name + (title.empty() ? " " : " '" + title + "' ") + std::to_string(taps);
        story += (story.empty() ? "" : ", ") + (isExtra ? "(" + entry + ")" : entry);
    }
    return story;
}
