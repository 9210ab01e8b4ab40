// One island's side quests in the HUD, wherever the player is: the time left, and a dot while there is something to
// claim. It has them counted on their own island, and settles them when their time is up.
#pragma once

#include "game/quests/side/SideQuestListener.h"
#include "game/quests/side/SideQuestPanel.h"
#include "game/story/Herald.h"

class SideQuestIcon : public Component, public IMessageHandle {
public:
    void OnClick();
    void CheckNotiActive();
    // With the last reward the run is over.
    void CheckIconActive();

    void HandleMessage(const Message& message) override;
    void OnFirstFrame() override;

private:
    bool IsOnItsIsland() const;
    std::string LastOffer() const;  // the preference that notes when the pass was on offer
    void Begin();
    void CountDown();
    void SpawnPopup();
    bool IsPresented() const;  // somebody has spoken of it, at the first visit
    bool IsOfferDue() const;
    void NoteOffer();
    void TellNews(std::vector<News>& news);
    void QueuePanel(std::string_view task, std::function<void(SideQuestPanel&)> show) const;
    Routine Settle();
    void RewardAll();
    void Hide();

    int mapId = 0;
    std::string dialogId;  // presents it on the island
    Handle<Image> icon;
    Handle<SceneObject> noti;
    Handle<TimeLeft> textCountDown;

    SideQuestRun run;
    bool isPassOffered = false;  // at most once a visit
    Handle<SideQuestPanel> panel;
    std::vector<std::shared_ptr<SideQuestListener>> listeners;
    DESCRIBE(SideQuestIcon, Component, mapId, dialogId, icon, noti, textCountDown, OnClick)
};
