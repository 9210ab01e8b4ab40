#include "game/core/ReportedPlayer.h"

static PerRun<ReportedPlayer> player;

ReportedPlayer& ReportedPlayer::Current() { return *player; }
