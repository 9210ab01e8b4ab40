/*
 * Turns quests, moves, sales and the end of a run into changes of one saved record, which Data()
 * exposes. Pieces enter its pool through AddPieces, from quests, rewards and the first lesson;
 * Board() then works on the same record, and GiveGains pays for the levels that a move reached.
 * LoadCatalogues has to come first, because milestones, video counts and payouts are read from the
 * catalogues it fills. Two sale ladders exist side by side, and saleType in the record decides
 * which one Sale() returns. PayEnd converts what is left into ordinary rewards and empties the
 * board and the pool.
 */
#include "minigames/merge/MergeEdition.h"

#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/core/RemoteSettings.h"
#include "game/core/TextAssetHolder.h"
#include "game/quests/main/EventReward.h"
#include "game/rewards/RewardElement.h"
#include "game/rewards/RewardPanel.h"
#include "game/save/offers/DataWrapperIAP.h"
#include "minigames/kit/Editions.h"
#include "minigames/kit/ReadCatalogue.h"
#include "runtime/base/Text.h"

using namespace Merge;

namespace {
const EditionRegistration registration(mergeRows, [](const MergeRow& row) -> std::unique_ptr<Edition> {
    // The row decides the record type for the whole life of the edition, because NewRecord creates
    // exactly this type.
    if (row.sellsForVideos) return std::make_unique<MergeEditionOf<VideoGameData>>(row.edition, row);
    return std::make_unique<MergeEditionOf<PlainGameData>>(row.edition, row);
});

// Preferences that store when a sale opened by itself, for all editions. The sale for videos uses one key for both, so it opens together
// with the board only if it never opened by itself before.
constexpr const char *shownOnce = "auto_show_valentine_sale", *lastAutoShow = "auto_show_sale_valentine",
                     *videoSaleShown = "auto_show_sale_ads_valentine";
}

// `merge` keeps a reference to the row, so the row must outlive the edition.
MergeEdition::MergeEdition(const EditionRow& edition, std::shared_ptr<MinigameRecord> record, const MergeRow& row)
    : Edition(edition, std::move(record)), merge(row),
      sale(*this, {.source = edition.source, .shownOnce = shownOnce, .lastAutoShow = lastAutoShow, .countsShows = true}),
      videoSale(*this, {.source = edition.source,
                        .shownOnce = videoSaleShown,
                        .lastAutoShow = videoSaleShown,
                        .group = std::string(Constants::GroupVyr::ADS)}) {
    // A player who has bought something since gets the sale for money next, from its first tier.
    videoSale.onTierDone = [this] {
        // The count of videos belongs to a single tier, so it starts again even if the player
        // stays with the sale for videos. Setting saleType to "IAP" below makes Sale() return the
        // other ladder.
        Data().adsWatch = 0;
        if (!DataWrapperIAP::HasBoughtIAP()) return;
        Data().saleType = "IAP";
        Data().saleTier = 0;
    };
}

void MergeEdition::LoadCatalogues(const std::string& event) {
    ReadCatalogue<ConfigMergeEntity>(pieceConfig, Row().eventName + " pieces", TextsOf(merge.entities, event),
                                     [](const auto& read) { Check(read); });
    // This must precede the check of the rewards, which compares the number of milestones with the
    // length of the main chain. Without a piece catalogue the chain has length 0, so the loop
    // below does nothing and no rewards catalogue can pass its check.
    pieces = PieceCatalogue(pieceConfig.value_or(ConfigMergeEntity()));
    for (int level = 1; level <= pieces.LastLevel(EntityEnum::Main); ++level) {
        // The key is the picture id, not the plain id: Main_3 is entered as "Main_3" plus
        // iconSuffix, with the text key "name_Main_3" plus suffix. WithPictureId has to build the
        // same id for the name to be found.
        const std::string piece = "Main_" + std::to_string(level);
        (*RewardElement::ownNames)[WithPictureId({piece, 1, false}).id] = "name_" + piece + merge.suffix;
    }
    ReadCatalogue<ConfigMergeRewards>(rewards, Row().eventName + " rewards", TextsOf(merge.rewards, event),
                                      [this](const auto& read) { Check(read, pieces); });
    if (rewards) {
        sale.SetTiers(rewards->saleTiers);
        videoSale.SetTiers(rewards->saleAdsConfig.saleTiers);
    }
    try {
        const auto fromQuests = RemoteSettings::GetRecord<ConfigMergeEvent>(merge.questRates.remoteKey, merge.questRates.text);
        // The check runs before either member is assigned, so an invalid text leaves both the
        // rates and the length as they were. A missing record passes as an empty one and clears
        // them.
        Check(fromQuests.value_or(ConfigMergeEvent()), pieces);
        questRates = fromQuests ? fromQuests->questMergeRates : std::vector<QuestMergeRate>();
        usualLength = fromQuests ? fromQuests->duration : 0;
    } catch (const std::exception& error) {
        LogError("[" + Row().eventName + " event] invalid text ignored: " + error.what());
    }
}

void MergeEdition::DealStartBoard(MergeGameData& data) const {
    static PerRun<std::optional<StartBoard>> board;
    ReadCatalogue<StartBoard>(*board, "the merge board", {TextAssetHolder::GetTextAssetContent("ConfigBoardStart")},
                              [](const auto& read) { Check(read); });
    data.itemsInBoard.clear();
    // Item i belongs to the cell with x * size + y == i, as in Board::Slot. Check demands exactly
    // `cells` items, so the index is in range. Without a start board, every cell still gets an
    // empty EntityInfo, because the board code expects an object in each slot.
    for (int i = 0; i < MergeGameData::cells; ++i)
        data.itemsInBoard.push_back(std::make_shared<EntityInfo>(*board ? (*board)->Items[std::size_t(i)].info : EntityInfo()));
}

// --- The board ---

bool MergeEdition::IsWon() const { return Data().isComplete && HighestMain() >= pieces.LastLevel(EntityEnum::Main); }

MergeEdition::Gains MergeEdition::GiveGains(const Move& move) {
    Gains gains;
    for (const int level : move.newMainLevels) {
        // Counted before the search, so a level without a milestone, such as level 1, is counted
        // too.
        Count({{"milestone_" + std::to_string(level), 1}});
        const auto milestone = std::ranges::find(Milestones(), level, &MilestoneConfig::level);
        if (milestone == Milestones().end()) continue;
        std::vector<RewardAny> won;
        for (const CountStruct& piece : milestone->rewards) won.push_back({piece.id, piece.count, false});
        Give(won, Row().source, std::string(Constants::GroupVyr::INGAME));
        gains.milestones.push_back({level, won});
        // Only the last level of the main chain gets past this line. With a chain of 10 levels,
        // reaching level 9 gives its milestone alone, while level 10 also completes the game and
        // gives the final reward.
        if (level < pieces.LastLevel(EntityEnum::Main)) continue;
        Data().isComplete = true;
        Count({{Row().completeCounter, 1}});
        gains.finalReward = RewardAny{rewards->finalReward.id, rewards->finalReward.count, true};
        Give({*gains.finalReward}, Row().source, std::string(Constants::GroupVyr::INGAME));
    }
    // Needed even if nothing was won, since the move itself has already changed the record.
    Changed();
    return gains;
}

std::vector<RewardAny> MergeEdition::Collect(Vector2Int cell) {
    std::vector<RewardAny> taken;
    for (const CountObject& item : Board().Collect(cell)) taken.push_back({item.id, item.count, true});
    if (!taken.empty()) Give(taken, Row().source, std::string(Constants::GroupVyr::INGAME));
    return taken;
}

bool MergeEdition::IsEmptied() { return Data().isComplete && !Board().HasRewards(); }

// --- New pieces ---

void MergeEdition::Begin() {
    Edition::Begin();
    if (Data().IsTutorialCompleted(Row().lesson)) GiveFirstPieces();
}

const QuestMergeRate* MergeEdition::RateOf(int questExp) const {
    // Both ends of a band are inclusive, and the first match wins: with bands 1 to 10 and 10 to
    // 20, a quest with 10 experience uses the first. The returned pointer refers into questRates
    // and is invalid once LoadCatalogues replaces them.
    const auto rate =
        std::ranges::find_if(questRates, [&](const auto& band) { return band.minExp <= questExp && questExp <= band.maxExp; });
    return rate == questRates.end() ? nullptr : &*rate;
}

int MergeEdition::PiecesOf(const QuestMergeRate& rate, int questExp) { return EventReward("", rate.rateByExp, 1).GetAmount(questExp); }

void MergeEdition::OnQuestCompleted(const std::string& quest) {
    const auto data = ConfigWrapperQuest::GetQuestData(quest);
    const QuestMergeRate* rate = data ? RateOf(data->exp) : nullptr;
    // The limit is tested before the pieces are added, so a pool of exactly fullPool still takes
    // the whole batch and ends above it. Pieces from other sources are not held back by this
    // limit.
    if (rate && Data().itemsInPool.size() <= MergeGameData::fullPool)
        AddPieces(EntityEnum::Main, rate->mergeItemLevel, PiecesOf(*rate, data->exp));
}

void MergeEdition::AddPieces(EntityEnum type, int level, int count) {
    constexpr int mostAtOnce = 1000;
    // A count of 1500 adds 1000 pieces, which bounds the growth of the record by one call; zero or
    // a negative count adds none.
    for (int i = 0; i < std::min(count, mostAtOnce); ++i) Data().itemsInPool.push_back(EntityInfo::New(type, level));
    Changed();
}

bool MergeEdition::AddOwnItem(const RewardAny& reward) {
    const auto piece = reward.isMainGame ? std::nullopt : MergeableReward::From({reward.id, reward.count});
    if (piece) AddPieces(piece->type, piece->level, piece->count);
    // Tells whether the item belongs to this game, not whether a piece was added.
    return !reward.isMainGame;
}

RewardAny MergeEdition::WithPictureId(const RewardAny& reward) const {
    const auto piece = reward.isMainGame ? std::nullopt : MergeableReward::From({reward.id, reward.count});
    return piece && piece->type == EntityEnum::Main ? RewardAny{reward.id + merge.iconSuffix, reward.count, false} : reward;
}

// --- The sale ---

void MergeEdition::ChooseSale() {
    // An empty saleType means undecided, so a choice once made is kept here. Editions without
    // videos leave it empty, and Sale() then returns the sale for money.
    if (!Data().saleType.empty() || !merge.sellsForVideos || !sale.IsActive()) return;
    Data().saleType = DataWrapperIAP::HasBoughtIAP() ? "IAP" : "Ads";
    Changed();
}

int MergeEdition::AdsNeeded() const {
    const std::vector<int>& counts = rewards->saleAdsConfig.adsCount;
    // Tiers beyond the list use its last number: with counts 3 and 5, tier 0 needs 3 videos and
    // tier 4 needs 5. The list must not be empty, which Check ensures if the sale for videos has
    // tiers.
    return counts[std::min(std::size_t(Data().saleTier), counts.size() - 1)];
}

std::vector<RewardAny> MergeEdition::OnWatched() {
    if (!IsSaleForVideos() || videoSale.IsBought()) return {};
    // If 3 videos are needed, the first two only save the new count and return nothing; the third
    // pays the tier.
    if (++Data().adsWatch >= AdsNeeded()) return videoSale.Pay(std::string(Constants::GroupVyr::ADS));
    Changed();
    return {};
}

// --- The end ---

// The rewards of all pieces, except those of the main chain in the pool, and the unclaimed bundles of a paid tier.
std::vector<CountObject> MergeEdition::LeftoverRewards() {
    std::vector<CountObject> sum;
    const auto add = [&](const CountObject& item) {
        // When adding up, 5 and 10 of the same id become one entry of 15; otherwise each stays an
        // entry of its own.
        const auto same = merge.addsUpLeftovers ? std::ranges::find(sum, item.id, &CountObject::id) : sum.end();
        if (same == sum.end()) sum.push_back(item);
        else same->count += item.count;
    };
    const auto addPieces = [&](EntityEnum type, int level, int count) {
        if (const EntityConfig* config = pieces.GetEntityConfig(type, level))
            for (const CountStruct& item : config->rewards) add({item.id, item.count * count});
    };
    // A std::function, because the lambda calls itself for stored pieces, to any depth. An empty
    // cell ends the recursion at once.
    const std::function<void(const EntityInfo&)> addPiece = [&](const EntityInfo& piece) {
        if (!piece) return;
        addPieces(piece.Type(), piece.level, 1);
        for (const auto& stored : piece.storage) addPiece(*stored);
    };
    for (const auto& piece : Data().itemsInBoard) addPiece(*piece);
    for (const auto& piece : Data().itemsInPool)
        if (piece->Type() != EntityEnum::Main) addPiece(*piece);
    // Pieces in a bundle can no longer be played, so they count as the rewards they would bring: 3
    // pieces worth 5 each add 15.
    for (const RewardAny& item : Sale().Unclaimed())
        if (item.isMainGame) add(item);
        else if (const auto piece = MergeableReward::From({item.id, item.count})) addPieces(piece->type, piece->level, piece->count);
    return sum;
}

// The pool can hold hundreds of pieces, so fields with their default value are left out.
std::string MergeEdition::ShortTextOf(const MinigameRecord& of) const {
    std::string text = TextOf(of);
    // Each pattern includes one comma, so the text stays well-formed:
    // {"stateId":0,"a":1,"storage":[]} becomes {"a":1}.
    for (const std::string_view asNew : {R"("stateId":0,)", R"(,"storage":[])", R"(,"spawn":"")"}) text = ReplaceAll(text, asNew, "");
    return text;
}

Reward MergeEdition::PayEnd() {
    // The sum must be taken before the pieces are removed below. The cells get empty pieces
    // instead of being erased, so that the board keeps its full number of slots.
    const std::vector<CountObject> left = LeftoverRewards();
    for (auto& cell : Data().itemsInBoard) cell = std::make_shared<EntityInfo>();
    Data().itemsInPool.clear();
    Data().claimAllReward = true;
    return {.items = left, .source = Row().source};
}

std::vector<CounterItem> MergeEdition::EndCounters(std::int64_t) {
    const EditionRow::Baselines& before = Row().baselines;
    // The time in the game is stored in seconds and divided by 60, to be in minutes like
    // time_played.
    return {{"point", HighestMain()},
            {"time_played", MinutesPlayedSinceStart()},
            {"spend_gem", SpentSinceStart(Constants::ID::GEM_ID, before.gemsSpent)},
            {"spend_energy", SpentSinceStart(Constants::ID::ENERGY_ID, before.energySpent)},
            {"time_in_mergegame", Data().Value(before.secondsInGame) / 60}};
}
