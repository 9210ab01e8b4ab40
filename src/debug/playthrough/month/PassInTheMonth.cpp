// The pass of an island. The simulated player stays at home, so the pass of Glowcap Isle is added as if they had been there.
#include "debug/playthrough/month/Month.h"
#include "game/quests/side/SideQuestRun.h"
#include "game/save/DataController.h"
#include "game/save/offers/DataWrapperIAP.h"
#include "game/save/quests/DataWrapperQuest.h"

namespace {
constexpr int island = 103;

Routine BuyPass() {
    if (SideQuestRun(island)) co_return;
    DataWrapperQuest::InitSideQuest(island);
    DataWrapperIAP::BuyIAP(SideQuestRun(island).data->premiumPackName);
    DataController::SaveData(true);
}

std::string MissingOfPass() { return SideQuestRun(island).state->completed ? "" : "it has not ended"; }

std::string Pass() {
    const SideQuestRun run(island);
    return !run || run.state->completed ? "" : "a pass until " + std::to_string(run.EndTime());
}

const SimulatedFeature explorer({.name = "island's pass", .visit = &BuyPass, .missing = &MissingOfPass, .holds = &Pass});
}
