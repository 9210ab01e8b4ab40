// The icon of one island's side quests, shown on all islands: the time left, and a dot while something can be claimed.
// On the quests' own island, it creates their listeners. When the time is up, it gives the remaining rewards.
#pragma once

#include "game/quests/side/SideQuestListener.h"
#include "game/quests/side/SideQuestPanel.h"
#include "game/story/NewsQueue.h"

class SideQuestIcon : public Component, public IMessageHandle {
public:
    void OnClick();
    void CheckNotiActive();
    // Ends the run when the last reward was received.
    void CheckIconActive();

    void HandleMessage(const Message& message) override;
    void OnFirstFrame() override;

private:
    bool IsOnItsIsland() const;
    std::string LastOfferKey() const;  // key of the preference that contains when the pass was last offered
    void Begin();
    void CountDown();
    void SpawnPopup();
    bool IsPresented() const;  // true if its dialog was played, at the first visit
    bool IsOfferDue() const;
    void NoteOffer();
    void AddNews(std::vector<News>& news);
    void QueuePanel(std::string_view task, std::function<void(SideQuestPanel&)> show) const;
    Routine Settle();
    void RewardAll();
    void Hide();

    int mapId = 0;
    std::string dialogId;  // introduces the side quests on their island
    Handle<Image> icon;
    Handle<SceneObject> noti;
    Handle<TimeLeft> textCountDown;

    SideQuestRun run;
    bool isPassOffered = false;  // true if the pass is still to be offered during this visit
    Handle<SideQuestPanel> panel;
    std::vector<std::shared_ptr<SideQuestListener>> listeners;
    DESCRIBE(SideQuestIcon, Component, mapId, dialogId, icon, noti, textCountDown, OnClick)
};
