/*
 * Checks the level at the start and on each level-up message, then loads the icon beside itself
 * and destroys its own object.
 */
#include "game/shell/sprites/RemoteIconSpawner.h"

#include "game/core/MessageManager.h"
#include "game/save/player/DataWrapperInfo.h"
#include "runtime/base/Log.h"
#include "runtime/scene/Template.h"

REGISTER(RemoteIconSpawner)

void RemoteIconSpawner::OnFirstFrame() {
    MessageManager::AddSubscriber(QenMessageType::OnLevelUp, this);
    Object().SetActive(false);
    SpawnIfReached();
}

void RemoteIconSpawner::SpawnIfReached() {
    if (spawned || DataWrapperInfo::Level() < levelToSpawn) return;
    // Set before the request, because another level-up while the icon is loading would otherwise
    // spawn a second one.
    spawned = true;
    InstantiateLater(iconAddress, Object().Parent(), [self = Handle(this), address = iconAddress](Handle<SceneObject> icon) {
        if (!self || !icon) return LogError(address + " not found");
        icon->SetLocalPosition({});
        icon->MoveToFirst();
        Destroy(self->Object());
    });
}
