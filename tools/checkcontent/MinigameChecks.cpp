#include "MinigameChecks.h"

#include "minigames/smash/SmashConfig.h"

namespace {
template<class T> void CheckByRules(RecordCheck& check, const Json& json, const SmashRules::Subject& subject) {
    check.CheckRecord<T>(json);
    try {
        T record;
        ReadJson(json, record);
        SmashRules::Check(record, subject);
    } catch (const std::exception& error) {
        check.Complain(json, error.what());
    }
}

void CheckRewards(RecordCheck& check, Names& names, const Json& json, const SmashRules::Subject& subject) {
    for (const std::string_view own : {subject.tool, subject.find}) names.Define("minigame piece", std::string(own), check.PlaceOf(json));
    CheckByRules<ConfigSmashRewards>(check, json, subject);
}
}

void CheckSmashRewards(RecordCheck& check, Names& names, const Json& json) { CheckRewards(check, names, json, SmashRules::eggs); }
void CheckPearlRewards(RecordCheck& check, Names& names, const Json& json) { CheckRewards(check, names, json, SmashRules::shells); }
void CheckSmashAlbumRewards(RecordCheck& check, Names&, const Json& json) {
    CheckByRules<ConfigSmashRewards>(check, json, SmashRules::eggs);
}
void CheckPearlAlbumRewards(RecordCheck& check, Names&, const Json& json) {
    CheckByRules<ConfigSmashRewards>(check, json, SmashRules::shells);
}
void CheckSmashLayouts(RecordCheck& check, Names&, const Json& json) {
    CheckByRules<ConfigSmashEntityByMiilestones>(check, json, SmashRules::eggs);
}
void CheckPearlLayouts(RecordCheck& check, Names&, const Json& json) {
    CheckByRules<ConfigSmashEntityByMiilestones>(check, json, SmashRules::shells);
}
