// Checks all editions once a second: starts the runs that are due, and ends and settles those whose time is up. The same check covers
// the start of the game, a completed quest and a jump of the clock. The object survives scene changes.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/online/cloud/IGetCloudData.h"
#include "game/shell/EventTutorialActions.h"
#include "game/story/NewsQueue.h"
#include "minigames/kit/Edition.h"
#include "runtime/scene/Component.h"

class MinigameHost : public Component, public IMessageHandle, public IGetCloudData, public EventTutorialActions {
public:
    void OnCreated() override;
    void OnFirstFrame() override;

    // Passes spent energy and completed quests to the active runs.
    void HandleMessage(const Message& message) override;
    void GetDataFromCloud() override;
    void OnLogOut() override;
    void PerformTutorialAction(std::string_view action, std::function<void(SceneObject&)> pointAt) override;

private:
    Routine KeepWatch();
    void ReadCalendar();
    void Watch(Edition& edition);
    void StartEvent(Edition& edition);
    void AddNews(std::vector<News>& news);
    static void ShowEndOnBoard(Edition& edition);

    int readRevision = 0;        // revision of the remote settings that were read last
    std::string catalogueOwner;  // the event whose own catalogues take precedence, such as "Summer/"
    DESCRIBE(MinigameHost, Component)
};
