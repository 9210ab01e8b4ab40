// Base of the cloud tests: Ana's saves on several devices and in the cloud. Each save is recognised by its number of gems.
#pragma once

#include "game/online/cloud/FirebaseBackupController.h"
#include "game/save/DataController.h"
#include "game/save/island/DataWrapperMap.h"
#include "tests/support/WithAccount.h"

class CloudTest : public WithAccount<GameTest> {
protected:
    static Progress WithGems(int gems) { return {.level = 3, .items = {{"ss_001", gems}}}; }
    int Gems() const { return Owned("ss_001"); }
    static void SetGems(int gems) {
        DataWrapperItem::SetGem(gems);
        DataController::SaveData(true);
    }
    // Creates a save of the second island, recognised by `mark`, its only completed quest.
    static void VisitSecondIsland(const std::string& mark) {
        DataController::LoadMapData(2)->questsCompleted = {mark};
        DataWrapperMap::SetMapInitTimeStamp(2, 1);
        DataController::SaveAllData();
    }
    static std::string MarkOfSecondIsland() {
        const auto& marks = DataController::LoadMapData(2)->questsCompleted;
        return marks.empty() ? "" : marks.front();
    }

    // Starts the first device and signs in, which uploads two islands.
    void BeginSignedIn(int gems) {
        Begin(WithGems(gems));
        VisitSecondIsland("phone");
        SignIn();
        TapOverlayAway();
    }
    void Pause() {
        Away(1s);
        AwaitAnswers();
    }
    void Choose(const std::string& side) {
        Press("Panel/" + side);
        Press("Panel/Keep");
    }

    Json Fields(const std::string& path) const {
        const std::string lines = backend.Operate("documents", path);
        return lines.empty() ? Json() : Json::Parse(lines.substr(0, lines.find('\n')))["fields"];
    }
    int CloudGems(const std::string& user = "google-ana") const {
        const std::string text = Fields("Main/" + user)["data"].AsText();
        return text.empty() ? -1 : FindById(FromJson<GameData>(text).inventory, "ss_001")->count;
    }
    std::string CloudIsland(int id) const { return Fields("Map_" + std::to_string(id) + "/google-ana")["data"].AsText(); }
};
