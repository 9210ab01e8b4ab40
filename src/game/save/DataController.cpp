#include "game/save/DataController.h"

#include <regex>

#include "backend/VyrBug.h"
#include "game/catalog/island/ConfigWrapperMap.h"
#include "game/core/Constants.h"
#include "game/core/Contains.h"
#include "game/core/OnlineServices.h"
#include "game/save/BaseDataWrapper.h"
#include "game/save/BeginSession.h"
#include "game/save/CloudChoice.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/events/EventClockGuard.h"
#include "game/save/files/SaveState.h"
#include "game/save/island/DataWrapperMap.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "runtime/base/Files.h"
#include "runtime/base/Log.h"
#include "runtime/base/Worker.h"

namespace {
const ManagerRegistration<DataController> registration("DataController");

constexpr std::string_view fileBackupName = "data_backup.dat";  // written by earlier versions while a tutorial ran

std::string MapBackupFile(int mapId) { return "MAP_" + std::to_string(mapId) + "_backup.dat"; }

PerRun<SaveState>& state = SaveState::current;

// --- Reading ---

void ReportDamaged(const std::string& file, bool isReplaced) {
    VyrBug::Log("Error Load Data", file);
    DataController::OnSaveDamaged->Invoke(file, isReplaced);
}

void OnDamaged(const std::string& file, bool isReplaced) {
    if (!isReplaced) {
        state->lostFiles.insert(file);
        CloudChoice::Reopen();
    }
    ReportDamaged(file, isReplaced);
}

void KeepInMemory(std::shared_ptr<MapState> map) {
    GameData& data = DataController::Data();
    std::erase_if(data.maps, [&](const auto& old) { return old->id == map->id; });
    data.maps.push_back(std::move(map));
    data.mapDataCount = std::max(data.mapDataCount, int(data.maps.size()));
}

std::shared_ptr<MapState> ReadMap(const std::string& file, int mapId, const SaveStore::OnDamaged& onDamaged) {
    const bool isExpected =
        file == SaveFiles::OfMap(mapId) && SaveFiles::IsVisited(*state->gameData, mapId) && !state->lostFiles.contains(file);
    return state->files.Read<MapState>(file, onDamaged, [mapId](const MapState& map) { return map.id == mapId; }, isExpected);
}

bool MustBeginAnew(const GameData& data) { return !Contains(data.tutorials, Constants::SpecialID::TUTORIAL_FIRST_PLAY); }

// A player who has reached level 2 or completed a quest has finished the first tutorial. A record that says otherwise is damaged.
bool IsConsistent(const GameData& data) {
    return !MustBeginAnew(data) || PlayerPrefController::SkipTutorial || (data.level == 1 && data.questsCompleted.empty());
}

// Loads the root record, the home island and the companions. If one of them is damaged, all may have been replaced by their previous
// versions, so all are read again.
void LoadRootAndHome() {
    std::shared_ptr<MapState> map;
    std::vector<SaveCompanions::Found> companions;
    bool isDamaged = true;
    while (isDamaged) {
        isDamaged = false;
        const auto note = [&](const std::string& file, bool isReplaced) {
            isDamaged = true;
            OnDamaged(file, isReplaced);
        };
        state->gameData = state->files.Read<GameData>(SaveFiles::root, note, IsConsistent);
        if (!state->gameData) return;
        const bool wasPlayingTutorial = state->gameData->isPlayingTutorial;
        if (wasPlayingTutorial) state->gameData = state->files.Read<GameData>(fileBackupName, note, IsConsistent);
        if (!state->gameData) return;
        constexpr int home = Constants::HOME_ISLAND;
        map = ReadMap(wasPlayingTutorial ? MapBackupFile(home) : SaveFiles::OfMap(home), home, note);
        companions = state->companions.Read(state->files, [&](const std::string& file, bool isReplaced) {
            isDamaged = true;
            ReportDamaged(file, isReplaced);
        });
    }
    state->gameData->maps.clear();
    if (map) KeepInMemory(map);
    state->companions.DeliverRecords(companions);
}

// Testers and automated tests can skip the first tutorial.
void SkipFirstTutorialIfAsked() {
    std::vector<std::string>& tutorials = state->gameData->tutorials;
    if (PlayerPrefController::SkipTutorial && !Contains(tutorials, Constants::SpecialID::TUTORIAL_FIRST_PLAY))
        tutorials.emplace_back(Constants::SpecialID::TUTORIAL_FIRST_PLAY);
}

void GoHome() {
    DataWrapperInfo::SetCurrentMap(DataController::LoadMapData(Constants::HOME_ISLAND));
    PlayerPrefController::CurrentMap = Constants::HOME_ISLAND;
}

// --- Writing ---

// Adds the removal of all files of islands and companions that neither belong to this record nor are among the changes.
void AddForeignFiles(std::vector<SaveStore::Change>& changes) {
    const auto isOurs = [](int mapId) { return DataWrapperMap::GetMapById(mapId) || SaveFiles::IsVisited(*state->gameData, mapId); };
    static const std::regex pattern("MAP_(\\d{1,6})(_backup)?\\.dat|data_backup\\.dat");
    Worker::Finish();  // finish pending removals first, so that no file is removed twice
    for (const auto& entry : std::filesystem::directory_iterator(Files::DataFolder())) {
        const std::string name = entry.path().filename().string();
        if (std::ranges::find(changes, name, &SaveStore::Change::file) != changes.end()) continue;
        std::smatch parts;
        const bool isIslands = std::regex_match(name, parts, pattern);
        if (isIslands && parts[1].matched && !parts[2].matched && isOurs(std::stoi(parts[1]))) continue;
        if (isIslands || state->companions.IsForeignFile(name)) changes.push_back({name, {}});
    }
}

void Write(std::vector<SaveStore::Change> changes, std::function<void()> markAgain, std::function<void(bool ok)> then = {}) {
    state->dataSaver.MarkSaved();
    state->files.Write(std::move(changes), [markAgain = std::move(markAgain), then = std::move(then)](bool ok) {
        if (then) then(ok);
        const bool wasReported = std::exchange(state->hasReportedFailure, !ok);
        if (ok) return;
        state->shouldSave = true;
        markAgain();
        if (!wasReported) DataController::OnSaveFailed->Invoke();
    });
    // Preferences may record that a gift was taken, so they are written after the save that contains the gift.
    Preferences::Save();
    DataController::OnSaved->Invoke();
}

// Writes the snapshot. Later changes stay marked.
void WriteBackUp(std::function<void(bool ok)> then = {}) {
    std::vector<SaveStore::Change> changes = state->backUp->Changes();
    if (state->hasForeignFiles) AddForeignFiles(changes);
    Write(std::move(changes), [] {}, std::move(then));
}

void WriteLiveData(std::function<void(bool ok)> then = {}) {
    GameData& data = *state->gameData;
    const bool isWholeSet = std::exchange(state->hasForeignFiles, false) || state->companions.HaveForeignFile();
    std::set<int> maps = std::exchange(state->dirtyMaps, {});
    std::vector<SaveStore::Change> changes{{std::string(SaveFiles::root), SaveFiles::RootText(data)}};
    for (const auto& map : data.maps)
        if (isWholeSet || maps.contains(map->id)) changes.push_back({SaveFiles::OfMap(map->id), ToJson(*map)});
    state->companions.AddTo(changes, isWholeSet);
    if (isWholeSet) AddForeignFiles(changes);
    state->shouldSave = false;
    const auto markAgain = [maps = std::move(maps), isWholeSet] {
        state->dirtyMaps.insert(maps.begin(), maps.end());
        state->hasForeignFiles |= isWholeSet;
        state->companions.MarkAllChanged();
    };
    Write(std::move(changes), markAgain, std::move(then));
}

// Writes the state that the next start will load, and returns after it is on disk.
void WriteForNextStart(std::function<void(bool ok)> then = {}) {
    if (state->backUp && !state->backUp->IsHeld()) DataController::ClearBackUp();
    if (state->backUp) WriteBackUp(std::move(then));
    else WriteLiveData(std::move(then));
    Worker::Finish();
}

// --- Replacing the record ---

void RequireAllIslandsOrNone(const GameData& data) {
    for (std::size_t i = 0; i < data.mapInitTimeStamps.size() && !data.maps.empty(); ++i)
        if (data.mapInitTimeStamps[i] > 0 && !FindRecord(data.maps, [&](const MapState& map) { return map.id == int(i) + 1; }))
            throw WrongValueError("Cannot save incomplete game data.");
}

// A record without islands keeps the islands in memory.
void TakeOver(std::shared_ptr<GameData> data) {
    if (!data) throw WrongValueError("Cannot save incomplete game data.");
    RequireAllIslandsOrNone(*data);
    if (data->maps.empty() && state->gameData) data->maps = state->gameData->maps;
    DataController::ClearBackUp();
    EventClockGuard::ForgetSessions();
    state->gameData = std::move(data);
    GoHome();
    DataWrappers::Initialize(*state->gameData);
}
}

void SaveCompanion::Join(Handle<SaveCompanion> companion) { state->companions.Add(companion); }

void DataController::Initialize() {
    LoadRootAndHome();
    state->files.StopRollingBack();
    if (state->gameData) SkipFirstTutorialIfAsked();
    else LogInfo("[DataController] Init New Data");
    if (!state->gameData || MustBeginAnew(*state->gameData)) ResetData();
    else GoHome();
    Data().isPlayingTutorial = false;
    DataWrappers::Initialize(Data());
    state->dataSaver.Init(&CheckSaveData, [] { Service<OnlineServices>::Get().PostData(false); });
    BeginSession();
    OnDataLoaded->Invoke();
}

GameData& DataController::Data() {
    if (!state->gameData) throw WrongValueError("the player's data is not loaded");
    return *state->gameData;
}

bool DataController::IsLoaded() { return state->gameData != nullptr; }

void DataController::SaveData(bool includeMap) {
    state->shouldSave = true;
    if (includeMap) SaveIsland(DataWrapperInfo::CurrentMap().id);
}

void DataController::SaveIsland(int mapId) {
    state->shouldSave = true;
    state->dirtyMaps.insert(mapId);
}

void DataController::CheckSaveData(bool force) {
    if (!state->shouldSave) return;
    if (force) WriteForNextStart();
    else if (!state->backUp) WriteLiveData();
}

void DataController::SaveWithCallback(std::function<void(bool ok)> then) {
    SaveData(true);
    WriteForNextStart(std::move(then));
}

void DataController::SaveAllData() {
    if (!state->gameData) throw WrongValueError("Cannot save incomplete game data.");
    state->hasForeignFiles = true;
    WriteLiveData();
    Worker::Finish();
}

void DataController::SaveBackUp() {
    const MapState& map = DataWrapperInfo::CurrentMap();
    // The snapshot contains only the current island. Unsaved changes of other islands belong to the same root record, so they are written
    // first. So are pending removals of companion files.
    const bool hasOtherIsland = std::ranges::any_of(state->dirtyMaps, [&](int dirty) { return dirty != map.id; });
    if (hasOtherIsland || state->companions.HaveForeignFile()) WriteLiveData();
    state->backUp = BackUp(Data(), map, state->companions);
}

void DataController::ReleaseBackUp() {
    if (state->backUp) state->backUp->Release();
}

void DataController::ClearBackUp() { state->backUp.reset(); }
bool DataController::HasBackUp() { return state->backUp.has_value(); }

void DataController::ChangeBackUp(const std::function<void(GameData&)>& change) {
    if (!state->backUp) return;
    state->backUp->ChangeRoot(change);
    WriteBackUp();
}

Record<MapState> DataController::LoadMapData(int mapId, bool forceNewData) {
    Record<MapState> map = DataWrapperMap::GetMapById(mapId);
    const bool isInMemory = map && !forceNewData;
    if (!isInMemory) {
        const bool isForeignFile = state->hasForeignFiles && !SaveFiles::IsVisited(Data(), mapId);
        map = forceNewData || isForeignFile ? nullptr : ReadMap(SaveFiles::OfMap(mapId), mapId, OnDamaged);
        const bool isNew = !map;
        if (isNew) map = SaveFiles::NewMap(mapId);
        KeepInMemory(map);
        if (isNew || (mapId != Constants::HOME_ISLAND && !DataWrapperQuest::GetSideQuestByMap(mapId)))
            DataWrapperQuest::InitSideQuest(mapId);
    }
    map->UpdateDictionary();
    DataWrapperQuest::LoadSideQuestsDict();
    return map;
}

void DataController::LoadAllMap() {
    for (const auto& map : ConfigWrapperMap::GetAllMapDatas())
        if (SaveFiles::IsVisited(Data(), map->mapId) && !DataWrapperMap::GetMapById(map->mapId)) LoadMapData(map->mapId);
}

std::string DataController::GetMapDataJSON(int mapId) {
    if (const auto text = state->files.ReadText(SaveFiles::OfMap(mapId))) return *text;
    return ToJson(*SaveFiles::NewMap(mapId));
}

std::string DataController::GetDataJSON() { return SaveFiles::RootText(Data()); }

void DataController::ResetData() {
    CloudChoice::Reopen();
    state->gameData = std::make_shared<GameData>();
    state->hasForeignFiles = true;
    state->dirtyMaps.clear();
    ClearBackUp();
    state->companions.DropAll();
    SkipFirstTutorialIfAsked();
    GoHome();
    DataWrappers::Initialize(Data());
    OnDataLoaded->Invoke();
}

void DataController::ReplaceData(std::shared_ptr<GameData> newData) {
    LogWarning("[DataController] Replace data");
    Service<OnlineServices>::Get().FetchMinigameData();
    TakeOver(std::move(newData));
    state->companions.DropAll();
    OnDataLoaded->Invoke();
}

void DataController::RestoreBackupData(std::shared_ptr<GameData> restoredData) {
    TakeOver(std::move(restoredData));
    SaveAllData();
    OnDataLoaded->Invoke();
}
