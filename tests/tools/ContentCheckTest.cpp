#include "tests/tools/ToolTest.h"

#include <regex>

using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;

namespace {
class ContentCheckTest : public ToolTest {
protected:
    ContentCheckTest() {
        Write("texts/Config/ConfigMapDatas.json", R"([{"mapId": 1}])");
        Write(
            "art/all.json",
            R"({"sprites": {"Icons/ss_000.png": "star", "Icons/ss_001.png": "star", "Icons/ss_002.png": "star", "Icons/ss_003.png": "star", "Icons/ss_004.png": "star",
            "Icons/ss_005.png": "star", "Icons/ss_996.png": "star", "Icons/ss_999.png": "star", "Icons/tribal_point.png": "star", "Icons/decor_quest_exp.png": "star"}})");
        Write("strings/en/common.json", R"({"name_island_1": "Home"})");
    }
    std::vector<std::string> Mistakes(const std::string& options = "") {
        std::vector<std::string> mistakes;
        std::istringstream complaints(std::regex_replace(Run(CHECKCONTENT, options + " ."), std::regex("\\./"), ""));
        for (std::string line; std::getline(complaints, line);) mistakes.push_back(line);
        return mistakes;
    }
};

TEST_F(ContentCheckTest, ValidContentHasNoErrors) { EXPECT_THAT(Mistakes(), IsEmpty()); }

TEST_F(ContentCheckTest, UnknownMembersNamesAndWrongValuesAreReportedWithLine) {
    Write("texts/Map_1/Configs/ConfigQuests.json", R"([
  {"id": "q1_01", "mapId": 1, "type": 1, "requirement": {"id": "ss_000", "count": "3"}},
  {"id": "q1_02", "mapId": 7, "type": 1, "requirement": {"id": "m_99", "count": "3"}},
  {"id": "q1_03", "mapId": 1, "type": 1, "requirement": {"id": "ss_000", "count": 3}},
  {"id": "q1_04", "previous": ["q1_01", "q9_99"], "type": 1, "requirement": {"id": "ss_000", "count": "1"}},
  {"id": "q1_05", "levle": 3, "exp": "5", "type": 1, "requirement": {"id": "ss_000", "count": "1"}},
  {"id": "q1_01", "type": 1, "requirement": {"id": "ss_000", "count": "1"}}
])");
    const std::string file = "texts/Map_1/Configs/ConfigQuests.json:";
    EXPECT_THAT(
        Mistakes(),
        ElementsAre(file + "3: there is no island or planned island \"7\"", file + "3: there is no item, currency or decoration \"m_99\"",
                    file + "4: the count of \"requirement\" should be a number in quotes", file + "5: there is no quest \"q9_99\"",
                    file + "6: \"exp\" should be a whole number", file + "6: QuestData has no member \"levle\"",
                    file + "7: the quest \"q1_01\" exists already, see " + file + "2"));
}

// The author of a new event gets a list of everything that is missing, and of the files where it belongs.
TEST_F(ContentCheckTest, MissingPartsOfMilestoneEventAreReported) {
    const std::string text = "texts/Config/ConfigLiveops/liveops_big_catch.json";
    Write(text, R"({
  "eventId": "liveops_big_catch",
  "duration": 60,
  "milestones": [
    {"index": 0, "point": 5, "reward": {"id": "ss_000", "count": "1"}}
  ]
})");
    Write("code/Ladders.cpp", "");
    const auto lacks = [&](int line, const std::string& what, const std::string& home) {
        return text + ":" + std::to_string(line) + ": there is no " + what + ", which belongs in " + home;
    };
    EXPECT_THAT(
        Mistakes("--code code"),
        testing::IsSupersetOf({lacks(2, "dialog \"ds_liveops_big_catch\"", "texts/Dialogs/liveops.json"),
                               lacks(2, "icon in the HUD \"liveops/BigCatchIcon\"", "templates/hud/UIPlay.xml"),
                               lacks(2, "object with the template \"tutorials/tt_liveops_big_catch\"", "templates/tutorials/Tutorials.xml"),
                               lacks(2, "sprite \"Events/liveops_big_catch_end\"", "art/events.json"),
                               lacks(2, "string \"name_liveops_big_catch\"", "strings/*/events.json"),
                               lacks(2, "template \"liveops/BigCatchIcon\"", "templates/liveops/BigCatchIcon.xml"),
                               lacks(2, "template \"popups/liveops/LiveopsBigCatchUI\"", "templates/popups/liveops/LiveopsBigCatchUI.xml"),
                               lacks(2, "entry in an event line for \"liveops_big_catch\"", "texts/Config/ConfigLoopLiveops.json"),
                               lacks(2, "tutorial \"tt_liveops_big_catch\"", "templates/tutorials/Tutorials.xml"),
                               lacks(5, "string \"liveops_big_catch_des_1\"", "strings/*/events.json"),
                               text + ":2: no code gives points for \"liveops_big_catch\": it needs a source file in game/liveops"}));

    Write("code/Ladders.cpp", "BigCatch() : MilestoneEvent(\"liveops_big_catch\") {}");
    Write("texts/Config/ConfigLoopLiveops.json", R"([{"lineId": 1, "events": [{"id": "liveops_big_catch", "delay": 1}]}])");
    Write("texts/Dialogs/liveops.json", R"([{"id": "ds_liveops_big_catch", "dialogs": []}])");
    Write("strings/en/events.json", R"({"name_liveops_big_catch": "Big catch", "liveops_big_catch_des_1": "A fish!"})");
    Write("art/events.json", R"({"sprites": {"Events/liveops_big_catch_end": "star"}})");
    Write("templates/tutorials/Tutorials.xml", R"(<template><object name="All">
  <TutorialController><tutorials id="tt_liveops_big_catch"/></TutorialController>
  <object template="tutorials/tt_liveops_big_catch"/>
</object></template>)");
    Write("templates/hud/UIPlay.xml",
          R"(<template><object name="UIPlay"><RemoteIconSpawner iconAddress="liveops/BigCatchIcon"/></object></template>)");
    for (const std::string path : {"liveops/BigCatchIcon", "popups/liveops/LiveopsBigCatchUI", "tutorials/tt_liveops_big_catch"})
        Write("templates/" + path + ".xml", R"(<template><object name="It"/></template>)");
    EXPECT_THAT(Mistakes("--code code"), Not(Contains(HasSubstr("big_catch"))));

    Write("texts/Config/ConfigLiveops/Card/liveops_big_catch.json", R"({"eventId": "liveops_exp"})");
    EXPECT_THAT(Mistakes(), Contains(HasSubstr("\"eventId\" should be \"liveops_big_catch\"")));
}

TEST_F(ContentCheckTest, MissingDescriptionOfPassPrizeIsReported) {
    Write("texts/SideQuest/side_quest_3.json",
          R"({"mapId": 3, "milestones": [{"point": 10, "rewardPremium": {"id": "ss_000", "quantity": 1, "hasDescription": true}}]})");
    Write("art/pass.json", R"({"sprites": {"Icons/sq_3_icon.png": "star"}})");
    EXPECT_THAT(Mistakes(), ElementsAre("texts/SideQuest/side_quest_3.json:1: there is no string \"des_ss_000\""));
    Write("strings/en/items.json", R"({"des_ss_000": "Strength for work."})");
    EXPECT_THAT(Mistakes(), IsEmpty());
}

TEST_F(ContentCheckTest, BundleSpriteUsedOutsideItsIslandIsReported) {
    Write("art/bundles/Map_3.json", R"({"sprites": {"Scenery/gate": "star", "minerals_3.png[r_21]": "star"}})");
    Write("texts/level_bundle_data.json", R"([{"level": 6, "bundleTag": "Map_3"}])");
    Write("templates/Gate.xml", R"(<template><object name="Gate"><SpriteRenderer sprite="Scenery/gate"/></object></template>)");
    Write("scenes/MAP_3.xml",
          R"(<scene><object name="Gate" template="Gate"><MapManager mineralMetaTexture="minerals_3"/></object></scene>)");
    EXPECT_THAT(Mistakes(), IsEmpty());

    Write("scenes/MAP_1.xml", R"(<scene><object name="Island"><MapManager mineralMetaTexture="minerals_3"/></object></scene>)");
    Write("templates/Popup.xml", R"(<template><object name="Popup"><Popup prize="Gate"/></object></template>)");
    Write("texts/Map_1/Configs/ConfigMaterials.json", R"([{"id": "m_21"}])");
    Write("strings/en/items.json", R"({"name_m_21": "Wood", "des_m_21": "Timber."})");
    Write("art/bundles/Map_4.json", R"({"sprites": {"Icons/m_21.png": "star", "Gameplay/m_21.png": "star"}})");
    EXPECT_THAT(Mistakes(),
                ElementsAre(HasSubstr("\"Gameplay/m_21.png\" is also shown outside of Map_4"),
                            HasSubstr("\"Icons/m_21.png\" is also shown outside of Map_4"),
                            HasSubstr("no entry in level_bundle_data for \"Map_4\""),
                            "scenes/MAP_1.xml:1: \"minerals_3\" needs the bundle Map_3, but is shown by scenes/MAP_1.xml",
                            "templates/Gate.xml:1: \"Scenery/gate\" needs the bundle Map_3, but is shown by templates/Popup.xml"));
}

TEST_F(ContentCheckTest, QuestTargetThatCannotBeFoundNeedsFocusCell) {
    Write("texts/Map_1/Configs/ConfigQuests.json",
          R"([{"id": "q1_01", "mapId": 1, "type": 1, "requirement": {"id": "pb_1", "count": "1"}}])");
    EXPECT_THAT(Mistakes(), testing::Contains(HasSubstr("cannot show the way to pb_1")));
}

TEST_F(ContentCheckTest, ZoneQuestNeedsIconAndFocusCell) {
    Write("texts/Map_1/Configs/ConfigQuests.json",
          R"([{"id": "q1_01", "mapId": 1, "type": 5, "requirement": {"id": "q1_01", "count": "1"}}])");
    EXPECT_THAT(Mistakes(), testing::UnorderedElementsAre(HasSubstr("needs a \"focusCell\""), HasSubstr("Icons/q1_01.png")));
}

TEST_F(ContentCheckTest, ItemNeedsSpriteAndStringsInEveryLanguage) {
    Write("texts/Map_1/Configs/ConfigMaterials.json", R"([{"id": "m_21"}])");
    Write("strings/es/common.json", R"({"name_island_1": "Casa", "name_m_21": "Madera"})");
    EXPECT_THAT(Mistakes(), ElementsAre("strings/en/common.json:1: \"name_m_21\" of strings/es/common.json:1 is missing here",
                                        "texts/Map_1/Configs/ConfigMaterials.json:1: there is no sprite \"Icons/m_21.png\"",
                                        "texts/Map_1/Configs/ConfigMaterials.json:1: there is no string \"des_m_21\""));
}

TEST_F(ContentCheckTest, PickBoxNeedsPrefixContentAndSource) {
    Write("texts/Config/ConfigPickBox.json", R"([{"id": "box_1", "rewards": []}])");
    EXPECT_THAT(Mistakes(), testing::IsSupersetOf({HasSubstr("should begin with \"pb_\""), HasSubstr("the pick box is empty"),
                                                   HasSubstr("there is no reward that gives \"box_1\"")}));
}

TEST_F(ContentCheckTest, OffersNeedPacksAmountsAndValidNumbers) {
    Write("texts/iap_packs.json", R"({"packs": [{"name": "gems_1", "id": "cheap", "items": ["ss_001", "ss_999"]}]})");
    Write("texts/iap_tiers.json", R"([{"id": "cheap", "price": 0}])");
    Write("texts/piggy_bank.json", R"({"energyRate": 0.1, "gemRate": 10, "tiers": [{"tier": 2}]})");
    Write("texts/ConfigSaleConversion.json", R"({"toolPacks": [{"index": 1}]})");
    Write("texts/ConfigSaleDeepSea.json", R"({"rewardsData": [{"index": 1}]})");
    Write("texts/Config/ConfigGrowthPack1.json", R"([{"id": 1}])");
    Write("texts/Config/ConfigGrowthPack2.json", R"([{"id": 1}])");
    EXPECT_THAT(Mistakes(),
                testing::IsSupersetOf({HasSubstr("one amount for each item"), HasSubstr("cannot contain ss_999"),
                                       HasSubstr("a price must be above 0"), HasSubstr("\"flash_energy_7\""), HasSubstr("\"piggy_bank_2\""),
                                       HasSubstr("at least 1"), HasSubstr("toolPacks needs a row with the index 11"),
                                       HasSubstr("index must count up from 0"), HasSubstr("reward of a fund \"1\" exists already")}));
}

TEST_F(ContentCheckTest, SaleBundleMustBeCheaperThanPartsAndStateDiscount) {
    Write("texts/iap_tiers.json", R"([{"id": "two", "price": 1.99}, {"id": "five", "price": 4.99}, {"id": "seven", "price": 6.98}])");
    const auto mistakesWith = [&](const std::string& bundle) {
        Write("texts/iap_packs.json", R"({"packs": [{"name": "sale_bomb_1", "id": "two", "items": ["ss_000"], "amounts": [10]},
            {"name": "sale_bomb_2", "id": "five", "items": ["ss_000", "ss_001"], "amounts": [20, 1]},
            {"name": "sale_bomb_4", "items": ["ss_000", "ss_001"], )" +
                                          bundle + "}]}");
        return Mistakes();
    };
    EXPECT_THAT(mistakesWith(R"("id": "five", "sale": 29, "amounts": [30, 1])"), Not(Contains(HasSubstr("bundle"))));
    EXPECT_THAT(mistakesWith(R"("id": "five", "sale": 35, "amounts": [30, 1])"), Contains(HasSubstr("\"sale\" should be 29")));
    EXPECT_THAT(mistakesWith(R"("id": "seven", "sale": 35, "amounts": [30, 1])"), Contains(HasSubstr("not cheaper than its parts")));
    EXPECT_THAT(mistakesWith(R"("id": "five", "sale": 29, "amounts": [30, 0])"), Contains(HasSubstr("the same as its parts")));
}

TEST_F(ContentCheckTest, RecipeUnlockedBeforeItsBuildingIsReported) {
    Write("texts/Map_1/Configs/ConfigBuildings.json", R"([{"id": "b_04", "level": 1, "unlockLevel": 2, "canCraft": ["t_01"]},
{"id": "b_04", "level": 2, "unlockLevel": 7, "canCraft": ["t_01", "t_08"]}])");
    Write("texts/Map_1/Configs/ConfigTools.json", R"([{"id": "t_01", "unlockLevel": 2},
{"id": "t_08", "unlockLevel": 5}])");
    const auto said = Mistakes();
    EXPECT_THAT(said, Contains("texts/Map_1/Configs/ConfigTools.json:2: no building can craft this before level 7"));
    EXPECT_THAT(said, Not(Contains(HasSubstr("before level 2"))));
}

TEST_F(ContentCheckTest, BrokenFilesAreReportedBeforeUnusedTexts) {
    Write("texts/Config/ConfigLevel.json", "[]");
    Write("texts/Config/ConfigLevels.json", "[\n{]");
    Write("templates/Tree.xml", "<template>\n<object></template>");
    EXPECT_THAT(Mistakes(), ElementsAre(HasSubstr("templates/Tree.xml:2: "), HasSubstr("texts/Config/ConfigLevels.json:2: ")));
    Write("texts/Config/ConfigLevels.json", "[]");
    Write("templates/Tree.xml", "<template/>");
    EXPECT_THAT(Mistakes(), ElementsAre("texts/Config/ConfigLevel.json:1: the game does not read a text of this name"));
}

TEST_F(ContentCheckTest, UnknownObjectOnIslandMapIsReported) {
    Write("islands/tiles.tsx", R"(<tileset/>)");
    Write("islands/island_1.tmx", R"(<map width="1" height="1" tilewidth="64" tileheight="32">
  <properties><property name="mapId" value="1"/><property name="originX" value="0"/><property name="originY" value="0"/></properties>
  <tileset firstgid="1" source="tiles.tsx"/>
  <objectgroup>
    <object id="1" name="r_99" type="resource" x="0" y="0"/>
    <object id="2" name="palm" type="prop" x="0" y="0"/>
  </objectgroup>
</map>)");
    EXPECT_THAT(Mistakes(), ElementsAre("islands/island_1.tmx:5: there is no resource \"r_99\"",
                                        "islands/island_1.tmx:5: there is no template \"objects/r_99\"",
                                        "islands/island_1.tmx:6: there is no sprite \"Scenery/palm\""));
}

TEST_F(ContentCheckTest, HelperPlacedInsideResourceIsReported) {
    Write("islands/tiles.tsx", R"(<tileset/>)");
    Write("islands/island_1.tmx", R"(<map width="2" height="1" tilewidth="64" tileheight="32">
  <properties><property name="mapId" value="1"/><property name="originX" value="0"/><property name="originY" value="0"/></properties>
  <tileset firstgid="1" source="tiles.tsx"/>
  <objectgroup>
    <object id="1" name="r_21" type="resource" x="16" y="16"><point/></object>
    <object id="2" name="Zach" type="character" x="20" y="10"><point/></object>
    <object id="3" name="Peter" type="character" x="48" y="16"><point/></object>
  </objectgroup>
</map>)");
    const auto said = Mistakes();
    EXPECT_THAT(said, Contains("islands/island_1.tmx:6: Zach is placed inside r_21"));
    EXPECT_THAT(said, Not(Contains(HasSubstr("Peter is"))));
}

TEST_F(ContentCheckTest, UnknownNamesInScenesAndCodeAreReported) {
    Write("templates/kit/Panel.xml", R"(<template>
  <object name="Panel"><Image sprite="UI/panel"/><Text key="missing"/></object>
</template>)");
    Write("scenes/MAP_1.xml", "<scene>\n<object name=\"Panel\" template=\"kit/Panel\"/>\n<object template=\"kit/Title\"/></scene>");
    Write("settings.json", R"({"icon": "UI/app"})");
    Write("code/Shop.cpp", "\n// sells\nSell(\"m_98\", \"ss_000\", \"t0_0\", \"r_5_001\", \"qs_daophu1\");\n"
                           "const PurchaseHandler purchaseHandler(\"sale_lost_\", Forget);\nconst PurchaseHandler all(\"\", Forget);\n"
                           "text->SetKey(isOpen ? \"name_island_1\" : \"lost\");\ntext->SetKey(\"name_\" + id);");
    EXPECT_THAT(Mistakes("--code code"),
                ElementsAre("scenes/MAP_1.xml:3: there is no template \"kit/Title\"", "settings.json:1: there is no sprite \"UI/app\"",
                            "templates/kit/Panel.xml:2: there is no sprite \"UI/panel\"",
                            "templates/kit/Panel.xml:2: there is no string \"missing\"", HasSubstr("craftRate"), HasSubstr("mainCharacter"),
                            HasSubstr("several costs"), HasSubstr("qs_hoanthanhdao2"), "code/Shop.cpp:3: there is no item \"m_98\"",
                            "code/Shop.cpp:3: there is no quest \"qs_daophu1\"",
                            "code/Shop.cpp:4: there is no pack whose name begins with \"sale_lost_\"",
                            "code/Shop.cpp:6: there is no string \"lost\""));
}

TEST_F(ContentCheckTest, ButtonWithoutTouchAreaIsReported) {
    Write("templates/kit/Medal.xml", R"(<template>
  <object name="Medal"><object name="Picture"><Image catchesTouches="false"/></object></object>
</template>)");
    Write("scenes/MAP_1.xml", R"(<scene>
  <object name="First" template="kit/Medal"><Button/></object>
  <object name="Second" template="kit/Medal"><Button/><object name="Picture"><Image catchesTouches="true"/></object></object>
  <object name="FilledLater"><LayoutGroup/><Button/></object>
</scene>)");
    EXPECT_THAT(Mistakes(), ElementsAre("scenes/MAP_1.xml:2: the button \"First\" has no element that receives touches"));
}

TEST_F(ContentCheckTest, BuildingOrSuccessorWithoutTemplateIsReported) {
    Write("texts/Map_1/Configs/ConfigBuildings.json", R"([{"id": "b_07", "level": 1}])");
    Write("texts/Map_1/Configs/ConfigResources.json", R"([{"id": "r_21", "spawn": "r_22"}, {"id": "r_22"}])");
    EXPECT_THAT(Mistakes(), testing::IsSupersetOf({HasSubstr("no template \"objects/b_07\""), HasSubstr("no template \"objects/r_22\""),
                                                   HasSubstr("no sprite \"Gameplay/b_07x0.png\"")}));
}

TEST_F(ContentCheckTest, CreateFromMustMatchRewardsAndSuccessors) {
    const std::string fruits = "texts/Map_1/Configs/ConfigMaterials.json", trees = "texts/Map_1/Configs/ConfigResources.json";
    Write(fruits, R"([{"id": "m_27", "createFrom": ["r_30", "b_17"]},
  {"id": "m_28", "createFrom": ["r_31"]},
  {"id": "m_29"}])");
    Write(trees, R"([{"id": "r_30", "rewards": [{"id": "m_27", "count": "2"}], "spawn": "r_31"},
  {"id": "r_31", "randomRewards": [{"array": [{"id": "m_29", "count": "1"}]}]}])");
    const auto said = Mistakes();
    EXPECT_THAT(said, Contains(fruits + ":2: \"createFrom\" lists r_31, which does not give this"));
    EXPECT_THAT(said, Contains(fruits + ":3: \"createFrom\" should list what gives this, such as r_31"));
    EXPECT_THAT(said, Contains(trees + ":2: \"createFrom\" should list what gives this, such as r_30"));
    EXPECT_THAT(said, Not(Contains(HasSubstr("r_30, which does not"))));
}

TEST_F(ContentCheckTest, SpriteAliasOutsideBundleOfSpriteIsReported) {
    Write("art/bundles/Map_3.json", R"({"sprites": {"Scenery/gate": "star"}})");
    Write("texts/level_bundle_data.json", R"([{"level": 6, "bundleTag": "Map_3"}])");
    Write("texts/DuplicateAssetKey.json", R"([{"duplicateAssetKey": "Icons/gate.png", "sourceKey": "Scenery/gate"}])");
    EXPECT_THAT(Mistakes(), ElementsAre(HasSubstr("\"Scenery/gate\" needs the bundle Map_3")));
}

TEST_F(ContentCheckTest, ResourceForHelperWithoutJobsIsReported) {
    Write("templates/objects/Rock.xml", R"(<template><object name="Rock"><Mineral mainCharacter="Zach"/></object></template>)");
    EXPECT_THAT(Mistakes(), ElementsAre("templates/objects/Rock.xml:1: mainCharacter cannot be Zach"));
}

TEST_F(ContentCheckTest, MissingPartsOfMinigameEditionAreReported) {
    const std::string rows = "code/minigames/smash/SmashRows.h";
    Write(rows, "\n{.edition = {.eventName = \"smash\"}}");
    Write("templates/popups/minigames/StartAndEndUI.xml", R"(<template><object name="StartAndEndUI">
  <Image/><EditionPicture part="banner"/><object name="Won"><Text/><EditionText part="won"/></object>
</object></template>)");
    Write("scenes/Smash/Gameplay.xml", R"(<scene><object name="Board"><SmashBoard eventName="smash"/></object></scene>)");
    Write("templates/hud/UIPlay.xml", R"(<template><object><MinigameIcon eventName="smash"/></object></template>)");
    const auto lacks = [&](const std::string& what, const std::string& home) {
        return rows + ":2: there is no " + what + ", which belongs in " + home;
    };
    EXPECT_THAT(
        Mistakes("--code code"),
        testing::IsSupersetOf(
            {lacks("string \"smash_won\"", "strings/*/minigames.json"), lacks("sprite \"Minigames/smash_banner\"", "art/smash.json"),
             lacks("text \"Card/ConfigSmashReward\"", "texts/Card/ConfigSmashReward.json"),
             lacks("pack whose name begins with \"smash_sale_\"", "texts/iap_packs.json"),
             lacks("placement \"smash_hammer\"", "texts/ad_reward_settings.json"),
             lacks("dialog \"ds_breakegg_aprilfish\"", "texts/Dialogs/minigames.json"),
             lacks("tutorial \"tut_smash_easter\"", "templates/tutorials/Tutorials.xml"),
             lacks("decoration \"d_51\"", "texts/Config/ConfigDecorations.json"), lacks("icon \"Smash\"", "templates/hud/UIPlay.xml"),
             rows + ":2: there are no lessons, which belong in scenes/Smash/Gameplay.xml",
             rows + ":2: \"isBesideIsland\" should be true only if there is an OverlayScene in scenes/Smash/Gameplay.xml",
             lacks("music", "scenes/Smash/Gameplay.xml"),
             rows + ":1: there is no board with its eventName, which belongs in scenes/FindGame_Pearl/Gameplay.xml",
             rows + ":1: there is no \"shell/Interface\" for its popups, which belongs in scenes/FindGame_Pearl/Gameplay.xml"}));

    Write("templates/tutorials/tut_smash_easter.xml",
          R"(<template><object name="Way"><on target="@LowerStrip/Pearl"/></object></template>)");
    Write("texts/ConfigSmashReward.json", R"({"milestones": [], "saleTiers": [{"index": 0, "packName": "pearl_sale_1"}]})");
    EXPECT_THAT(Mistakes("--code code"), testing::IsSupersetOf({HasSubstr("does not point to \"@LowerStrip/Smash\""),
                                                                HasSubstr("must begin with \"smash_sale_\"")}));
}

TEST_F(ContentCheckTest, PrizesDuringAlbumMayDifferOnlyByCards) {
    const auto prizes = [](const std::string& count, const std::string& more) {
        return R"([{"level": 1, "prizes": [{"id": "ss_000", "count": )" + count + R"(}, {"id": "ss_001", "count": 1})" + more + "]}]";
    };
    const std::string card = R"(, {"id": "card_pack_1", "count": 1})";
    const auto said = [&] {
        std::vector<std::string> mistakes = Mistakes();
        std::erase_if(mistakes, [&](const std::string& mistake) { return mistake.find("without the album") == std::string::npos; });
        return mistakes;
    };
    for (const std::string folder : {"texts/", "texts/Config/ConfigLiveops/"}) {
        const std::string file = folder + "Card/prizes.json";
        Write(folder + "prizes.json", prizes("5", ""));
        Write(file, prizes("5", card));
        EXPECT_THAT(said(), IsEmpty());
        Write(file, prizes("6", card));
        EXPECT_THAT(said(), ElementsAre(file + ":1: this is 5 in the version without the album: only cards may differ"));
        Write(file, prizes("5", R"(, {"id": "ss_002", "count": 1})"));
        EXPECT_THAT(said(), ElementsAre(HasSubstr("apart from cards")));
        Write(file, R"([{"level": 1, "prizes": [{"id": "card_pack_1", "count": 1}, {"id": "ss_001", "count": 1}]}])");
        EXPECT_THAT(said(), IsEmpty()) << "a card may replace another prize";
    }
}
}
