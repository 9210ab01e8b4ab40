// A minimal SaveCompanion for tests. It stores a number of hammers and the month to which they belong.
#pragma once

#include "game/save/SaveCompanion.h"
#include "runtime/base/Json.h"

// Everything depends on the month in the record: while it is 0, there is no file name and no cloud
// collection, and the companion is not running. Start() fills the record, Text() and Load() carry
// it through JSON, and Drop() returns it to the empty state.
struct SavedHammers : Referable, SaveCompanion {
    struct Record {
        int month = 0;  // 0: no record
        int hammers = 0;
        bool isOver = false;
        FIELDS(Record, month, hammers, isOver)
    } record;
    bool mayBePosted = true;

    void Start(int month, int hammers) { record = {month, hammers, false}; }
    std::string Month() const { return "T" + std::to_string(record.month) + "_2026"; }

    std::string FilePrefix() const override { return "HammerData_"; }
    // After Start(5, 3) this is "HammerData_T5_2026.dat"; the number of hammers plays no part in
    // it.
    std::string FileName() const override { return record.month ? FilePrefix() + Month() + ".dat" : ""; }
    std::string Text() const override { return ToJson(record); }
    bool IsRunning() const override { return record.month && !record.isOver; }
    void Load(const std::string&, const std::string& text) override { record = FromJson<Record>(text); }
    void Drop() override { record = {}; }
    std::string CloudCollection() const override { return record.month && mayBePosted ? "Hammers_" + Month() : ""; }
};
