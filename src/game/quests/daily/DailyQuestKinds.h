// The ways in which daily quests count messages.
#pragma once

#include "game/quests/daily/DailyQuestKind.h"

// Creates the kind that the record names. Throws for an unknown name.
std::unique_ptr<DailyQuestKind> MakeDailyQuestKind(const DailyQuestKindData& data);

// Counts messages of the form [id, amount] with a matching id.
class DailyQuestKindById : public DailyQuestKind {
public:
    using DailyQuestKind::DailyQuestKind;
    void HandleMessage(const Message& message) override;

protected:
    virtual bool Matches(std::string_view id) const = 0;
};

// Counts one item, and is offered once the player can get it.
class DailyQuestKindClassic : public DailyQuestKindById {
public:
    using DailyQuestKindById::DailyQuestKindById;
    bool IsUnlock() const override;

protected:
    bool Matches(std::string_view id) const override { return id == data.requirementId; }
};

class DailyQuestKindIdList : public DailyQuestKindById {
public:
    using DailyQuestKindById::DailyQuestKindById;

protected:
    bool Matches(std::string_view id) const override;
};

class DailyQuestKindPrefix : public DailyQuestKindById {
public:
    using DailyQuestKindById::DailyQuestKindById;

protected:
    bool Matches(std::string_view id) const override { return id.starts_with(data.requirementPrefixId); }
};

// Counts every message of its type. The message's first value is the amount.
class DailyQuestKindNoId : public DailyQuestKind {
public:
    using DailyQuestKind::DailyQuestKind;
    void HandleMessage(const Message& message) override { Progressing(AmountAt(message, 0)); }
    bool IsUnlock() const override;
};

// Counts ads. It is offered to players who have bought nothing and watched some ads yesterday.
class DailyQuestKindAds : public DailyQuestKind {
public:
    using DailyQuestKind::DailyQuestKind;
    static void BeginNewDay();
    void HandleMessage(const Message&) override { Progressing(1); }
    bool IsUnlock() const override;
    void FindTarget() const override;
};
