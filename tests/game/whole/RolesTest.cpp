// Every role (an interface that a lower layer declares) must have a provider in the real game.
#include "game/core/OnlineServices.h"
#include "game/crafting/popup/CraftingUI.h"
#include "game/objects/Harvester.h"
#include "game/online/OnlineConnection.h"
#include "game/rewards/CardAlbum.h"
#include "game/rewards/RewardCounters.h"
#include "game/save/events/LiveopsScheduler.h"
#include "game/save/offers/PackCatalog.h"
#include "game/shell/BuildMenu.h"
#include "game/shell/CraftingView.h"
#include "game/shell/EventTutorialActions.h"
#include "game/shell/Mailbox.h"
#include "game/shell/SceneRoles.h"
#include "game/shell/bundles/RemoteAssets.h"
#include "tests/support/GameTest.h"

namespace {
template<class Role> bool IsInScene() { return bool(Scenes::FindFirst<Role>(true)); }
template<class Role> bool IsProvided() { return Service<Role>::Find() != nullptr; }

const std::map<std::string, bool (*)()> roles = {
    {"CraftingView", IsInScene<CraftingView>},
    {"BuildMenu", IsInScene<BuildMenu>},
    {"CardAlbum", IsInScene<CardAlbum>},
    {"Mailbox", IsInScene<Mailbox>},
    {"EventTutorialActions", IsInScene<EventTutorialActions>},
    {"GemAndEnergyOffers", IsInScene<GemAndEnergyOffers>},
    {"HarvesterRoster", IsInScene<HarvesterRoster>},
    {"LiveopsScheduler", IsProvided<LiveopsScheduler>},
    {"MainUIPart", IsInScene<MainUIPart>},
    {"OnlineServices", IsProvided<OnlineServices>},
    {"PackCatalog", IsProvided<PackCatalog>},
    {"RemoteAssets", IsProvided<RemoteAssets>},
    {"RewardCounters", IsInScene<RewardCounters>},
    {"SourceFinder", IsInScene<SourceFinder>},
    {"StorageView", IsInScene<StorageView>},
};

}

using RolesTest = GameTest;

TEST_F(RolesTest, EveryRoleHasProvider) {
    OnlineConnection::Start("");
    StartNewGame();
    CraftingUI::Instance();  // popups are created on first use
    std::set<std::string> withoutProvider;
    for (const auto& [name, isTaken] : roles)
        if (!isTaken()) withoutProvider.insert(name);
    EXPECT_THAT(withoutProvider, testing::IsEmpty());
}
