#include "game/buildmenu/tabs/TabAnimal.h"

#include "game/buildmenu/cards/AnimalElement.h"
#include "game/catalog/island/ConfigWrapperAnimal.h"

REGISTER(TabAnimal)

void TabAnimal::OnCreated() {
    for (const auto& animal : ConfigWrapperAnimal::GetAllAnimals()) AddCard<AnimalElement>().InitData(*animal);
}
