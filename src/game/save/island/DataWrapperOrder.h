// Boards on which others ask the player for items. An order is only asked for when the player can get its item.
#pragma once

#include "game/catalog/Found.h"
#include "game/catalog/items/OrderSourceData.h"
#include "game/save/GameData.h"

class DataWrapperOrder {
public:
    static Record<OrderSourceState> GetOrderSource(std::string_view sourceId);
    static RecordList<OrderState>& GetAllOrdersOfSource(std::string_view sourceId);
    static Record<OrderState> GetOrder(std::string_view sourceId, int orderIndex);

    // New orders for a board, by level, or shuffled.
    static void RenewOrderSource(std::string_view sourceId, bool shuffle);
    // The easy orders that a new player sees first.
    static void RenewOrderSourceFirstTime(std::string_view sourceId);
    // Another one of the same level in its place, or of any when the catalogue does not know it any more. It stays when there is none.
    static void ResetOrder(std::string_view sourceId, int orderIndex);
    static void CompleteOrder(std::string_view sourceId, int orderIndex);
    static int GetTotalPointOfSource(std::string_view sourceId);

    static std::vector<Found<OrderData>> GetUnlockOrders(std::string_view sourceId);
    static std::vector<Found<OrderData>> GetUnlockOrdersFirstTime(std::string_view sourceId);
};
