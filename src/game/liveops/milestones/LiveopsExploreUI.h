// The popup of the exploration event: a treasure map on which a token walks as far as the player's points allow. At
// each cross it opens a chest, and the last chest ends the event. A tap on a chest shows its content.
#pragma once

#include "game/liveops/line/EventPopup.h"
#include "game/liveops/milestones/LiveopsExplore.h"
#include "game/liveops/milestones/LiveopsExploreProgressElement.h"
#include "game/liveops/milestones/MilestoneIcon.h"
#include "game/rewards/PopupGiftInfo.h"
#include "runtime/sound/Sound.h"
#include "runtime/ui/ScrollView.h"

// A chest on the map.
class TreasureElement : public Component {
public:
    void Setup(int number, std::function<void(int)> onTap);
    void UpdateInfo(const std::string& finish, bool isOpen);  // `finish` is "normal", "special" or "last"
    void OnClick() { onClick(index); }

private:
    Handle<Image> imageChest;
    Handle<SceneObject> tick;
    int index = 0;
    std::function<void(int)> onClick;
    DESCRIBE(TreasureElement, Component, imageChest, tick, OnClick)
};

class LiveopsExploreUI : public BasePopup<LiveopsExploreUI, EventPopup> {
public:
    Handle<Popup> Show();
    void ScrollToLast();
    void ShowLastReward();

    void Initialize() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void PlaceToken();
    Vector3 PlaceOnMap(const SceneObject& dot) const;
    void UpdateChests();
    void ShowReward(int index);
    void ShowProgress(float seconds);
    Routine MovePlayer();
    Routine WalkAlong(std::vector<SceneObject*> way);
    // Returns how long the token takes to walk in a straight line.
    float SecondsBetween(Vector3 from, Vector3 to) const;
    LiveopsExploreProgressElement& Marker(int milestone) const { return *progressElements.at(std::size_t(milestone)); }

    Handle<SceneObject> trail;  // the start, then the crosses
    Handle<SceneObject> chests;
    Handle<SceneObject> player;
    Handle<ScrollView> mapScroll;
    Handle<ProgressBar> progress;
    Handle<Text> textMilestone;
    Handle<PopupGiftInfo> popupGiftInfo;
    Sound rewardClip, bgClip;
    float moveSpeed = 160;  // in UI units per second
    std::vector<Handle<LiveopsExploreProgressElement>> progressElements;
    std::vector<Handle<TreasureElement>> treasures;
    DESCRIBE(LiveopsExploreUI, EventPopup, trail, chests, player, mapScroll, progress, textMilestone, popupGiftInfo, rewardClip, bgClip,
             moveSpeed)
};

class LiveopsExploreIconController : public IconOf<MilestoneIcon, LiveopsExploreController, LiveopsExploreUI> {
public:
    void PerformTutorialAction(std::string_view action, std::function<void(SceneObject&)> pointAt) override;
    DESCRIBE(LiveopsExploreIconController, MilestoneIcon)
};
