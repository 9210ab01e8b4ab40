#include "game/shell/missing/ResourceMissingMultiple.h"

#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/core/Constants.h"
#include "game/save/DataController.h"
#include "game/save/GameUtils.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/SceneRoles.h"
#include "game/shell/missing/MissingPrice.h"
#include "game/shell/popups/Notify.h"
#include "game/shell/sounds/AudioManager.h"

REGISTER(ResourceMissingMultiple)

namespace {
constexpr double secondsUntilNextTry = 0.5;

// As wide as its items need, but never narrower than its title.
float WidthFor(std::size_t items) { return std::max(560.0f, float(items) * 162 + 90); }
}

void ResourceMissingMultiple::Init(std::vector<CountObject> missing, std::function<void()> onBought, const std::function<void()>& onAppear,
                                   std::function<void()> onClosed, std::string why) {
    if (!DataWrapperQuest::IsQuestCompleted(MissingPrice::unlockQuest)) return;
    if (missing.size() > elements.size())
        throw WrongValueError("more items are missing than the " + std::to_string(elements.size()) + " rows can show");
    if (Notify::HasInstance()) Notify::Instance()->Hide();
    missingItems = std::move(missing);
    onClick = std::move(onBought);
    onClose = std::move(onClosed);
    purpose = std::move(why);
    hasClick = false;
    float value = 0;
    for (std::size_t i = 0; i < elements.size(); ++i) {
        elements[i]->Object().SetActive(i < missingItems.size());
        if (i >= missingItems.size()) continue;
        const CountObject& item = missingItems[i];
        elements[i]->Setup(item.id, item.count, [this] {
            DataWrapperTutorialDialog::CompletePassiveTutorial(Hint::findMissing);
            OnClickClose();
        });
        value += ConfigWrapperItem::GetItemCost(item.id) * float(item.count);
    }
    const MissingPrice cost = MissingPrice::Of(value);
    cost.Show(*textGem, *textGemPresale, *panelSaleMiniEvent);
    price = cost.price;
    popup->SetSize({WidthFor(missingItems.size()), popup->Size().y});
    Open();
    AudioManager::PlaySfx(appearClip);
    if (onAppear) onAppear();
    if (!passiveTutObject) passiveTutObject = PassiveTutorialObject::Spawn(Hint::findMissing, elements.front()->FindButton());
}

void ResourceMissingMultiple::OnClickBuy() {
    if (hasClick) return;
    hasClick = true;
    if (DataWrapperItem::Gem() < price) {
        PlayerPrefController::DemandIAP = "buy_item";
        OpenGemOffers();
        DelayInvoke([this] { hasClick = false; }, secondsUntilNextTry);
        return;
    }
    DataWrapperItem::RemoveItem(Constants::ID::GEM_ID, price);
    GameUtils::LogCurrencySpend(Constants::ID::GEM_ID, "buy_item_for_" + purpose, price);
    for (const CountObject& item : std::vector(missingItems)) GiveBoughtItem(item);
    if (onClick) onClick();
    DataController::SaveData(true);
    RunTweenClosePopup();
}

void ResourceMissingMultiple::OnClickClose() {
    if (!IsOpen()) return;
    RunTweenClosePopup();
    if (onClose) onClose();
}
