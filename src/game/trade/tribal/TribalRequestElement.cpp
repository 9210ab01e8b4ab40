/*
 * Fills the cell of one order and takes part in replacing it once it is completed. TryRefresh
 * finds out whether the order at this place is completed and starts the replacement.
 * MoveNewIncompleteOrderToIndex then closes the gap with an open order from further back. Point
 * looks the points up in the catalogue each time, so the label and the points that fly to the bar
 * agree.
 */
#include "game/trade/tribal/TribalRequestElement.h"

#include "game/catalog/items/ConfigWrapperOrder.h"
#include "game/core/Constants.h"
#include "game/rewards/ItemProp.h"
#include "game/shell/SceneRoles.h"
#include "game/shell/touch/TouchInputHelper.h"
#include "game/trade/tribal/TribalOrderUI.h"
#include "runtime/ui/Pointer.h"

REGISTER(TribalRequestElement)

void TribalRequestElement::Init(const Record<OrderState>& order, const std::string& sourceId) {
    // Comes first, because Point and IdItem below read the order that the base class holds.
    OrderRequest::Init(order, sourceId);
    textPoint->SetText(std::to_string(Point()));
    for (const auto& name : {textName, textNameInfo}) name->SetKey("name_" + IdItem());
    textDes->SetKey("des_" + IdItem());
    panelInfo->SetActive(false);
}

int TribalRequestElement::Point() const { return ConfigWrapperOrder::GetOrderData(orderSourceId, orderState->id)->point; }

void TribalRequestElement::TryRefresh(const std::string& sourceId) {
    orderSourceId = sourceId;
    if (const auto order = DataWrapperOrder::GetOrder(sourceId, requestIndex); order && order->isCompleted) ReplaceOrder();
}

void TribalRequestElement::OnFrame() {
    if (!Pointer::WasPressed() || !panelInfo->IsActive()) return;
    // A press on the panel or on something below it in the scene keeps it open.
    const auto isOnPanel = [this](const auto& hit) { return hit->IsBelow(*panelInfo); };
    if (std::ranges::none_of(TouchInputHelper::GetRaycastUIHit(), isOnPanel)) panelInfo->SetActive(false);
}

void TribalRequestElement::OnClickFind() {
    TribalOrderUI::Instance()->OnClickClose();
    FindSource(IdItem());
}

void TribalRequestElement::ShowHandOver() {
    const CountObject favour{Constants::ID::TRIBAL_ORDER_POINT_ID, Point()};
    ItemProp::SpawnTo(TribalOrderUI::Instance()->FillHolder(), favour, ItemProp::OnScreen(textPoint->Object()), true);
}

// Moves the last open order to this place. If there is none, the whole board is renewed.
void TribalRequestElement::MoveNewIncompleteOrderToIndex(int index) {
    RecordList<OrderState>& orders = DataWrapperOrder::GetAllOrdersOfSource(orderSourceId);
    const auto lastOpen = std::find_if(orders.rbegin(), orders.rend(), [](const auto& order) { return !order->isCompleted; });
    if (lastOpen == orders.rend()) return DataWrapperOrder::RenewOrderSource(orderSourceId, true);
    // An open order before this place stays there. With place 1 completed and the last open order
    // at 3, the two are swapped; if the last open one is at 0, nothing moves.
    if ((*lastOpen)->index < index) return;
    std::iter_swap(orders.begin() + index, lastOpen);
    // The swap changes only positions, so the stored indexes, which the check above relies on,
    // must be written again.
    Board().Renumber();
}
