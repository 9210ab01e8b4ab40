#include "game/objects/upgrade/RequirementRow.h"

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

REGISTER(RequirementRow)

void RequirementRow::Init(const CountObject& newCost, bool isPaid, std::function<void()> onPaid) {
    cost = newCost;
    isCompleted = isPaid;
    onCompleted = std::move(onPaid);
    textName->SetKey("name_" + cost.id);
    SpriteController::ShowIcon(icon, cost.id);
    Object().SetActive(true);
    UpdateButtons();
}

int RequirementRow::Missing() const { return std::max(cost.count - DataWrapperItem::GetItem(cost.id), 0); }

MissingPrice RequirementRow::GemPrice() const {
    const MissingPrice price = MissingPrice::Of(ConfigWrapperItem::GetItemCost(cost.id) * float(Missing()));
    return panelSaleMiniEvent ? price : MissingPrice{price.presale, price.presale};
}

void RequirementRow::UpdateButtons() {
    const bool canBuy = ConfigWrapperItem::IsItemCanBuy(cost.id) && ConfigWrapperItem::GetItemCost(cost.id) > 0;
    const bool isMissing = Missing() > 0;
    tickComplete->SetActive(isCompleted);
    textQuantity->Object().SetActive(!isCompleted);
    btnUse->SetActive(!isCompleted && !isMissing);
    btnUseGem->SetActive(!isCompleted && isMissing && canBuy);
    btnSearch->SetActive(!isCompleted && isMissing);
    const std::string owned = std::to_string(DataWrapperItem::GetItem(cost.id)), needed = std::to_string(cost.count);
    textQuantity->SetText(isMissing ? "<color=#E42C26>" + owned + "</color>/<color=#7A1916>" + needed + "</color>"
                                    : "<color=#04951A>" + owned + "/" + needed + "</color>");
    if (btnCannotBuy) btnCannotBuy->SetActive(!isCompleted && isMissing && !canBuy);
    const MissingPrice price = GemPrice();
    shownPrice = price.price;
    if (panelSaleMiniEvent) price.Show(*textGem, *textGemPresale, *panelSaleMiniEvent);
    else textGem->SetText(std::to_string(price.price));
}

void RequirementRow::OnClickUse() {
    if (!isCompleted && HasEnoughItem()) HandOver(cost.count);
}

void RequirementRow::ForceUpgrade() {
    if (!isCompleted) HandOver(DataWrapperItem::GetItem(cost.id));
}

void RequirementRow::OnClickUseGem() {
    if (isCompleted || Missing() == 0) return UpdateButtons();
    const int missing = Missing(), price = GemPrice().price;
    if (price != shownPrice) return UpdateButtons();  // a discount has begun or ended: show the new price first
    if (DataWrapperItem::Gem() < price) {
        Object().GetInParents<Popup>()->OnClickClose();
        PlayerPrefController::DemandIAP = "buy_item";
        return OpenGemOffers();
    }
    DataWrapperItem::RemoveItem(Constants::ID::GEM_ID, price);
    GameUtils::LogCurrencySpend(Constants::ID::GEM_ID, "buy_item_" + cost.id, price);
    DataWrapperItem::AddItem(cost.id, missing);
    AudioManager::PlaySfx(finishGemClip);
    HandOver(cost.count);
}

void RequirementRow::HandOver(int amount) {
    isCompleted = true;
    DataWrapperItem::RemoveItem(cost.id, amount);
    GameUtils::LogCurrencySpend(cost.id, "upgrade", amount);  // some cost energy
    UpdateButtons();
    onCompleted();
    MessageManager::SendMessage({QenMessageType::OnDataChange});
    DataController::SaveData(true);
}

void RequirementRow::OnClickFindSource() {
    Object().GetInParents<Popup>()->OnClickClose();
    FindSource(cost.id);
    onFind();
}

void RequirementRow::OnEnabled() {
    MessageManager::SubscribeWhileEnabled(QenMessageType::OnMiningResource, this);
    MessageManager::SubscribeWhileEnabled(QenMessageType::OnDataChange, this);
}
