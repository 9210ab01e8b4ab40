/*
 * Sells the missing amount of one item for gems or, when the item is the gem itself, the end of a
 * waiting time. Show checks the quest and the amount, stores the callbacks and the price, and
 * opens the popup. OnClickBuy works from that stored state to charge and deliver, while OnFrame
 * closes the popup once the offer has lapsed.
 */
#include "game/shell/missing/ResourceMissingSingle.h"

#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/save/GameUtils.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/save/player/Hint.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/SceneRoles.h"
#include "game/shell/popups/Notify.h"

REGISTER(ResourceMissingSingle)

namespace {

// Only ids that begin with s_, m_ or t_ are looked up in the item config. Any other id counts as 1
// gem apiece, so an amount of 30 gives 30 before MissingPrice is applied.
float GemsPerOne(const std::string& id) {
    const bool hasPrice = id.starts_with("s_") || id.starts_with("m_") || id.starts_with("t_");
    return hasPrice ? ConfigWrapperItem::GetItemCost(id) : 1;
}
}

void ResourceMissingSingle::Show(const std::string& itemId, int missingAmount, std::function<void()> onBought,
                                 std::function<bool()> isStillOffered) {
    const bool skipsWait = itemId == Constants::ID::GEM_ID;
    if (!skipsWait && !DataWrapperQuest::IsQuestCompleted(MissingPrice::unlockQuest)) return;
    if (missingAmount < 1) {
        Object().SetActive(false);
        return;
    }
    if (Notify::HasInstance()) Notify::Instance()->Hide();
    id = itemId;
    amount = missingAmount;
    onClick = std::move(onBought);
    isOffered = std::move(isStillOffered);
    element->Setup(id, amount, [this] {
        DataWrapperTutorialDialog::CompletePassiveTutorial(Hint::findMissing);
        RunTweenClosePopup();
    });
    element->Object().SetActive(!skipsWait);
    hourglass->SetActive(skipsWait);
    textTitle->SetKey(skipsWait ? "finish_now" : "missing_items");
    textDescription->SetKey(skipsWait ? "finish_now_question" : "des_" + id);
    const MissingPrice cost = MissingPrice::Of(float(amount) * GemsPerOne(id));
    cost.Show(*textPrice, *textGemPresale, *panelSaleMiniEvent);
    price = cost.price;
    hasClick = false;
    Open();
}

void ResourceMissingSingle::OnClickBuy() {
    // Set only once the gems suffice, so a tap that leads to the gem offers does not use up the
    // button, while a second tap during the closing animation is not charged again.
    if (hasClick) return;
    if (isOffered && !isOffered()) return RunTweenClosePopup();
    if (DataWrapperItem::Gem() < price) return OpenGemOffers();
    hasClick = true;
    DataWrapperItem::RemoveItem(Constants::ID::GEM_ID, price);
    GameUtils::LogCurrencySpend(Constants::ID::GEM_ID, "buy_item_" + id, price);
    // A waiting time delivers no item: the gems are its price, and the callback does the rest.
    if (id != Constants::ID::GEM_ID) GiveBoughtItem({id, amount});
    if (onClick) onClick();
    MessageManager::SendMessage({QenMessageType::OnDataChange});
    RunTweenClosePopup();
}

void ResourceMissingSingle::OnFrame() {
    if (IsOpen() && isOffered && !isOffered()) RunTweenClosePopup();
}
