#include "game/offers/sales/SaleConversion.h"

#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/core/Constants.h"
#include "game/core/EnumerableExtension.h"
#include "game/core/RemoteSettings.h"
#include "game/offers/OfferTools.h"
#include "game/offers/sales/QuestSale.h"
#include "game/save/TimeManager.h"
#include "game/save/island/DataWrapperMap.h"
#include "game/save/offers/DataWrapperIAP.h"
#include "game/store/IAPPackController.h"
#include "game/store/PurchaseHandler.h"

REGISTER(SaleConversion)

namespace {
constexpr SaleSlot conversionSlot{"SaleConversion", "SaleConversion_timeStamp"};  // contains the whole pack, as JSON
constexpr IntPreference conversionEnd{"SaleConversion_end_timeStamp", 0};
constexpr IntPreference conversionStep{"SaleConversion_index", 0};
constexpr std::string_view toolPackName = "sale_convert_tool";
constexpr float percentOfToolSales = 60;
constexpr int fewestGems = 50, questsPerPack = 2;

const PurchaseHandler conversionPurchase("sale_convert_", [](const std::string&) { conversionSlot.End(); });

int NextStep() { return int(std::min<std::int64_t>(conversionStep + 1, SaleConversionData::lastStep)); }

// Returns the tools that quests of the home island still need.
std::vector<CountObject> ToolsThatQuestsLack() {
    std::vector<CountObject> missing;
    const auto home = DataWrapperMap::GetMapById(Constants::HOME_ISLAND);
    if (!home) return missing;
    for (const auto& state : home->questStates) {
        const auto quest = ConfigWrapperQuest::GetQuestData(state->id);
        if (!quest || quest->type != int(AchievementType::ReceiveItem) || !quest->requirement.id.starts_with("t_")) continue;
        const int lacking = quest->requirement.count - state->progress;  // 0 if it only waits for the player to come home
        if (lacking > 0) missing.emplace_back(quest->requirement.id, lacking);
    }
    return missing;
}
}

SaleConversion::SaleConversion() : BaseSalePopup(conversionSlot) {}

const Pack* SaleConversion::ActivePack() const { return madePack && !slot.IsEmpty() ? &*madePack : nullptr; }
std::int64_t SaleConversion::GetTimeLeftInSecond() const { return conversionEnd - TimeManager::UnixTimeNow(); }

void SaleConversion::Restore() {
    data = RemoteSettings::GetSaleConversionConfig<SaleConversionData>();
    const auto energySale = Object().Parent()->GetInChildren<SaleEnergy>(true);
    if (DataWrapperIAP::HasBoughtIAP() || !energySale || !energySale->HasEnd()) return;
    CheckSpawn();
    LoadSavedPack();
}

void SaleConversion::SpawnByCheat(const std::string&, const OnNewSpawn&) {
    InitToolSale();
    LoadSavedPack();
}

// --- Generating the pack ---

// Starts the next pack, unless the last one ends today (UTC) or has ended today. So a sale that ends tomorrow is replaced
// whenever an island is loaded.
void SaleConversion::CheckSpawn() {
    if (TimeManager::IsToday(conversionEnd)) return;
    if (!ToolsThatQuestsLack().empty() && Random::Range(0.0f, 100.0f) < percentOfToolSales) InitToolSale();
    else InitEnergySale();
    SaveShownTime();
}

void SaleConversion::InitToolSale() {
    const auto row = std::ranges::find(data.toolPacks, NextStep(), &SaleConversionData::ToolPack::index);
    if (row == data.toolPacks.end()) return;
    const auto wanted = EnumerableExtension::PickRandom(ToolsThatQuestsLack(), questsPerPack);
    BeginStep(std::string(toolPackName), row->index, row->multiplier, SpendOnTools(row->reward, wanted));
}

void SaleConversion::InitEnergySale() {
    const auto row = std::ranges::find(data.energyPacks, NextStep(), &SaleConversionData::EnergyPack::index);
    if (row == data.energyPacks.end()) return;
    BeginStep("sale_convert_energy", row->index, row->multiplier,
              {{Constants::ID::ENERGY_ID, row->energy}, {Constants::ID::GEM_ID, row->gem}});
}

std::vector<CountObject> SaleConversion::SpendOnTools(int budget, const std::vector<CountObject>& missingTools) {
    std::vector<CountObject> contents{{Constants::ID::GEM_ID, 0}};
    float sum = 0;
    for (const CountObject& missing : missingTools) {
        const float cost = ConfigWrapperItem::GetItemCost(missing.id);
        int count = 0;
        for (; count < missing.count && sum + cost <= float(budget); ++count) sum += cost;
        const auto known = std::ranges::find(contents, missing.id, &CountObject::id);
        if (known != contents.end()) known->count += count;
        else if (count > 0) contents.emplace_back(missing.id, count);
    }
    contents.front().count = RoundToNearestTen(std::max(budget - int(sum), fewestGems));
    return contents;
}

void SaleConversion::BeginStep(const std::string& nameBase, int step, int multiplier, const std::vector<CountObject>& contents) {
    const Pack* blank = IAPPackController::ExpectPack(step < SaleConversionData::lastStep ? nameBase : nameBase + "10");
    if (!blank) return;
    Pack pack = *blank;
    pack.sale = multiplier * 100;
    pack.items.clear();
    pack.amounts.clear();
    for (const CountObject& item : contents) {
        pack.items.push_back(item.id);
        pack.amounts.push_back(item.count);
    }
    conversionStep = step;
    slot.Begin(ToJson(pack));
}

// Also copies the contents into the catalogue's record, because that is what the button sells.
void SaleConversion::LoadSavedPack() {
    if (slot.IsEmpty()) return;
    const auto saved = Json::TryParse(slot.pack.Get());
    if (!saved || !saved->IsObject()) return LogError(slot.pack.Get() + " not found");
    ReadJson(*saved, madePack.emplace());
    if (Pack* sold = IAPPackController::GetPackByName(madePack->name)) {
        sold->sale = madePack->sale;
        sold->items = madePack->items;
        sold->amounts = madePack->amounts;
    }
    conversionEnd = slot.start + madePack->lifeTime;
    if (!IsRunning()) slot.Clear();
}

void SaleConversion::FillPage(const Pack& pack) {
    const bool isTools = pack.name.starts_with(toolPackName);
    panelTool->Object().SetActive(isTools);
    panelEnergy->Object().SetActive(!isTools);
    (isTools ? panelTool : panelEnergy)->Show(pack);
    btnIAP->SetupPack(pack.name);
}
