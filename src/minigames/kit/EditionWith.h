// An edition with the record type of its game: `class SmashEdition : public EditionWith<SmashGameData, EnergyEdition>`.
// The record type provides `Milestone`, which returns the progress, and `Check`, which throws for impossible values.
#pragma once

#include "game/core/JsonHelper.h"
#include "game/save/files/JsonTypeCheck.h"
#include "minigames/kit/Edition.h"

template<class T, class Base = Edition>
class EditionWith : public Base {
public:
    // `more`: the remaining constructor arguments of `Base`.
    template<class... More>
    explicit EditionWith(const EditionRow& row, More&&... more) : Base(row, std::make_shared<T>(), std::forward<More>(more)...) {}
    T& Record() { return static_cast<T&>(Base::Record()); }
    const T& Record() const { return static_cast<const T&>(Base::Record()); }

    BackupHandler MakeBackupHandler() override {
        return CreateBackupHandler<T>(
            this->Row().backupCategory, [this] { return this->CollectionNow(); }, [this] { return std::make_shared<T>(Record()); },
            [](const T& data) {
                if (data.startTime == 0) return false;
                data.Check();  // throws before the restore changes anything
                return true;
            },
            [this](std::shared_ptr<T> data) { this->Replace(std::move(data)); });
    }

protected:
    std::shared_ptr<MinigameRecord> Read(const std::string& text) const override {
        RequireType<T>(Json::Parse(text), this->Row().eventName);
        const auto read = std::make_shared<T>(JsonHelper::RecordFromJson<T>(text));
        read->Check();
        return read;
    }
    std::shared_ptr<MinigameRecord> NewRecord() const override { return std::make_shared<T>(); }
    std::string TextOf(const MinigameRecord& of) const override { return ToJson(static_cast<const T&>(of)); }
    int MilestoneOf(const MinigameRecord& of) const override { return static_cast<const T&>(of).Milestone(); }
};
