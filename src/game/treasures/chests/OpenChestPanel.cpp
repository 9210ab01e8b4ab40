#include "game/treasures/chests/OpenChestPanel.h"

#include "game/ads/AdsController.h"
#include "game/catalog/island/ConfigWrapperResource.h"
#include "game/core/MessageManager.h"
#include "game/save/GameUtils.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/shell/SceneRoles.h"
#include "game/shell/missing/ResourceMissingSingle.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/treasures/chests/BubbleChest.h"
#include "game/treasures/chests/ChestElement.h"

REGISTER(OpenChestPanel)

namespace {
constexpr std::string_view hintCall = "CheckSpawnTut";

// The chance of a set of rewards, in percent. The last set gets what the thresholds leave.
int ChanceOfSet(const std::vector<int>& thresholds, std::size_t set) {
    const auto upTo = [&](std::size_t index) { return index < thresholds.size() ? thresholds[index] : 100; };
    return upTo(set) - (set == 0 ? 0 : upTo(set - 1));
}
}

void OpenChestPanel::Show(const Record<ResourceState>& resourceState, std::function<void()> onOpen, std::function<void()> onClosed) {
    popupOpen->Settle();
    popup->SetActive(true);
    Open();
    openChest = std::move(onOpen);
    onClose = std::move(onClosed);
    watched = {resourceState, ConfigWrapperResource::GetResourceAdsData(resourceState->id)->adsCount};
    InitPanel(*ConfigWrapperResource::GetResourceData(resourceState->id));
    InvokeUnique(hintCall, 1, [this] { CheckSpawnTut(); });
}

void OpenChestPanel::InitPanel(const ResourceData& chest) {
    const auto look = std::ranges::find(looks, chest.id, &ChestLook::id);
    boxId = look == looks.end() ? 0 : int(look - looks.begin());
    picture->SetSprite(looks.at(std::size_t(boxId)).picture);
    fxChest->SetColor(looks.at(std::size_t(boxId)).glow);
    textTitle->SetKey("name_" + chest.id);
    popupInfo->SetActive(false);
    ShowContents(chest);
    cost = chest.cost;
    ShowPrice();
    btnAds->Object().SetActive(AdsController::Instance()->GetAdsCooldownSecond(btnAds->adsName) < 1 &&
                               DataWrapperInfo::Level() >= btnAds->UnlockLevel());
}

void OpenChestPanel::ShowContents(const ResourceData& chest) {
    for (std::size_t set = 0; set < bubbles->Children().size(); ++set) {
        const bool exists = set < chest.randomRewards.size() && !chest.randomRewards[set].array.empty();
        bubbles->Child(set).SetActive(exists);
        elements->Child(set).SetActive(exists);
        if (!exists) continue;
        const CountObject& first = chest.randomRewards[set].array.front();
        elements->Child(set).Get<ChestElement>()->InitData(first, ChanceOfSet(chest.randomRates, set));
        BubbleChest& bubble = *bubbles->Child(set).Get<BubbleChest>();
        bubble.InitData(first);
        bubble.Appear(0.1f * float(set));
    }
}

void OpenChestPanel::ShowPrice() {
    openChestBtn->Show(cost.id, GetPriceSubtractByAdsWatched(cost.count));
    textAds->SetText(watched.Label());
}

int OpenChestPanel::Missing() const { return GetPriceSubtractByAdsWatched(cost.count) - DataWrapperItem::GetItem(cost.id); }

void OpenChestPanel::CheckSpawnTut() {
    if (!tutObject && Missing() <= 0) tutObject = PassiveTutorialObject::Spawn(Hint::openChest, openChestBtn->Object());
}

void OpenChestPanel::OnClickOpen() {
    if (!openChest) return;
    if (Missing() > 0) return OfferWhatIsMissing();
    const auto open = std::exchange(openChest, nullptr);
    const int price = GetPriceSubtractByAdsWatched(cost.count);
    DataWrapperItem::RemoveItem(cost.id, price);
    GameUtils::LogCurrencySpend(cost.id, "open_chest", price);
    CancelInvoke(hintCall);
    DataWrapperTutorialDialog::CompletePassiveTutorial(Hint::openChest);
    open();
}

void OpenChestPanel::OfferWhatIsMissing() {
    if (cost.id == Constants::ID::GEM_ID) return OpenGemOffers();
    ResourceMissingSingle::Instance()->Show(cost.id, Missing(), IfAlive(this, [this] { OnClickOpen(); }));
}

void OpenChestPanel::OnWatchAds() {
    if (!openChest) return;
    if (watched.Add()) std::exchange(openChest, nullptr)();
    ShowPrice();
}

// Opens the popup again if needed, because the last video may end after it was closed.
void OpenChestPanel::PopupGiftInit(const std::vector<CountObject>& rewards) {
    if (!IsOpen()) Open();
    btnAds->CanOpenBuyTicketUI = false;  // no ticket shop above the open chest; reset when the button is shown again
    popup->SetActive(false);
    AudioManager::PlaySfx(openClip);
    popupOpen->Init(rewards, boxId, "open_chest");
}

void OpenChestPanel::OnTweenComplete() {
    popupOpen->Settle();
    Popup::OnTweenComplete();
    if (onClose) onClose();
}

void OpenChestPanel::OnEnabled() {
    Popup::OnEnabled();
    MessageManager::SubscribeWhileEnabled(QenMessageType::OnOpenTutorial, this);
}
