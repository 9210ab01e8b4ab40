#include "game/save/DataController.h"
#include "tests/support/GameTest.h"

namespace {
struct SaveNoticeTest : GameTest {};

TEST_F(SaveNoticeTest, DamagedSaveIsReportedOnIsland) {
    StartNewGame();
    for (const int gems : {1, 2}) {
        DataWrapperItem::SetGem(gems);
        DataController::SaveData(true);
        DataController::CheckSaveData(true);
    }
    Files::Write(Files::DataFolder() / "data.dat", "scrambled eggs");
    Restart();
    EXPECT_EQ(Owned("ss_001"), 1);
    Await("Notify", Strings::Get("save_earlier"));
}

TEST_F(SaveNoticeTest, SaveErrorsDuringLoadingAreReportedInOrderOnIsland) {
    const Subscription loading = DataController::OnDataLoaded->Listen([] {
        DataController::OnSaveDamaged->Invoke("data.dat", false);
        DataController::OnSaveFailed->Invoke();
    });
    StartNewGame();
    Await("Notify", Strings::Get("save_lost"));
    Await("Notify", Strings::Get("save_failed"));
}
}
