// Names and parameters of the events that the game sends to cloud analytics.
#include "game/online/AdjustController.h"
#include "game/online/FirebaseServiceController.h"
#include "game/online/VyrController.h"
#include "runtime/base/Preferences.h"
#include "services/Analytics.h"

using Parameters = std::vector<AnalyticsParameter>;

static void SendForPlayers(std::string_view event, const Parameters& parameters) {
    if (!FirebaseServiceController::IsTester()) Analytics::Report(event, parameters);
}
static constexpr std::int64_t once = 1;

using Controller = FirebaseServiceController;

void Controller::LogDailyQuest(const std::string& id) { SendForPlayers("daily_quest", {{"item_name", id}}); }
void Controller::LogInviteFriend(const std::string& source) { Analytics::Report("invite_friend", {{"source", source}}); }
void Controller::LogBomb(const std::string& id, const std::string& source) {
    SendForPlayers("track_boom", {{"item_name", source + "_" + id}});
}
void Controller::LogAdsRelax(int index, int level, int typeUser) {
    SendForPlayers(
        "track_relax_corner",
        {{"item_name", std::to_string(index)}, {"level_name", std::to_string(level)}, {"type_of_user", std::to_string(typeUser)}});
}
void Controller::LogDailyReward(int index) { SendForPlayers("track_daily_reward", {{"source", std::to_string(index)}}); }

void Controller::LogRemoveAdsFull(const std::string& value, bool first_show) {
    if (IsTester()) return;
    const bool firstTime = Preferences::GetInt("log_remove_show_first") == 0;
    if (firstTime || first_show) Analytics::Report("track_remove_adsfull", {{"source", firstTime ? "first_" + value : value}});
    if (firstTime && value != "show_popup") Preferences::SetInt("log_remove_show_first", 1);
}

void Controller::LogAdRemoveAdFull(const std::string& value) { Analytics::Report("ad_removeadfull_viewed", {{"level_name", value}}); }
void Controller::LogOpenChest(const std::string& id, const std::string& itemId, int quantity, const std::string& level,
                              const std::string& zoneMap) {
    SendForPlayers(
        "track_open_chest",
        {{"source", id}, {"item_name", itemId}, {"longvalue", std::int64_t(quantity)}, {"level_name", level}, {"zone_id", zoneMap}});
}
void Controller::LogPiggyBank(const std::string& level) { SendForPlayers("piggybank_full_firsttime", {{"level_name", level}}); }
void Controller::LogDisplayHand(const std::string& source) { SendForPlayers("display_hand", {{"source", source}}); }
void Controller::LogQuest(const std::string& id, bool isStart) {
    SendForPlayers("track_quest", {{"level_name", id}, {isStart ? "questStart" : "questDone", once}});
}
void Controller::LogTutorial(const std::string& tutStep) { SendForPlayers("fire_tutorial", {{"source", tutStep}}); }
void Controller::LogRandom(const std::string& source, const std::string& error) {
    Analytics::Report(IsTester() ? "random_error_dev" : "random_error_prod", {{"source", source}, {"message", error}});
}

void Controller::LogAdsShow(const std::string& source) { SendForPlayers("track_ads_reward", {{"source", source}, {"adshow", once}}); }
void Controller::LogAdsClick(const std::string& source) { SendForPlayers("track_ads_click", {{"source", source}, {"adclick", once}}); }
void Controller::LogAdsView(const std::string& source) { SendForPlayers("track_ads_reward", {{"source", source}, {"adviewed", once}}); }
void Controller::LogAdsFullShow(const std::string& source) {
    if (IsTester()) return;
    Analytics::Report("track_ads_full", {{"source", source}});
    AdjustController::LogShowAdFull();
}
void Controller::LogFirstAdsFull(const std::string& value) { Analytics::Report("track_first_adfull", {{"source", value}}); }

void Controller::LogSignIn(const std::string& source) { SendForPlayers("save_progress", {{"source", source}}); }
void Controller::LogDeleteAccount(const std::string& action) { SendForPlayers("delete_account_data", {{"source", action}}); }
void Controller::LogSupply(const std::string& action) { SendForPlayers("monetize_gem_supplypack", {{"source", action}}); }
void Controller::LogSaleGem(const std::string& source, const std::string& action) {
    SendForPlayers("monetize_gem_salepopup_active", {{"source", source}, {"action", action}});
}
void Controller::LogSaleGemBuySuccess(const std::string& source, const std::string& packid) {
    SendForPlayers("monetize_gem_salepopup_buysuccess", {{"source", source}, {"packid", packid}});
}
void Controller::LogSaleEnergy(const std::string& source, const std::string& action) {
    SendForPlayers("monetize_energy_salepopup_active", {{"source", source}, {"action", action}});
}
void Controller::LogFlashSale(const std::string& action) { SendForPlayers("monetize_energy_flashsale", {{"action", action}}); }
void Controller::LogFlashEnergyGem(const std::string& action) { SendForPlayers("monetize_flash_energygem", {{"action", action}}); }

void Controller::LogLevelStart() { Analytics::Report("level_start", {{"level_name", VyrController::Level()}}); }
void Controller::TrackPirateWheel(const std::string& action) { SendForPlayers("track_pirate_wheel", {{"action", action}}); }
void Controller::TrackBuyPiggyBank(int level) { SendForPlayers("track_buy_piggybank_success", {{"level_name", std::to_string(level)}}); }
void Controller::TrackLoginVyr(int responseCode, const std::string& detail) {
    Analytics::Report("track_vyr_api_login", {{"source", std::to_string(responseCode) + "_" + detail}});
}
void Controller::LogAssetBundle(const std::string& source, const std::string& state, const std::string& bundleName) {
    SendForPlayers("track_download", {{"source", source}, {"action", state}, {"item_name", bundleName}});
}
void Controller::LogTradeBoat(const std::string& source) { SendForPlayers("track_trade_boat", {{"source", source}}); }
void Controller::TrackCutScene(const std::string& action) { SendForPlayers("tut_cutscene_v2", {{"action", action}}); }
void Controller::TrackEffectUI(bool isOn) {
    SendForPlayers("track_effect_ui", {{"action", isOn ? "on" : "off"}, {"level_name", VyrController::Level()}});
}
void Controller::TrackOpenPickBox(const std::string& pickBoxId, int indexElement) {
    SendForPlayers("open_pick_box",
                   {{"source", pickBoxId + "_pick_" + std::to_string(indexElement)}, {"level_name", VyrController::Level()}});
}
