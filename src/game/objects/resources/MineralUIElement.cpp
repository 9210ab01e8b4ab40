/*
 * Shows one item of a cost and lets the player pay it from stock, or buy the missing part with
 * gems first. Init has to run before the buttons are used, since it sets the cost and the
 * callback. Both ways of paying end in HandOver, which takes the whole cost, marks it as paid and
 * tells the owner.
 */
#include "game/objects/resources/MineralUIElement.h"

#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/save/DataController.h"
#include "game/save/GameUtils.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/shell/SceneRoles.h"
#include "game/shell/popups/Popup.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/shell/sprites/SpriteController.h"

REGISTER(MineralUIElement)

void MineralUIElement::Init(const CountObject& newCost, bool isPaid, std::function<void()> onHandedOver) {
    cost = newCost;
    isCompleted = isPaid;
    onCompleted = std::move(onHandedOver);
    textName->SetKey("name_" + cost.id);
    SpriteController::ShowIcon(icon, cost.id);
    Object().SetActive(true);
    UpdateButtons();
}

// Never negative: owning 8 of 5 gives 0, owning 3 of 5 gives 2.
int MineralUIElement::Missing() const { return std::max(cost.count - DataWrapperItem::GetItem(cost.id), 0); }
// Rounds the total up, not each item: 3 missing at 0.5 gems cost 2.
int MineralUIElement::GemPrice() const { return int(std::ceil(ConfigWrapperItem::GetItemCost(cost.id) * float(Missing()))); }

void MineralUIElement::UpdateButtons() {
    const bool canBuy = ConfigWrapperItem::IsItemCanBuy(cost.id), isMissing = Missing() > 0;
    tickComplete->SetActive(isCompleted);
    textQuantity->Object().SetActive(!isCompleted);
    btnUse->SetActive(!isCompleted && !isMissing);
    btnUseGem->SetActive(!isCompleted && isMissing && canBuy);
    // Stays available beside the gem button, and is the only choice if the item cannot be bought.
    btnSearch->SetActive(!isCompleted && isMissing);
    const std::string owned = std::to_string(DataWrapperItem::GetItem(cost.id)), needed = std::to_string(cost.count);
    textQuantity->SetText(isMissing ? "<color=#E42C26>" + owned + "</color>/<color=#7A1916>" + needed + "</color>"
                                    : "<color=#04951A>" + owned + "/" + needed + "</color>");
    textGem->SetText(std::to_string(GemPrice()));
}

void MineralUIElement::OnClickUse() {
    if (!isCompleted && Missing() == 0) HandOver();
}

void MineralUIElement::OnClickUseGem() {
    // The stock may have grown since the buttons were drawn; then no gems are taken.
    if (isCompleted || Missing() == 0) return UpdateButtons();
    // Both are read before AddItem, after which nothing would be missing.
    const int missing = Missing(), price = GemPrice();
    if (DataWrapperItem::Gem() < price) {
        Object().GetInParents<Popup>()->OnClickClose();
        PlayerPrefController::DemandIAP = "buy_item";
        return OpenGemOffers();
    }
    DataWrapperItem::RemoveItem(Constants::ID::GEM_ID, price);
    GameUtils::LogCurrencySpend(Constants::ID::GEM_ID, "buy_item_" + cost.id, price);
    // Only tops up the stock, as HandOver removes the full cost: with 3 of 5 owned, 2 are added
    // and 5 removed.
    DataWrapperItem::AddItem(cost.id, missing);
    AudioManager::PlaySfx(finishGemClip);
    HandOver();
}

void MineralUIElement::HandOver() {
    // Set before UpdateButtons, which would otherwise compare the reduced stock with the cost
    // again.
    isCompleted = true;
    DataWrapperItem::RemoveItem(cost.id, cost.count);
    UpdateButtons();
    // Runs before the save, so that the owner's changes to the saved data are included.
    onCompleted();
    MessageManager::SendMessage({QenMessageType::OnDataChange});
    DataController::SaveData(true);
}

void MineralUIElement::OnClickFindSource() {
    Object().GetInParents<Popup>()->OnClickClose();
    FindSource(cost.id);
}

void MineralUIElement::OnEnabled() { MessageManager::AddSubscriber(QenMessageType::OnMiningResource, this); }
void MineralUIElement::OnDisabled() { MessageManager::RemoveSubscriber(QenMessageType::OnMiningResource, this); }
