#include "ToolTest.h"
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
        return Run(PACKART, "art pictures made");
    }
};

TEST_F(PackArtTest, TheGameFindsWhatTheArtMapNames) {
    ASSERT_EQ(Pack(R"("UI/bar": { "picture": "red.svg", "border": [8, 7, 6, 5] },
                      "UI/green": { "picture": "red.svg", "size": 80, "colours": { "face": "#00FF00" } },
                      "World/dot": { "picture": "dot.svg", "cells": 1 })"),
              "");
    const Atlas atlas(folder / "made");

    const AtlasSprite* bar = atlas.Find("UI/bar");
    ASSERT_TRUE(bar);
    EXPECT_EQ(std::pair(bar->width, bar->height), std::pair(40.0f, 20.0f));
    EXPECT_EQ(std::tuple(bar->borderLeft, bar->borderBottom, bar->borderRight, bar->borderTop), std::tuple(8.0f, 7.0f, 6.0f, 5.0f));
    EXPECT_NEAR(atlas.Find("World/dot")->WorldWidth(), 0.25, 0.02) << "clear margins belong to no world picture";
    EXPECT_EQ(atlas.Find("UI/baz"), nullptr);

    const std::vector<std::byte> pixels = atlas.ReadRows(0, atlas.FreeFrom());
    for (const AtlasArea& area : atlas.Find("UI/green")->areas) {
        const std::size_t corner = (std::size_t(area.y) * std::size_t(atlas.Width()) + area.x) * 4;
        EXPECT_EQ(std::vector(&pixels[corner], &pixels[corner + 4]),
                  (std::vector{std::byte(0), std::byte(255), std::byte(0), std::byte(255)}));
    }
}

TEST_F(PackArtTest, SmallOnScreenMeansASmallerPicture) {
    ASSERT_EQ(Pack(R"("a": "dot.svg")"), "");
    const Atlas atlas(folder / "made");
    const AtlasSprite& sprite = *atlas.Find("a");
    EXPECT_EQ(sprite.AreaFor(1000).width, sprite.areas[0].width);
    EXPECT_EQ(sprite.AreaFor(sprite.areas[1].width).width, sprite.areas[1].width);
    EXPECT_EQ(sprite.AreaFor(3).width, sprite.areas[2].width);
}

TEST_F(PackArtTest, AMistakeIsToldInOneLineWithFileAndKey) {
    const std::pair<const char*, const char*> cases[] = {
        {R"("a": "oak.svg")", R"(there is no picture "oak.svg")"},
        {R"("a": "evergreen tree")", R"(there is no picture "evergreen tree")"},
        {R"("a": { "picture": "red.svg", "sice": 3 })", R"(unknown member "sice")"},
        {R"("a": { "picture": "red.svg", "size": "big" })", R"("size" should be a number)"},
        {R"("a": { "picture": "red.svg", "border": [1, 2] })", R"("border" should be a list of 4 numbers)"},
        {R"("a": { "picture": "red.svg", "tint": "red" })", R"("red" is no colour such as "#8DCC5F" or, half clear, "#8DCC5F80")"},
    };
    for (const auto& [sprite, complaint] : cases) EXPECT_EQ(Pack(sprite), "art/sprites.json:3: a: " + std::string(complaint) + "\n");
    EXPECT_EQ(Pack("\"a\": \"red.svg\",\n\"a\": \"dot.svg\""), "art/sprites.json:4: a: is already made in art/sprites.json:3\n");
    EXPECT_THAT(Pack(R"("a": )"), testing::StartsWith("art/sprites.json:4: "));
}

TEST_F(PackArtTest, ADamagedAtlasIsRefused) {
    ASSERT_EQ(Pack(R"("a": "red.svg")"), "");
    std::filesystem::resize_file(folder / "made/atlas.index", 60);
    EXPECT_THROW(Atlas(folder / "made"), std::runtime_error);
    EXPECT_THROW(Atlas(folder / "nowhere"), std::runtime_error);
}
