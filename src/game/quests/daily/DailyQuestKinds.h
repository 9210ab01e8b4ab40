// The ways in which daily quests count.
#pragma once

#include "game/quests/daily/DailyQuestKind.h"

// The one that its record names; throws for an unknown name.
std::unique_ptr<DailyQuestKind> MakeDailyQuestKind(const DailyQuestKindData& data);

// Counts messages of the form [id, amount] whose id it means.
class DailyQuestKindById : public DailyQuestKind {
public:
    using DailyQuestKind::DailyQuestKind;
    void HandleMessage(const Message& message) override;

protected:
    virtual bool Means(std::string_view id) const = 0;
};

// One thing, once the player can get it.
class DailyQuestKindClassic : public DailyQuestKindById {
public:
    using DailyQuestKindById::DailyQuestKindById;
    bool IsUnlock() const override;

protected:
    bool Means(std::string_view id) const override { return id == data.requirementId; }
};

class DailyQuestKindIdList : public DailyQuestKindById {
public:
    using DailyQuestKindById::DailyQuestKindById;

protected:
    bool Means(std::string_view id) const override;
};

class DailyQuestKindPrefix : public DailyQuestKindById {
public:
    using DailyQuestKindById::DailyQuestKindById;

protected:
    bool Means(std::string_view id) const override { return id.starts_with(data.requirementPrefixId); }
};

// Every message of its type, with the amount in its first place.
class DailyQuestKindNoId : public DailyQuestKind {
public:
    using DailyQuestKind::DailyQuestKind;
    void HandleMessage(const Message& message) override { Progressing(AmountAt(message, 0)); }
    bool IsUnlock() const override;
};

// Advertisements, for those who buy nothing and watched some yesterday.
class DailyQuestKindAds : public DailyQuestKind {
public:
    using DailyQuestKind::DailyQuestKind;
    static void BeginNewDay();
    void HandleMessage(const Message&) override { Progressing(1); }
    bool IsUnlock() const override;
    void ShowWay() const override;
};
