#include "game/buildmenu/tabs/TabDecoration.h"

#include "game/buildmenu/cards/DecorationElement.h"
#include "game/catalog/island/ConfigWrapperDecoration.h"

REGISTER(TabDecoration)

void TabDecoration::OnCreated() {
    for (const auto& decoration : SortedByUnlockLevel(ConfigWrapperDecoration::GetAllDecorationData()))
        if (decoration->maxQuantity != 0) AddCard<DecorationElement>().InitData(*decoration);
}
