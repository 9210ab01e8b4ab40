#include "debug/playthrough/Patience.h"

#include "game/core/MessageManager.h"
#include "game/core/QenMessageType.h"
#include "runtime/base/Clock.h"

Patience::Patience(double seconds) : seconds(seconds) {
    using enum QenMessageType;
    for (const auto type : {OnMiningResource, OnConsumeItem, OnBuildHouse, OnStartCrafting, OnPlaceDecoration, OnCompleteQuest,
                            OnCompleteDecorQuest, OnCompleteDialog, OnCompleteTutorial})
        MessageManager::AddSubscriber(type, this);
    Renew();
}

bool Patience::HasRunOut() const { return Clock::GameSeconds() - lastMove > seconds; }

void Patience::Renew() { lastMove = Clock::GameSeconds(); }
