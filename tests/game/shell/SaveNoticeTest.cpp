#include "game/core/MessageManager.h"
#include "game/save/DataController.h"
#include "tests/support/GameTest.h"

namespace {
struct SaveNoticeTest : GameTest {};

TEST_F(SaveNoticeTest, ThePlayerHearsOfADamagedSaveOnTheIsland) {
    StartNewGame();
    for (const int gems : {1, 2}) {
        DataWrapperItem::SetGem(gems);
        DataController::SaveData(true);
        DataController::CheckSaveData(true);
    }
    Files::Write(Files::DataFolder() / "data.dat", "scrambled eggs");
    Restart();
    EXPECT_EQ(Owned("ss_001"), 1);
    MessageManager::SendMessage({QenMessageType::OnDoneLoadMap});
    EXPECT_EQ(TextOf("Notify"), Strings::Get("save_earlier"));
}
}
