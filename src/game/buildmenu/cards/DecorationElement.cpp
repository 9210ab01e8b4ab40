#include "game/buildmenu/cards/DecorationElement.h"

#include "game/buildmenu/NotiController.h"
#include "game/core/Constants.h"
#include "game/farm/decorations/Decoration.h"
#include "game/objects/moving/BuildingManager.h"
#include "game/objects/moving/MoveObjectUI.h"
#include "game/save/DataController.h"
#include "game/save/island/DataWrapperDecoration.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/save/player/DataWrapperStorage.h"
#include "game/shell/BuildMenu.h"
#include "game/shell/missing/ResourceShowInfo.h"
#include "game/shell/sprites/SpriteController.h"

REGISTER(DecorationElement)

void DecorationElement::InitData(const DecorationData& decoration) {
    data = decoration;
    Offer(data.id, data.id);
    iconCost->SetSprite(Sprite());
    SpriteController::ShowIcon(iconCost, data.cost.id);
    const bool yields = data.reward.count >= 1 && data.maxCharge >= 1;
    energyPanel->SetActive(yields);
    if (!yields) return;
    textEnergy->SetText("+ " + std::to_string(std::int64_t(data.reward.count) * data.maxCharge));
    SpriteController::ShowIcon(iconReward, data.reward.id);
}

int DecorationElement::Total() const {
    return DataWrapperStorage::GetObjectInStorage(id)->count + int(DataWrapperDecoration::GetAllDecorationStateOnMap(id).size());
}

bool DecorationElement::CostsVideos() const { return data.cost.id == Constants::ID::AD_ID; }
int& DecorationElement::WatchedVideos() const { return DataWrapperDecoration::GetDecorationAdsWatched(id)->count; }

void DecorationElement::Refresh() {
    ShowPrice();
    ShowLock(data.unlockLevel);
    ShowCount(Total(), data.maxQuantity);
    ShowAdsStatus();
    noti->SetActive(NotiController::IsNew(BuildMenu::BuyDecor, id));
}

// A price in items is shown with how many the player has. If that is too few, the button only shows where to find the item.
void DecorationElement::ShowPrice() {
    const bool takesGems = data.cost.id == Constants::ID::GEM_ID;
    btnGems->Object().SetActive(takesGems);
    btnBuy->SetActive(!takesGems && !CostsVideos());
    if (CostsVideos()) return;
    btnGems->Show(data.cost.id, data.cost.count);
    const int owned = DataWrapperItem::GetItem(data.cost.id);
    const bool isEnough = owned >= data.cost.count;
    btnBuy->Get<Image>()->SetSprite(isEnough ? "UI/button_big_green" : "UI/button_big_cream");
    const std::string have = std::to_string(owned), need = "/" + std::to_string(data.cost.count);
    textPrice->SetText(isEnough ? have + need : "<color=#E42923>" + have + "</color><color=#603A1C>" + need + "</color>");
}

void DecorationElement::ShowAdsStatus() {
    const int watched = CostsVideos() ? WatchedVideos() : 0;
    textAds->SetText(std::to_string(watched) + "/" + std::to_string(data.cost.count));
    btnAds->Object().SetActive(CostsVideos() && watched < data.cost.count);
    textAdsOwn->SetActive(CostsVideos() && watched >= data.cost.count);
}

void DecorationElement::OnWatchAdsCompleted() {
    ++WatchedVideos();
    ShowAdsStatus();
    DataController::SaveData(true);
}

void DecorationElement::OnClick() {
    if (CostsVideos() && WatchedVideos() < data.cost.count) return btnAds->OnClick();
    if (data.cost.id == Constants::ID::GEM_ID && !CanPayGems(data.cost.count, "")) return;
    CloseBuildMenu();
    if (!CostsVideos() && DataWrapperItem::GetItem(data.cost.id) < data.cost.count) return ResourceShowInfo::Instance()->Show(data.cost.id);
    MoveableObject::StartPlacing(id, BuildingManager::GetGridObjectParent<Decoration>());
    if (!CostsVideos()) MoveObjectUI::Instance()->RequireForYes(data.cost);
    MoveObjectUI::Instance()->SubscribeYesCallBack([bought = data] { PayFor(bought); });
}

void DecorationElement::PayFor(const DecorationData& decoration) {
    if (decoration.cost.id == Constants::ID::AD_ID) DataWrapperDecoration::GetDecorationAdsWatched(decoration.id)->count = 0;
    else Pay(decoration.cost, "decoration_" + decoration.id);
    DataController::SaveData(true);
}
