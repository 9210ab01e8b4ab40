#include "game/save/offers/DataWrapperProgressEnergy.h"

#include "game/core/RemoteSettings.h"
#include "game/save/DataController.h"
#include "game/save/events/EventClockGuard.h"

namespace {
const DataWrapperRegistration<DataWrapperProgressEnergy> progressEnergyRegistration(WrapperOrder::Rest);

PerRun<ProgressEnergyConfig> config;

ProgressEnergyState& Ladder() {
    if (const auto& state = DataController::Data().progressEnergyState) return *state;
    throw WrongValueError("there is no series of energy packs");
}

std::shared_ptr<ProgressEnergyState> NewLadder() {
    const auto state = std::make_shared<ProgressEnergyState>();
    state->totalPacks = int(config->rewards.size());
    return state;
}
}

void DataWrapperProgressEnergy::Initialize(GameData& gameData) {
    *config = RemoteSettings::GetConfig<ProgressEnergyConfig>("ConfigProgressEnergy").value_or(ProgressEnergyConfig());
    if (gameData.progressEnergyState) return;
    gameData.progressEnergyState = NewLadder();
    DataController::SaveData(true);
}

const ProgressEnergyConfig& DataWrapperProgressEnergy::Config() { return *config; }

void DataWrapperProgressEnergy::InitSale() {
    DataController::Data().progressEnergyState = NewLadder();
    Ladder().endTimeStamp = EventClockGuard::NewStartTime() + config->lifeTime;
    DataController::SaveData(true);
}

int& DataWrapperProgressEnergy::CurrentPackIndex() { return Ladder().currentPackIndex; }
int& DataWrapperProgressEnergy::PackBoughtIndex() { return Ladder().packBoughtIndex; }
int DataWrapperProgressEnergy::GetTotalPack() { return Ladder().totalPacks; }
std::int64_t DataWrapperProgressEnergy::GetEndTimeStamp() {
    return EventClockGuard::EffectiveStart(Ladder().endTimeStamp - config->lifeTime) + config->lifeTime;
}
