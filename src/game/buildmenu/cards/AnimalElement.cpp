#include "game/buildmenu/cards/AnimalElement.h"

#include "game/buildmenu/NotiController.h"
#include "game/core/Constants.h"
#include "game/farm/animals/Animal.h"
#include "game/objects/moving/BuildingManager.h"
#include "game/objects/moving/MoveObjectUI.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/shell/BuildMenu.h"

REGISTER(AnimalElement)

void AnimalElement::InitData(const AnimalData& data) {
    animalData = data;
    Offer(data.id, data.id);
}

int AnimalElement::CountOnIsland() const {
    return int(std::ranges::count_if(DataWrapperInfo::CurrentMap().animalStates, [this](const auto& animal) { return animal->id == id; }));
}

bool AnimalElement::CostsGems() const { return IsDog() ? DataWrapperItem::GetItem(id) < 1 : CountOnIsland() == 1; }

bool AnimalElement::IsOnOffer() const {
    if (IsDog() && CostsGems() && !PlayerPrefController::HasDailyRewardEnded) return false;
    return CountOnIsland() < MostAnimals();
}

void AnimalElement::Refresh() {
    ShowCount(CountOnIsland(), MostAnimals());
    textPrice->SetText(std::to_string(animalData.gemPerOne));
    buyPanel->SetActive(CostsGems());
    freePanel->SetActive(!CostsGems());
    ShowLock(IsDog() ? 0 : animalData.unlockLevel);
    noti->SetActive(NotiController::IsNew(BuildMenu::Animal, id));
}

void AnimalElement::SpawnAnimal() {
    const int price = CostsGems() ? animalData.gemPerOne : 0;
    if (!IsOnOffer() || !CanPayGems(price, "")) return;
    CloseBuildMenu();
    MoveableObject::StartPlacing(id, BuildingManager::GetGridObjectParent<Animal>(), {.lookAbove = 0});
    MoveObjectUI::Instance()->RequireForYes({Constants::ID::GEM_ID, price});
    MoveObjectUI::Instance()->SubscribeYesCallBack([price, animal = id] {
        if (price > 0) Pay({Constants::ID::GEM_ID, price}, "animal_" + animal);
        if (!DataWrapperTutorialDialog::HasTutorialPlayed(Constants::ID::TUT_PIG))
            DataWrapperTutorialDialog::CompleteTutorial(Constants::ID::TUT_PIG);
    });
}
