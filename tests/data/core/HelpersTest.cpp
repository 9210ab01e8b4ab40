/*
 * Checks small helpers without game content: formatting of durations, day boundaries, Roman
 * numerals, nonces, capitalization, enum names, saved amounts and a sorted set. The tests are
 * independent of each other and compare exact results, including those for empty, negative and
 * malformed input. The fixture supplies the list of logged errors, which the test of amounts
 * inspects.
 */
#include "game/core/CountObject.h"
#include "game/core/EfficientSortedSet.h"
#include "game/core/Utils.h"
#include "game/save/GameUtils.h"
#include "runtime/scene/FieldValue.h"
#include "tests/support/RunTest.h"

enum class Side { Left, Right };
// Lists the names by which text is converted to values of Side.
ENUM_NAMES(Side, Left, Right)

namespace {
struct HelpersTest : RunTest {};

TEST_F(HelpersTest, DurationsAreFormattedForPlayers) {
    // FormatTime takes minutes, while the functions below take seconds: 125 minutes are 2h 05m.
    EXPECT_EQ(Utils::FormatTime(125), "2h 05m 00s");
    EXPECT_EQ(Utils::FormatTime(59), "59m 00s");
    EXPECT_EQ(Utils::FormatTimeSecond(3599), "59m 59s");
    EXPECT_EQ(Utils::FormatTimeSecond(3600), "1h 00m 00s");
    // The sign stays with the seconds and uses up none of the two padded digits.
    EXPECT_EQ(Utils::FormatTimeSecond(-5), "00m -05s");
    // 90061 is 86400 + 3600 + 60 + 1. Once days are shown the seconds are dropped.
    EXPECT_EQ(Utils::FormatTimeDay(90061), "1d 01h 01m");
    EXPECT_EQ(Utils::FormatTimeDay(3661), "01h 01m 01s");
    // The first number is displayed. Against 100000 the text turns red instead of taking the
    // requested colour; against 4000 it keeps that colour.
    EXPECT_EQ(Utils::FormatTimeToDisplay(3600, 100000, "FFFFFF"), "<color=#E42923>1h 00m</color>");
    EXPECT_EQ(Utils::FormatTimeToDisplay(3599, 4000, "FFFFFF"), "<color=#FFFFFF>59m 59s</color>");
    EXPECT_EQ(Utils::FormatTimeToDisplay(90061, 90061, "FFFFFF"), "<color=#FFFFFF>1d 01h 01m</color>");
}

TEST_F(HelpersTest, NextMidnightIsAlwaysInFuture) {
    // This is 20459 times 86400 seconds, so it falls exactly on midnight in UTC.
    constexpr std::int64_t midnight = 1767657600;
    EXPECT_EQ(Utils::GetNextDayUnixTime(midnight - 1), midnight);
    // At midnight itself the following one is returned, a full day later.
    EXPECT_EQ(Utils::GetNextDayUnixTime(midnight), midnight + 86400);
}

TEST_F(HelpersTest, RomanNumeralsAndNoncesAreGenerated) {
    // 1994 is composed of M, CM, XC and IV. Zero gives an empty text, and 4000 is out of range.
    EXPECT_EQ(Utils::ToRoman(1994), "MCMXCIV");
    EXPECT_EQ(Utils::ToRoman(0), "");
    EXPECT_THROW(Utils::ToRoman(4000), WrongValueError);
    const std::string nonce = Utils::GenerateRandomString(32);
    EXPECT_EQ(nonce.size(), 32u);
    EXPECT_EQ(nonce.find('W'), std::string::npos);
    // This is the well-known SHA-256 digest of "abc", expected in lower-case hexadecimal.
    EXPECT_EQ(Utils::GenerateSHA256NonceFromRawNonce("abc"), "ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad");
}

TEST_F(HelpersTest, FirstLetterIsCapitalized) {
    EXPECT_EQ(GameUtils::CapitalizeFirstLetter("wood"), "Wood");
    // In UTF-8 this letter takes two bytes, so changing the first char alone would not work.
    EXPECT_EQ(GameUtils::CapitalizeFirstLetter("árbol"), "Árbol");
    EXPECT_EQ(GameUtils::CapitalizeFirstLetter("3 trees"), "3 trees");
    EXPECT_EQ(GameUtils::CapitalizeFirstLetter(""), "");
}

TEST_F(HelpersTest, EnumValueIsFoundOnlyByExactName) {
    EXPECT_EQ(Utils::ConvertStringToEnum<Side>("Right"), Side::Right);
    EXPECT_THROW(Utils::ConvertStringToEnum<Side>("right"), WrongValueError);
}

TEST_F(HelpersTest, AmountsAreSavedAsTextAndOldFormatsAreRead) {
    EXPECT_EQ(ToJson(CountObject("ss_000", 70)), R"({"id":"ss_000","count":"70"})");
    // The argument is inserted as raw JSON, so callers choose between a quoted text and a bare
    // number.
    const auto amount = [](const std::string& text) { return FromJson<CountObject>("{\"id\":\"m_21\",\"count\":" + text + "}").count; };
    EXPECT_EQ(amount("\"-5\""), 0) << "a negative cost would pay the player";
    EXPECT_EQ(amount("12"), 12);
    // XOROperator produces the old scrambled form. Reading stops at the "c", so 345 remains of
    // "345c99".
    EXPECT_EQ(amount(ToJson(Utils::XOROperator("345c99"))), 345);
    // Checked at this point because the next amount is unreadable: it falls back to 1 and logs an
    // error.
    EXPECT_TRUE(errors.empty());
    EXPECT_EQ(amount(ToJson(Utils::XOROperator("wood"))), 1);
    EXPECT_EQ(errors, std::vector<std::string>{"Can not parse value of wood after deserializing"});
}

TEST_F(HelpersTest, SortedSetSupportsEqualRanksAndRangeQueries) {
    struct Compare {
        // Only the tens decide the rank, so 10 and 11 are equal in order but remain different
        // elements.
        int operator()(int a, int b) const { return a / 10 - b / 10; }
    };
    EfficientSortedSet<int, Compare> set(8);
    EXPECT_THROW(set.Min(), WrongValueError);
    for (const int number : {50, 90, 10, 70, 30}) EXPECT_TRUE(set.Add(number));
    EXPECT_FALSE(set.Add(50));
    // The upper bound comes first and the result is descending. Bounds are inclusive and need not
    // be elements; given the other way round they yield nothing.
    EXPECT_EQ(set.GetRange(80, 20), (std::vector<int>{70, 50, 30}));
    EXPECT_EQ(set.GetRange(70, 30), (std::vector<int>{70, 50, 30}));
    EXPECT_EQ(set.CountInRange(30, 70), 0);
    EXPECT_EQ(set.GetRange(60, 60), std::vector<int>());
    EXPECT_TRUE(set.Add(11));
    EXPECT_EQ(set.Count(), 6);
    // Among equal ranks exactly the given element must go: 11 stays and becomes the minimum.
    EXPECT_TRUE(set.Remove(10));
    EXPECT_EQ(set.Min(), 11);
    EXPECT_EQ(set.Max(), 90);
    EXPECT_EQ(set.IndexOf(60), -1);
}
}
