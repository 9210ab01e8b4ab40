#include "game/events/garden/GardenBuyTimeObject.h"

#include "game/events/garden/GardenBuyTimePanel.h"
#include "game/events/garden/GardenRun.h"

REGISTER(GardenBuyTimeObject)

Routine GardenBuyTimeObject::UpdateSignpostEverySecond() {
    for (;; co_await RealSeconds(1)) signpost->SetActive(bool(GardenRun::Unfinished()));
}

void GardenBuyTimeObject::OnClick() {
    if (const auto run = GardenRun::Unfinished()) GardenBuyTimePanel::Instance()->Show(run->id);
}
