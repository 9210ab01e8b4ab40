#include "debug/playthrough/ProgressTimeout.h"

#include "game/core/MessageManager.h"
#include "game/core/QenMessageType.h"
#include "runtime/base/Clock.h"

ProgressTimeout::ProgressTimeout(double seconds) : seconds(seconds) {
    using enum QenMessageType;
    for (const auto type : {OnMiningResource, OnConsumeItem, OnBuildHouse, OnStartCrafting, OnPlaceDecoration, OnCompleteQuest,
                            OnCompleteDecorQuest, OnCompleteDialog, OnCompleteTutorial})
        MessageManager::AddSubscriber(type, this);
    Renew();
}

bool ProgressTimeout::HasRunOut() const { return Clock::GameSeconds() - lastMove > seconds; }

void ProgressTimeout::Renew() { lastMove = Clock::GameSeconds(); }
