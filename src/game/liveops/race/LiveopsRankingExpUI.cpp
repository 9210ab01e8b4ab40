#include "game/liveops/race/LiveopsRankingExpUI.h"

#include <numeric>

#include "game/account/avatar/SetAvatar.h"
#include "game/core/Utils.h"
#include "game/rewards/RewardPanel.h"
#include "game/save/GameUtils.h"
#include "game/save/PlayerPrefController.h"
#include "game/shell/effects/AddPointEffect.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/shell/sprites/SpriteController.h"
#include "runtime/base/Strings.h"
#include "runtime/base/Text.h"
#include "runtime/drawing/EscapeColorTags.h"

REGISTER(LiveopsRankingExpPlayerElement)
REGISTER(LiveopsRankingExpUI)
REGISTER(LiveopsRankingExpIconController)

namespace {
using Race = LiveopsRankingExpController;

// Shortens names of more than nine characters. A character may have several bytes.
std::string ShortName(const std::string& name) {
    constexpr int longest = 9;
    std::size_t last = 0, end = 0;  // where the last character that fits begins and ends
    for (int letters = 0; letters < longest && end < name.size(); ++letters) {
        last = end;
        NextCharacter(name, end);
    }
    return end < name.size() ? name.substr(0, last) + "..." : name;
}
}

// --- A lane ---

bool LiveopsRankingExpPlayerElement::SetupData(const std::string& name, int points, int pointsBefore, int goal) {
    constexpr float secondsUnderWay = 1;
    textName->SetText(ShortName(EscapeColorTags(name)));
    textPoint->SetText(std::to_string(points));
    const bool moves = points > pointsBefore;
    sliderProgress->SetValue(float(pointsBefore) / float(goal));
    sliderProgress->MoveTo(float(points) / float(goal), secondsUnderWay).Ease(EaseKind::Linear);
    wake->SetActive(moves);
    if (moves) Tween::Delayed(this, secondsUnderWay, [behind = wake] { behind->SetActive(false); });
    return moves;
}

// --- The popup ---

Handle<Popup> LiveopsRankingExpUI::Show() {
    Race& race = Race::Instance();
    if (!race.IsActive()) return {};
    Open();
    textTitle->SetText(GameUtils::GetTranslateText("Ranking Exp") + " " + Utils::ToRoman(race.Board().rank));
    CountDown(race);
    if (race.Data()->isWaitingForNewRank) ShowNewRace();
    else ShowRace();
    return this;
}

void LiveopsRankingExpUI::ShowRace() {
    constexpr double secondsOfMotion = 2;
    Race& race = Race::Instance();
    const int goal = race.MaxPoint();
    pages->ChangeTo("Main");
    textMaxPoint->SetText(std::to_string(goal));
    textDes->SetText(GameUtils::GetTranslateText("liveops_ranking_exp_main_des", {"<color=#FFF600>" + std::to_string(goal) + "</color>"}));

    RankData& board = race.Board();
    bool isAnyMoving = playerElements[0]->SetupData(PlayerPrefController::PlayerName, board.point, board.previousDisplayPoint, goal);
    board.previousDisplayPoint = board.point;
    SetAvatar::SetAvatarImage(playerElements[0]->avatar);
    std::vector<BotData>& bots = race.Data()->bots;
    for (std::size_t lane = 1; lane < playerElements.size(); ++lane) {
        playerElements[lane]->Object().SetActive(lane <= bots.size());
        if (lane > bots.size()) continue;
        BotData& bot = bots[lane - 1];
        SpriteController::ShowIcon(playerElements[lane]->avatar, "avatar_" + bot.avatar);
        isAnyMoving |=
            playerElements[lane]->SetupData(bot.name, std::min(bot.currentPoint, goal), std::min(bot.previousDisplayPoint, goal), goal);
        bot.previousDisplayPoint = bot.currentPoint;
    }
    const std::vector<int> places = PlacesOfLanes();
    for (std::size_t lane = 0; lane < places.size(); ++lane) playerElements[lane]->SetTop(places[lane]);
    if (isAnyMoving) AudioManager::PlaySfx(carSound);
    race.SaveShownPoints();
    if (board.IsCompleted()) DelayInvoke([this] { ShowResult(); }, isAnyMoving ? secondsOfMotion : 0);
}

// Returns the place for each lane. Players at the goal are ordered by arrival, the others by points.
std::vector<int> LiveopsRankingExpUI::PlacesOfLanes() const {
    const Race& race = Race::Instance();
    const std::vector<BotData>& bots = race.Data()->bots;
    std::vector<int> order(bots.size());
    std::iota(order.begin(), order.end(), 0);
    std::ranges::stable_sort(order, {}, [&](int bot) {
        const BotData& each = bots[std::size_t(bot)];
        return std::pair(each.top == 0 ? std::numeric_limits<int>::max() : each.top, -each.currentPoint);
    });
    constexpr int player = -1;
    order.insert(order.begin() + std::min<std::ptrdiff_t>(race.GetPlayerTop() - 1, std::ssize(order)), player);
    std::vector<int> places(order.size());
    for (std::size_t place = 0; place < order.size(); ++place) places[std::size_t(order[place] + 1)] = int(place) + 1;
    return places;
}

// The popup may have been closed in the meantime; the result is then shown the next time. The event may also be over.
void LiveopsRankingExpUI::ShowResult() {
    Race& race = Race::Instance();
    if (!IsOpen() || !race.IsActive() || race.Data()->isWaitingForNewRank) return;
    prize = race.ShowResult();
    const RankData& board = race.Board();
    pages->ChangeTo("Result");
    resultMedal->Show(board.top);
    SetAvatar::SetAvatarImage(resultAvatar);
    textName->SetText(EscapeColorTags(PlayerPrefController::PlayerName.Get()));
    winRays->SetActive(board.IsWon());
    textResultTitle->SetKey(board.IsWon() ? "race_won" : "race_lost");
    if (board.IsWon()) textResult->SetKey("liveops_ranking_exp_win_des", {std::to_string(board.top)});
    else textResult->SetKey("liveops_ranking_exp_lose_des", {std::to_string(board.top - 1)});
    AudioManager::PlaySfx(board.IsWon() ? winSound : loseSound);
}

void LiveopsRankingExpUI::OnClickCloseResult() {
    ShowNewRace();
    HandOver();
}

// Pays the prize however the player has closed the result.
void LiveopsRankingExpUI::OnTweenComplete() {
    HandOver();
    EventPopup::OnTweenComplete();
}

void LiveopsRankingExpUI::HandOver() {
    const RewardBatch won = std::exchange(prize, {});
    if (!won) return;
    AskForNotificationsOnClose();
    RewardPanel::ShowPending(won);
}

void LiveopsRankingExpUI::ShowNewRace() {
    if (!Race::Instance().IsActive()) return;
    pages->ChangeTo("NewRace");
    clock->ShowText("00h00m");
    textNewRace->SetKey(Race::Instance().Board().IsWon() ? "liveops_ranking_exp_newrace_win_des" : "liveops_ranking_exp_newrace_lose_des");
}

void LiveopsRankingExpUI::OnClickGoNewRace() {
    if (!Race::Instance().IsActive()) return;
    if (Race::Instance().Data()->isWaitingForNewRank) Race::Instance().StartNewBoard();
    Show();
}

void LiveopsRankingExpUI::OnClickTopReward(int lane) {
    if (!Race::Instance().IsActive()) return;
    const auto& rewards = Race::Instance().RewardsOf(PlacesOfLanes().at(std::size_t(lane)));
    if (rewards.empty()) return;
    popupGiftInfo->ShowAt(playerElements.at(std::size_t(lane))->TopHolder(), LiveopsUtils::PreviewOf(rewards));
}

// --- The icon ---

void LiveopsRankingExpIconController::OnCreated() {
    LineEventIcon::OnCreated();
    Race::Instance().onCompleteBoard.Add(this, &LiveopsRankingExpIconController::Refresh);
    Race::Instance().onStartBoard.Add(this, &LiveopsRankingExpIconController::Refresh);
    Strings::onChanged->Add(this, &LiveopsRankingExpIconController::Refresh);
    Race::Instance().onStartBoard.Add(this, [this] { endedWhileAway = false; });
    endedWhileAway = IsDecided();
    NewsQueue::onCollectNews->Add(this, &LiveopsRankingExpIconController::AddResultNews);
}

bool LiveopsRankingExpIconController::IsDecided() { return Race::Instance().IsActive() && Race::Instance().Board().IsCompleted(); }

// Reports a race that was over when the island was loaded: once at each loading, until the player starts the next race. If a
// race ends later, the player sees the icon turn golden.
void LiveopsRankingExpIconController::AddResultNews(std::vector<News>& news) {
    if (!endedWhileAway || !IsDecided() || NewsQueue::IsIntroductionUnseen(EventOf().name, EventOf().tutorialId)) return;
    // The result appears up to two seconds after the popup, which may have been closed by then.
    if (wasOpened && Race::Instance().Data()->isWaitingForNewRank) return;
    news.push_back({.id = "race_result", .rank = News::Rank::End, .task = "show_race_result", .open = [this] { return OpenPopup(); }});
}

Handle<Popup> LiveopsRankingExpIconController::OpenPopup() {
    wasOpened = true;
    return IconOf::OpenPopup();
}

void LiveopsRankingExpIconController::Refresh() {
    Race& race = Race::Instance();
    if (!race.IsActive()) return;
    const RankData& board = race.Board();
    textRank->SetText(Utils::ToRoman(board.rank));
    if (board.point > lastPoint && IsActive()) SpawnAddPointEffect(progress->Object().Position());
    lastPoint = board.point;
    if (board.IsCompleted()) progress->Show(1, GameUtils::GetTranslateText("Finish"));
    else progress->Show(board.point, race.MaxPoint());
    noti->Show(board.IsCompleted() ? 1 : 0);
    SetHighlighted(board.IsCompleted());
    topElement->Show(race.GetPlayerTop());
}
