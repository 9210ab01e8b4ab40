// Check the texts of the store and its offers, including rules that the record types do not express.
#pragma once

#include "RecordCheck.h"

void CheckPacks(RecordCheck& check, Names& names, const Json& json);
// Checks that a bundle contains the same as its parts together, and states the right discount. `prices`: by price tier.
void CheckPackBundles(RecordCheck& check, const Json& json, const std::map<std::string, double>& prices);
void CheckTiers(RecordCheck& check, Names& names, const Json& json);
void CheckConversionSale(RecordCheck& check, Names& names, const Json& json);
void CheckDeepSea(RecordCheck& check, Names& names, const Json& json);
void CheckGrowthFund(RecordCheck& check, Names& names, const Json& json);
void CheckPiggyBank(RecordCheck& check, Names& names, const Json& json);
