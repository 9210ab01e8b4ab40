#include "game/save/player/DataWrapperStorage.h"

#include "game/core/MessageManager.h"
#include "game/save/DataController.h"

RecordList<CountObject>& DataWrapperStorage::GetAllObjectsInStorage() { return DataController::Data().storage; }

Record<CountObject> DataWrapperStorage::GetObjectInStorage(std::string_view id) { return CounterIn(GetAllObjectsInStorage(), id); }

void DataWrapperStorage::AddObjectToStorage(std::string_view id, int count) {
    GetObjectInStorage(id)->count += count;
    if (count >= 1) MessageManager::SendMessage({QenMessageType::OnDecorToStorage, id});
}

void DataWrapperStorage::RemoveObjectFromStorage(std::string_view id, int count) { GetObjectInStorage(id)->count -= count; }
