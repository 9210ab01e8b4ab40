#include "minigames/kit/StartAndEndUI.h"

#include "game/story/NewsQueue.h"
#include "minigames/kit/EditionLook.h"
#include "minigames/kit/Editions.h"
#include "minigames/kit/MinigameBoard.h"

REGISTER(StartAndEndUI)

static constexpr std::string_view white = "FFFFFF";
static constexpr Color darkGround{0.77f, 0.52f, 0.29f}, lightGround{1, 0.95f, 0.85f};

static std::string TaskOfEnd(const EndedEvent& event) {
    const auto ended = std::ranges::find(Editions::All(), event.event, [](const auto& edition) { return edition->Row().eventName; });
    return ended == Editions::All().end() ? "" : (*ended)->Row().endUICommand;
}

static const ResultPopup ofMinigames("minigame", {.task = &TaskOfEnd, .open = [](const EndedEvent& event) -> Handle<Popup> {
                                                      using enum StartAndEndUI::SmashEventState;
                                                      const Handle<StartAndEndUI> popup = StartAndEndUI::Instance();
                                                      popup->ShowEnd(Editions::Get(event.event), event.isWon ? FINISH : END, event.lost);
                                                      return popup;
                                                  }});

void StartAndEndUI::Show(Edition& ofEdition, SmashEventState newState, const std::vector<CountObject>& lost) {
    edition = &ofEdition;
    state = newState;
    isFinishing = false;
    ApplyLook(Object(), *edition);
    for (std::size_t i = 0; i < stateGroups.size(); ++i) stateGroups[i]->SetActive(i == std::size_t(state));
    const bool isBoardOpen = MinigameBoard::IsOpen(*edition);
    // A board whose run ends on the island stays open, so its button does not say "Finish".
    textFinish->SetKey(isBoardOpen && edition->EndsOnTheIsland() ? "minigame_on" : "minigame_finish");
    ShowTools(lost, isBoardOpen);
    timeGround->SetColor(edition->Row().startTimeColor == white ? darkGround : lightGround);
    textTime->color = edition->Row().startTimeColor;
    textTime->CountDownTo(edition->Record().endTime);
    Open();
}

// If the time runs out on an open board, the remaining tools can still be used.
void StartAndEndUI::ShowTools(const std::vector<CountObject>& lost, bool isBoardOpen) {
    textTools->Object().Parent()->SetActive(!lost.empty());
    if (lost.empty()) return;
    textTools->SetKey(state == SmashEventState::END && isBoardOpen ? "minigame_tools_left" : "minigame_tools_lost",
                      {std::to_string(lost.front().count)});
}

void StartAndEndUI::OnClickFinishEvent() {
    isFinishing = state != SmashEventState::START;
    RunTweenClosePopup();
}

void StartAndEndUI::OnClickClose() {
    if (state == SmashEventState::START) RunTweenClosePopup();
}

void StartAndEndUI::OnTweenComplete() {
    BasePopup::OnTweenComplete();
    if (!std::exchange(isFinishing, false)) return;
    const Handle<MinigameBoard> board = MinigameBoard::IsOpen(*edition) ? MinigameBoard::Current() : Handle<MinigameBoard>();
    if (board && state == SmashEventState::FINISH) return board->OnWonShown();
    // The phase is checked because the next run may have started meanwhile, which must not be ended.
    if (edition->GetPhase() == Edition::Phase::Over) edition->OnEndEvent(true, true);
    if (board) board->OnEndShown();
}
