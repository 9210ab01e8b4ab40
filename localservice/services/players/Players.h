// What the backend keeps for each player: profile, mail, gift codes, storage, scores.
#pragma once

#include "localservice/Operator.h"
#include "localservice/Routes.h"

// Answers only a player who is logged in, and tells who it is: "player-1".
using PlayerAnswer = Reply (*)(Store& store, const std::string& player, const Request& request);
Routes::Answer AsPlayer(Store& store, PlayerAnswer answer);

// How the backend says yes and no.
inline Reply Agreed(bool yes = true) { return {200, yes ? "1" : "0"}; }
// The player's name, avatar and so on; empty for a new one.
Json ProfileOf(Store& store, const std::string& player);
// How many have come by the player's invitation.
size_t FriendsOf(Store& store, const std::string& player);
// One more has come, and the player gets a mail, whose id it returns, with the reward; without one, with what the game promises.
std::string CountFriend(Store& store, const std::string& player, const std::string& guest, const std::string& reward = "");

// For the operator's words. They throw for what would disappoint a player later.
Json RewardIn(const Json& list);
void ExpectPlayer(Store& store, const std::string& id);

void AddProfiles(Routes& routes, Store& store);
void AddMail(Routes& routes, Store& store);
void AddNotices(Routes& routes, Store& store);
void AddRankings(Routes& routes, Store& store);

std::vector<Command> ProfileCommands();
std::vector<Command> MailCommands();
std::vector<Command> NoticeCommands();
std::vector<Command> RankingCommands();
