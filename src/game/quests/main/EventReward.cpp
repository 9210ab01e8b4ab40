/*
 * Finds the experience band of a quest and derives the event's reward from its rate and minimum,
 * unless a calculator replaces both.
 */
#include "game/quests/main/EventReward.h"

#include "game/catalog/quests/QuestData.h"
#include "runtime/base/Error.h"

EventReward::EventReward(std::string iconId, float rate, int minValue, std::string colorCode)
    : dataMapping{{{0, 99999}, {std::move(iconId), rate, minValue, std::move(colorCode)}}} {}

EventReward::EventReward(Bands bands) : dataMapping(std::move(bands)) {
    // BandOf falls back to the last band, so the list must not be empty.
    if (dataMapping.empty()) throw WrongValueError("an event's reward needs at least one band");
}

// The band of length 0 contains nothing, but as the fallback it still supplies the default colour.
EventReward::EventReward(Calculator calculator) : dataMapping{{{0, 0}, {}}}, calculator(std::move(calculator)) {}

CountObject EventReward::RewardFor(const QuestData& quest) const {
    return calculator ? calculator(quest) : CountObject(GetIconId(quest.exp), GetAmount(quest.exp));
}

// With rate 0.5 and minimum 20, 25 experience gives floor(12.5) = 12, raised to 20.
int EventReward::GetAmount(int exp) const { return std::max(int(std::floor(GetRate(exp) * float(exp))), GetMinValue(exp)); }

const EventReward::EventRewardData& EventReward::BandOf(int exp) const {
    for (const auto& [range, band] : dataMapping)
        if (range.start <= exp && exp - range.start < range.length) return band;
    return dataMapping.back().second;
}
