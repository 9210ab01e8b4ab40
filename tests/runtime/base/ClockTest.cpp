#include "runtime/base/Clock.h"

#include "runtime/base/Run.h"
#include "tests/support/RunTest.h"

namespace {
TEST(Clock, SetUtcWorksWithoutSteppedClock) {
    const ::Run run;
    const UtcTime wanted = *ParseUtc("2026-01-05T10:00:00Z");
    Clock::SetUtc(wanted);
    const auto later = Clock::UtcNow() - wanted;
    EXPECT_GE(later, 0s);
    EXPECT_LT(later, 10s);
}
}
