#include "runtime/app/Options.h"

#include "runtime/app/Script.h"
#include "tests/support/RunTest.h"

namespace {
std::string ErrorOf(std::vector<const char*> arguments) {
    try {
        Options::Parse(arguments);
    } catch (const Options::Error& error) {
        return error.what();
    }
    return "";
}

TEST(Options, InvalidOptionsAreReported) {
    EXPECT_EQ(ErrorOf({"--headles"}), "unknown option --headles");
    EXPECT_EQ(ErrorOf({"--time", "monday"}), "--time monday is not a time such as 2026-01-05T10:00:00Z");
    EXPECT_EQ(ErrorOf({"--seed"}), "--seed needs a value");
    EXPECT_EQ(ErrorOf({"--size", "20"}), "--size 20 is not a size such as 1280x720");
    EXPECT_EQ(ErrorOf({"--service", "127.0.0.1:41234"}), "--service 127.0.0.1:41234 is not an address such as http://127.0.0.1:41234");
    EXPECT_EQ(ErrorOf({"--service", "http://127.0.0.1:41234"}), "");
    EXPECT_EQ(ErrorOf({"--headless", "--time", "2026-01-05T10:00:00Z", "--size", "2400x1080"}), "");
}

TEST(Options, AddressOfServiceMayEndWithSlash) {
    const std::vector<const char*> arguments{"--service", "http://127.0.0.1:41234/"};
    EXPECT_EQ(Options::Parse(arguments).service, "http://127.0.0.1:41234");
}

struct ScriptTest : RunTest {};

TEST_F(ScriptTest, UnknownCommandIsReportedWithLine) {
    Files::Write(folder / "play.txt", "# hello\nwait 1\njump over\n");
    try {
        Script script(folder / "play.txt");
        FAIL();
    } catch (const Script::Failure& failure) {
        EXPECT_EQ(failure.exitCode, 2);
        EXPECT_EQ(failure.what(), (folder / "play.txt:3: unknown command jump").string());
    }
}
}
