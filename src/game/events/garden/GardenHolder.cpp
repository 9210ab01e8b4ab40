#include "game/events/garden/GardenHolder.h"

#include "game/catalog/events/GardenLook.h"
#include "game/core/JsonHelper.h"
#include "game/core/TextAssetHolder.h"

REGISTER(GardenHolder)

void GardenHolder::OnCreated() {
    Register(this);
    for (const auto& look : JsonHelper::ArrayFromJson<GardenLook>(TextAssetHolder::GetTextAssetContent("Config/GardenLooks"))) {
        const Handle<GardenObjectHolder> holder =
            look.id == ground->ID() ? ground : Instantiate(gardenObject, &Object())->Get<GardenObjectHolder>();
        holder->Stand(look);
        gardenObjectHolders.push_back(holder);
    }
}
