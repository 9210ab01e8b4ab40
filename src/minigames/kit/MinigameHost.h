// Looks after all editions, once a second: which may begin, whose time is up, which waits to be settled. There is one such
// decision for the start of the game, a finished quest and a jump of the clock. It outlives all scenes.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/online/cloud/IGetCloudData.h"
#include "game/shell/EventTutorialActions.h"
#include "game/story/Herald.h"
#include "minigames/kit/Edition.h"
#include "runtime/scene/Component.h"

class MinigameHost : public Component, public IMessageHandle, public IGetCloudData, public EventTutorialActions {
public:
    void OnCreated() override;
    void OnFirstFrame() override;

    // Energy and quests feed the runs that are going on.
    void HandleMessage(const Message& message) override;
    void GetDataFromCloud() override;
    void OnLogOut() override;
    void PerformTutorialAction(std::string_view action, std::function<void(SceneObject&)> pointAt) override;

private:
    Routine KeepWatch();
    void ReadWindows();
    void Watch(Edition& edition);
    void StartEvent(Edition& edition);
    static void TellNews(std::vector<News>& news);
    static void SayEnd(Edition& edition);

    int readRevision = 0;        // of the settings that windows and catalogues were read from
    std::string catalogueOwner;  // the event whose own catalogues count, such as "Summer/"
    DESCRIBE(MinigameHost, Component)
};
