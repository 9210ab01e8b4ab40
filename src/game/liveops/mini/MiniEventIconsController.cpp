#include "game/liveops/mini/MiniEventIconsController.h"

#include "game/liveops/mini/IMiniEventController.h"
#include "game/save/TimeManager.h"
#include "game/save/events/DataWrapperMiniEvent.h"

REGISTER(MiniEventIconsController)

void MiniEventIconsController::OnFirstFrame() {
    TimeManager::Instance().onStateChanged.Add(this, &DataWrapperMiniEvent::ResumeEarlierRun);  // called after each pause of the game
    StartRoutine(CheckAll());
}

Routine MiniEventIconsController::CheckAll() {
    DataWrapperMiniEvent::ResumeEarlierRun();
    for (const auto& icon : miniEventIconControllers)
        if (const auto event = icon->Get<IMiniEventController>()) co_await event->IECheckEnable();
    // If a new event has started, removes the icon of the previous one.
    for (const auto& icon : miniEventIconControllers)
        if (icon && icon->Get<IMiniEventController>()->EventName() != DataWrapperMiniEvent::CurrentEventId()) Destroy(icon);
}
