// A fresh run for a benchmark: stepped time, all content, English.
#pragma once

#include "runtime/base/Clock.h"
#include "runtime/base/Content.h"
#include "runtime/base/Paths.h"
#include "runtime/base/Run.h"
#include "runtime/base/Strings.h"

struct BenchRun {
    BenchRun() {
        Clock::StartStepped(*ParseUtc("2026-01-05T10:00:00Z"));
        Content::SetFolders({"tests/content", Paths::Content(), Paths::MadeContent()});
        Strings::Select("en");
    }
    Run run;
};
