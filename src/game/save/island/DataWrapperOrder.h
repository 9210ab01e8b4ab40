// Order boards, on which other characters ask the player for items. New orders ask only for items that the player's level unlocks.
#pragma once

#include "game/catalog/Found.h"
#include "game/catalog/items/OrderSourceData.h"
#include "game/save/GameData.h"

class DataWrapperOrder {
public:
    static Record<OrderSourceState> GetOrderSource(std::string_view sourceId);
    static RecordList<OrderState>& GetAllOrdersOfSource(std::string_view sourceId);
    static Record<OrderState> GetOrder(std::string_view sourceId, int orderIndex);

    // Draws new orders for a board, sorted by level or shuffled.
    static void RenewOrderSource(std::string_view sourceId, bool shuffle);
    // Fills the board with the easy orders that a new player sees first.
    static void RenewOrderSourceFirstTime(std::string_view sourceId);
    // Replaces the order by another one of the same level, or of any level if it has left the catalogue. Keeps it if there is no other.
    static void ResetOrder(std::string_view sourceId, int orderIndex);
    static void CompleteOrder(std::string_view sourceId, int orderIndex);
    static int GetTotalPointOfSource(std::string_view sourceId);

    // The orders for items that the player's level unlocks. The first function leaves out tools that the buildings cannot make yet; a
    // building that is not built counts as level 1.
    static std::vector<Found<OrderData>> GetUnlockOrders(std::string_view sourceId);
    static std::vector<Found<OrderData>> GetUnlockOrdersFirstTime(std::string_view sourceId);
};
