#include "game/liveops/milestones/MilestoneEvents.h"
#include "tests/screens/ScreenTest.h"
#include "tests/support/WithLiveops.h"

SCREENS_WITH(WithLiveops<ScreenTest>, LiveopsLadders) {
    StartWith("liveops_exp");
    LiveopsExpController::Instance().AddPoint(430);
    LiveopsExpController::Instance().LevelUpMilestone();
    Press("LiveopsExpIcon");
    Picture<"LiveopsExpUI">("claim", 1500ms);
    LiveopsExpController::Instance().LevelUpMilestone();
    Press("LiveopsExpUI/Panel/Close");
    AwaitGone("LiveopsExpUI");
    Picture<"UIPlay">("exp");
    Press("LiveopsExpIcon");
    Picture<"LiveopsExpUI">("", 1500ms);
    Press("LiveopsExpUI/Panel/Board/Ground/Help");
    Picture<"LiveopsExpUI">("lesson", 2s);
    Press("LiveopsExpUI/Lesson/Ok");
    Away(std::chrono::seconds(Line().endTime - TimeManager::UnixTimeNow() + 5));
    Await("LiveopsEndPanel/Panel/Ok");
    Picture<"LiveopsEndPanel">("exp");
}

SCREENS_WITH(WithLiveops<ScreenTest>, LiveopsCrafting) {
    StartWith("liveops_craft");
    LiveopsCraftingController::Instance().AddPoint(260);
    LiveopsCraftingController::Instance().LevelUpMilestone();
    Press("LiveopsCraftingIcon");
    Picture<"LiveopsCraftingUI">("claim", 1500ms);
}
