// The popup of the race event: five lanes of water, on which the boats move from the points last shown to the current
// ones. After the race it shows the result, and the player can start the next race.
#pragma once

#include "game/liveops/line/EventPopup.h"
#include "game/liveops/line/LineEventIcon.h"
#include "game/liveops/line/Medal.h"
#include "game/liveops/race/LiveopsRankingExpController.h"
#include "game/rewards/PopupGiftInfo.h"
#include "game/shell/kit/Badge.h"
#include "game/shell/kit/ProgressBar.h"
#include "game/story/NewsQueue.h"
#include "runtime/scene/StateMachine.h"
#include "runtime/sound/Sound.h"
#include "runtime/ui/Slider.h"

// A lane with the boat of one player.
class LiveopsRankingExpPlayerElement : public Component {
public:
    // Returns whether the boat moves.
    bool SetupData(const std::string& name, int points, int pointsBefore, int goal);
    void SetTop(int top) const { medal->Show(top); }
    Handle<Image> avatar;
    SceneObject& TopHolder() const { return medal->Object(); }

private:
    Handle<Text> textName, textPoint;
    Handle<Slider> sliderProgress;
    Handle<SceneObject> wake;  // shown behind a moving boat
    Handle<Medal> medal;
    DESCRIBE(LiveopsRankingExpPlayerElement, Component, avatar, textName, textPoint, sliderProgress, wake, medal)
};

class LiveopsRankingExpUI : public BasePopup<LiveopsRankingExpUI, EventPopup> {
public:
    Handle<Popup> Show();
    void OnClickTopReward(int lane);
    void OnClickCloseResult();
    void OnClickGoNewRace();
    void OnTweenComplete() override;

private:
    void HandOver();
    void ShowRace();
    void ShowResult();
    void ShowNewRace();
    std::vector<int> PlacesOfLanes() const;

    Handle<StateMachine> pages;                                          // Main, Result, NewRace
    std::vector<Handle<LiveopsRankingExpPlayerElement>> playerElements;  // the player's own lane first
    Handle<Text> textTitle, textMaxPoint, textDes;
    Handle<Text> textResult, textResultTitle, textName, textNewRace;
    Handle<Medal> resultMedal;
    Handle<Image> resultAvatar;
    Handle<SceneObject> winRays;
    Handle<PopupGiftInfo> popupGiftInfo;
    Sound carSound, winSound, loseSound;
    RewardBatch prize;
    DESCRIBE(LiveopsRankingExpUI, EventPopup, pages, playerElements, textTitle, textMaxPoint, textDes, textResult, textResultTitle,
             textName, textNewRace, resultMedal, resultAvatar, winRays, popupGiftInfo, carSound, winSound, loseSound, OnClickTopReward,
             OnClickCloseResult, OnClickGoNewRace)
};

// Icon in the HUD that shows the race's rank, and the player's progress and place.
class LiveopsRankingExpIconController : public IconOf<LineEventIcon, LiveopsRankingExpController, LiveopsRankingExpUI> {
public:
    Handle<Popup> OpenPopup() override;
    void OnCreated() override;

private:
    void Refresh() override;
    static bool IsDecided();
    void AddResultNews(std::vector<News>& news);

    Handle<ProgressBar> progress;
    Handle<Badge> noti;
    Handle<Medal> topElement;
    Handle<Text> textRank;
    int lastPoint = std::numeric_limits<int>::max();
    bool endedWhileAway = false;  // the current race was over when the island was loaded
    bool wasOpened = false;       // the popup was opened since then
    DESCRIBE(LiveopsRankingExpIconController, LineEventIcon, progress, noti, topElement, textRank)
};
