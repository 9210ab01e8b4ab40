#include "ToolTest.h"
#include "runtime/base/Error.h"
#include "runtime/drawing/Atlas.h"

class PackArtTest : public ToolTest {
protected:
    PackArtTest() {
        Write("art/pictures.tsv", "1f332\tevergreen tree\n");
        Write(
            "art/svg/red.svg",
            R"(<svg xmlns="http://www.w3.org/2000/svg" width="40" height="20"><rect class="face" width="40" height="20" fill="#FF0000"/></svg>)");
        Write("art/svg/dot.svg",
              R"(<svg xmlns="http://www.w3.org/2000/svg" width="96" height="96"><circle cx="48" cy="48" r="12" fill="#FFFFFF"/></svg>)");
    }

    std::string Pack(const std::string& sprites) {
        Write("art/sprites.json", "{\n\"sprites\": {\n" + sprites + "\n}}");
        return Run(PACKART, "art/sprites.json pictures made/sprites.page");
    }
    Atlas Packed() const {
        Atlas atlas;
        atlas.AddPage(folder / "made/sprites.page");
        return atlas;
    }
};

TEST_F(PackArtTest, PackedSpritesMatchTheirDefinitions) {
    ASSERT_EQ(Pack(R"("UI/bar": { "picture": "red.svg", "border": [8, 7, 6, 5] },
                      "UI/green": { "picture": "red.svg", "size": 80, "colours": { "face": "#00FF00" } },
                      "World/dot": { "picture": "dot.svg", "cells": 1 },
                      "UI/flag": { "layers": "Icons/flag", "size": 80 },
                      "Icons/flag": { "layers": [{ "picture": "red.svg" }], "size": 40 })"),
              "");
    const Atlas atlas = Packed();

    const AtlasSprite* bar = atlas.Find("UI/bar");
    ASSERT_TRUE(bar);
    EXPECT_EQ(std::pair(bar->width, bar->height), std::pair(40.0f, 20.0f));
    EXPECT_EQ(std::tuple(bar->borderLeft, bar->borderBottom, bar->borderRight, bar->borderTop), std::tuple(8.0f, 7.0f, 6.0f, 5.0f));
    EXPECT_NEAR(atlas.Find("World/dot")->WorldWidth(), 0.25, 0.02) << "transparent margins of world sprites are cut off";
    EXPECT_EQ(std::pair(atlas.Find("Icons/flag")->width, atlas.Find("UI/flag")->width), std::pair(40.0f, 80.0f));
    EXPECT_EQ(atlas.Find("UI/baz"), nullptr);

    for (const std::size_t level : {0, 1, 2}) EXPECT_THAT(atlas.Find("UI/green")->Pixels(level), testing::Each(0xFF00FF00));
    EXPECT_THAT(bar->Pixels(0), testing::Each(0xFF0000FF));
}

TEST_F(PackArtTest, SmallSizeOnScreenSelectsSmallerLevel) {
    ASSERT_EQ(Pack(R"("a": "dot.svg")"), "");
    const Atlas atlas = Packed();
    const AtlasSprite& sprite = *atlas.Find("a");
    EXPECT_EQ(sprite.LevelFor(1000), 0u);
    EXPECT_EQ(sprite.LevelFor(float(sprite.levels[1].x)), 1u);
    EXPECT_EQ(sprite.LevelFor(3), 2u);
}

TEST_F(PackArtTest, ErrorsContainFileLineAndKey) {
    const std::pair<const char*, const char*> cases[] = {
        {R"("a": "oak.svg")", R"(there is no picture "oak.svg")"},
        {R"("a": "evergreen tree")", R"(there is no picture "evergreen tree")"},
        {R"("a": { "picture": "red.svg", "sice": 3 })", R"(unknown member "sice")"},
        {R"("a": { "picture": "red.svg", "size": "big" })", R"("size" should be a number)"},
        {R"("a": { "picture": "red.svg", "border": [1, 2] })", R"("border" should be a list of 4 numbers)"},
        {R"("a": { "layers": "b", "size": 3 })", R"("b" has no layers of its own in this file)"},
        {R"("a": { "picture": "red.svg", "tint": "red" })", R"("red" is not a colour such as "#8DCC5F" or, half transparent, "#8DCC5F80")"},
    };
    for (const auto& [sprite, complaint] : cases) EXPECT_EQ(Pack(sprite), "art/sprites.json:3: a: " + std::string(complaint) + "\n");
    EXPECT_EQ(Pack("\"a\": \"red.svg\",\n\"a\": \"dot.svg\""), "art/sprites.json:4: a: is already defined in art/sprites.json:3\n");
    EXPECT_THAT(Pack(R"("a": )"), testing::StartsWith("art/sprites.json:4: "));
}

TEST_F(PackArtTest, DamagedOrMissingAtlasIsRejected) {
    ASSERT_EQ(Pack(R"("a": "red.svg")"), "");
    const auto page = folder / "made/sprites.page";
    std::filesystem::resize_file(page, std::filesystem::file_size(page) - 4);
    EXPECT_THROW(Packed(), GameError);
    EXPECT_THROW(Atlas().AddPage(folder / "nowhere.page"), GameError);
}

TEST_F(PackArtTest, FullPageIsReported) {
    std::string sprites = R"("a": "red.svg")";
    for (int size = 1350; size < 1357; ++size)
        sprites += ",\"" + std::to_string(size) + R"(": { "picture": "red.svg", "size": )" + std::to_string(size) + "}";
    EXPECT_THAT(Pack(sprites), testing::StartsWith("art/sprites.json: this page is full"));
}
