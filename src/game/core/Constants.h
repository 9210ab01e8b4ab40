// Ids and names that have a meaning in the code. Some are unused so far. Content may freely use any other id.
#pragma once

#include <string>
#include <string_view>

namespace Constants {

inline constexpr int HOME_ISLAND = 1;
inline constexpr int FIRST_EVENT_ISLAND = 100;  // islands with this or a higher id belong to events

namespace ID {
inline constexpr std::string_view QUEST_RANDOM_ID = "q0_00";
inline constexpr std::string_view ENERGY_ID = "ss_000";
inline constexpr std::string_view GEM_ID = "ss_001";
inline constexpr std::string_view AD_ID = "ss_002";  // as a price: watch an advertisement
inline constexpr std::string_view COIN_ID = "ss_003";
inline constexpr std::string_view GIFT_ID = "ss_004";  // the empty reward
inline constexpr std::string_view TICKET_ADS_ID = "ss_005";
inline constexpr std::string_view GARDEN_POINT_ID = "ss_996";
inline constexpr std::string_view EXP_ID = "ss_999";
inline constexpr std::string_view TRIBAL_ORDER_POINT_ID = "tribal_point";

inline constexpr std::string_view FARM_ID = "b_01";
inline constexpr std::string_view MAIN_HOUSE_ID = "b_02";
inline constexpr std::string_view STORAGE_HOUSE_ID = "b_03";
inline constexpr std::string_view WORKSHOP_ID = "b_04";
inline constexpr std::string_view KILN_ID = "b_07";
inline constexpr std::string_view GRILLER_ID = "b_09";
inline constexpr std::string_view TABLE_ID = "b_10";
inline constexpr std::string_view POOL_ID = "b_11";
inline constexpr std::string_view EXTRA_HOUSE_ID = "b_15";
inline constexpr std::string_view SUB_STORAGE_ID = "b_16";
inline constexpr std::string_view SALVAGE_ID = "b_17";
inline constexpr std::string_view LIGHTHOUSE_ID = "b_18";
inline constexpr std::string_view TIME_BOOSTER_BUILDING_ID = "b_121";  // Grayson's, in the cave
inline constexpr std::string_view TEMPLE_ID = "b_2";

inline constexpr std::string_view GEM_ADS_MINERAL = "r_006";
inline constexpr std::string_view ENERGY_ADS_MINERAL = "r_008";
inline constexpr std::string_view LOOT_RESOURCE = "r_010";
inline constexpr std::string_view LOOT_CROP = "r_011";
inline constexpr std::string_view SUPPLY_MANUAL = "r_012";

inline constexpr std::string_view HIDDEN_QUEST_ID = "hidden_quest";
inline constexpr std::string_view GARDEN_EVENT_ICON_PREFIX = "garden_event_point_";
inline constexpr std::string_view GARDEN_OBJECT_PREFIX = "g_";
inline constexpr std::string_view CARD_PACK_PREFIX = "card_pack";
inline constexpr std::string_view BOX_TOOL_RANDOM_PREFIX = "box_tool_random";
inline constexpr std::string_view SALVAGE_BOX_ID = "t_69";
inline constexpr std::string_view TUT_PIG = "tt5_1";
}

// Places where an advertisement can be watched.
namespace AdsName {
inline constexpr std::string_view PEARL_GEM = "pearl_gem";
inline constexpr std::string_view ENERGY = "energy";
inline constexpr std::string_view REDUCE_TIME = "reduce_time";
inline constexpr std::string_view RELAX = "relax";
inline constexpr std::string_view ADFULL = "ad_interstitial";
inline constexpr std::string_view FREE_BUY_ENERGY = "free_buy_energy";
inline constexpr std::string_view REMOVE_AD = "remove_adsfull";
inline constexpr std::string_view PIRATE_WHEEL = "pirate_wheel";
inline constexpr std::string_view MAIL_REWARD_X2 = "mail_reward_x2";
inline constexpr std::string_view ADS_TICKET = "buy_ticket_ads";
inline constexpr std::string_view STAR_CARD = "ads_starstore";
inline constexpr std::string_view ADS_TRADE_BOAT = "ads_timetradeboat";
}

namespace SceneName {
inline constexpr std::string_view LOADING = "LOADING";
inline constexpr std::string_view SPLASH = "Splash";
inline std::string GetMapName(int mapId) { return "MAP_" + std::to_string(mapId); }
}

namespace Value {
inline constexpr int ENERGY_REFILL_TIME = 120;  // seconds for one unit of energy
inline constexpr int ORDER_RESET_TIME = 1800;   // seconds until a replaced order can be traded
}

namespace ObjectName {
inline constexpr std::string_view ITEM_PROP = "ItemProp";  // a reward flying to the HUD
}

namespace SortingLayerName {
inline constexpr std::string_view FOREGROUND = "Foreground";
inline constexpr std::string_view BACKGROUND = "Background";
inline constexpr std::string_view MIDGROUND = "Midground";
inline constexpr std::string_view UI = "UI";
}

// Quests, tutorials, dialogs and a tool that the code checks for.
namespace SpecialID {
inline constexpr std::string_view TUTORIAL_NEW_GAME = "tt1_0";
inline constexpr std::string_view TUTORIAL_FIRST_PLAY = "tt1_1_2";  // until it is completed, every start begins a new game
inline constexpr std::string_view QUEST_TEMPLE = "q_2_12";
inline constexpr std::string_view QUEST_KILN = "q3_01";
inline constexpr std::string_view TUTORIAL_ENERGY = "tt_energy";
inline constexpr std::string_view DIAGLOG_ENERGY = "d_energy";
inline constexpr std::string_view DIAGLOG_ACTIVE_UPGRADE = "d_active";
inline constexpr std::string_view QUEST_SUPPLY = "qs_09";
inline constexpr std::string_view QUEST_GRAYSON = "qs_nhanvatma";
inline constexpr std::string_view DIALOG_GRAYSON = "ds_nhanvatma";
inline constexpr std::string_view TUTORIAL_SICKLE = "tt_sickle";
inline constexpr std::string_view TUTORIAL_MAP_EVENT = "tt_daoevent";
inline constexpr std::string_view QUEST_INIT_EVENT_MAP = "qs_hoanthanhdao";
inline constexpr std::string_view TUTORIAL_SALVAGE = "tt_salvage";
inline constexpr std::string_view TOOL_LIGHTHOUSE = "t_lh";
}

// Answers to "do you like the game?"
namespace Rate {
inline constexpr std::string_view RATE_US = "rate_us";
inline constexpr std::string_view RATE_LOW = "rate_low";
inline constexpr std::string_view FEEDBACK = "feedback";
}

// The publisher's pages. These are keys of content/settings.json, which contains the addresses.
namespace Link {
inline constexpr std::string_view PRIVACY_POLICY = "privacyPage";
inline constexpr std::string_view TERM_SERVICE = "termsPage";
}

// Where an amount came from, for analytics.
namespace GroupVyr {
inline constexpr std::string_view ADS = "ads";
inline constexpr std::string_view INAPP = "inapp";
inline constexpr std::string_view INGAME = "ingame";
inline constexpr std::string_view MAIL_GIFTCODE = "mail_giftcode";
inline constexpr std::string_view PUSH_NOTI = "notify";
}

}
