// Decorations that the player owns but has not placed.
#pragma once

#include "game/save/GameData.h"

class DataWrapperStorage {
public:
    static RecordList<CountObject>& GetAllObjectsInStorage();
    // Adds a record with 0 if there is none.
    static Record<CountObject> GetObjectInStorage(std::string_view id);
    static void AddObjectToStorage(std::string_view id, int count);
    static void RemoveObjectFromStorage(std::string_view id, int count);
};
