// While an event runs, main quests also give its currency. This class defines how much, depending on the quest's experience.
#pragma once

#include "game/core/CountObject.h"

struct QuestData;

class EventReward {
public:
    static constexpr std::string_view defaultColor = "#90170C";
    struct EventRewardData {
        std::string iconId;
        float rate = 0;  // per point of experience
        int minValue = 0;
        std::string colorCode{defaultColor};
    };
    struct Range {
        int start = 0;
        int length = 0;
    };
    using Bands = std::vector<std::pair<Range, EventRewardData>>;
    using Calculator = std::function<CountObject(const QuestData&)>;

    // Uses the same rate for all quests.
    EventReward(std::string iconId, float rate, int minValue, std::string colorCode = std::string(defaultColor));
    // Uses the first band that contains the quest's experience, or else the last one. Throws if `bands` is empty.
    explicit EventReward(Bands bands);
    // For amounts that depend on more than the experience. The row calls `calculator` for every quest.
    explicit EventReward(Calculator calculator);

    CountObject RewardFor(const QuestData& quest) const;

    const std::string& GetIconId(int exp) const { return BandOf(exp).iconId; }
    float GetRate(int exp) const { return BandOf(exp).rate; }
    int GetMinValue(int exp) const { return BandOf(exp).minValue; }
    const std::string& GetColorCode(int exp) const { return BandOf(exp).colorCode; }
    int GetAmount(int exp) const;

private:
    const EventRewardData& BandOf(int exp) const;

    Bands dataMapping;
    Calculator calculator;
};
