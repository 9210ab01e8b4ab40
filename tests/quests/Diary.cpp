#include "tests/quests/Diary.h"

#include <iomanip>
#include <numeric>
#include <sstream>

double Diary::Level::ShareOf(Source source) const { return double(exp[source]) / std::max(1, std::reduce(exp.begin(), exp.end())); }

int Diary::Points(int from, int until, const Rule& rule) const {
    const auto begin = std::ranges::lower_bound(deeds, from, {}, &Deed::at), end = std::ranges::lower_bound(deeds, until, {}, &Deed::at);
    return std::transform_reduce(begin, end, 0, std::plus(), rule);
}

int Diary::TimeOfPoint(int point, int from, const Rule& rule) const {
    for (auto deed = std::ranges::lower_bound(deeds, from, {}, &Deed::at); deed != deeds.end(); ++deed)
        if ((point -= rule(*deed)) <= 0) return deed->at;
    return never;
}

Diary::Rule Diary::AmountOf(Deed::Kind kind) {
    return [kind](const Deed& deed) { return deed.kind == kind ? deed.amount : 0; };
}

std::string Diary::Table() const {
    std::ostringstream table;
    table << "level  on day    days    has  spends  quests errands harvest  crafts exchange  minutes without a quest\n" << std::fixed;
    for (std::size_t i = 0; i < levels.size(); ++i) {
        const Level& level = levels[i];
        // The last level may have been reached by an errand after the last quest.
        const int leftAt = i + 1 < levels.size() ? levels[i + 1].reachedAt : std::max(endedAt, level.reachedAt);
        table << std::setw(5) << i + 1 << std::setprecision(2) << std::setw(8) << double(level.reachedAt) / aDay << std::setw(8)
              << double(leftAt - level.reachedAt) / aDay << std::setw(7) << level.energy << std::setw(8)
              << Points(level.reachedAt, leftAt, AmountOf(Deed::SpendEnergy)) << std::setprecision(0);
        for (int source = 0; source < SourceCount; ++source) table << std::setw(7) << 100 * level.ShareOf(Source(source)) << '%';
        table << std::setw(8) << level.secondsWithoutQuest / aMinute << '\n';
    }
    table << "the end: day " << std::setprecision(1) << double(endedAt) / aDay << '\n';
    return table.str();
}
