// The texts of the store and its offers, with the rules that their records alone do not tell.
#pragma once

#include "RecordCheck.h"

void CheckPacks(RecordCheck& check, Names& names, const Json& json);
// A bundle holds what its parts hold, and says truly how much cheaper it is. `prices` are those of the tiers.
void CheckPackBundles(RecordCheck& check, const Json& json, const std::map<std::string, double>& prices);
void CheckTiers(RecordCheck& check, Names& names, const Json& json);
void CheckConversionSale(RecordCheck& check, Names& names, const Json& json);
void CheckDeepSea(RecordCheck& check, Names& names, const Json& json);
void CheckGrowthFund(RecordCheck& check, Names& names, const Json& json);
void CheckPiggyBank(RecordCheck& check, Names& names, const Json& json);
