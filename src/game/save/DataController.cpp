#include "game/save/DataController.h"

#include <regex>

#include "backend/VyrBug.h"
#include "game/catalog/island/ConfigWrapperMap.h"
#include "game/core/Constants.h"
#include "game/core/Contains.h"
#include "game/core/OnlineWorld.h"
#include "game/core/ReportedPlayer.h"
#include "game/save/BaseDataWrapper.h"
#include "game/save/CloudChoice.h"
#include "game/save/GameTexts.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/TimeManager.h"
#include "game/save/files/DelayedSaver.h"
#include "game/save/files/SaveCompanions.h"
#include "game/save/files/SaveStore.h"
#include "game/save/island/DataWrapperMap.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/EnergyRegeneration.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "runtime/base/Files.h"
#include "runtime/base/Log.h"
#include "runtime/base/MainThread.h"
#include "runtime/base/Random.h"
#include "runtime/base/Strings.h"
#include "runtime/base/Text.h"
#include "runtime/base/Worker.h"

namespace {
const ManagerRegistration<DataController> registration("DataController");

constexpr std::string_view fileName = "data.dat";
constexpr std::string_view fileBackupName = "data_backup.dat";  // of earlier versions, while a tutorial ran
constexpr std::string_view firstTutorial = "tt1_1_2";

std::string MapFile(int mapId) { return "MAP_" + std::to_string(mapId) + ".dat"; }
std::string MapBackupFile(int mapId) { return "MAP_" + std::to_string(mapId) + "_backup.dat"; }

// The state from before a blocking tutorial. Root, island and companions belong together.
struct BackUp {
    std::string root;
    int mapId;
    std::string map;
    std::vector<SaveCompanions::Copy> companions;
    bool isReleased = false;
};

struct State {
    std::shared_ptr<GameData> gameData;
    bool shouldSave = false;
    std::set<int> dirtyMaps;
    std::optional<BackUp> backUp;
    std::set<std::string> lostFiles;  // of islands; nothing serves in their place
    // The files may be of another game, as before the first write of a new one. The next write is a whole set.
    bool hasForeignFiles = false;
    bool hasToldFailure = false;
    SaveStore files{"save"};
    SaveCompanions companions;
    DelayedSaver dataSaver;
};
PerRun<State> state;

// --- Texts ---

std::string RootText(GameData& data) {
    RecordList<MapState> maps = std::exchange(data.maps, {});  // islands have their own files
    std::string text = ToJson(data);
    data.maps = std::move(maps);
    return text;
}

std::shared_ptr<MapState> NewMap(int mapId) {
    auto map = std::make_shared<MapState>(mapId);
    const auto bridge = std::make_shared<BridgeState>();
    bridge->id = "br_" + std::to_string(mapId) + "_0";
    bridge->isUnlocked = true;
    map->bridgeStates.push_back(bridge);
    return map;
}

// --- Reading ---

void TellDamaged(const std::string& file, bool isReplaced) {
    VyrBug::Log("Error Load Data", file);
    DataController::OnSaveDamaged->Invoke(file, isReplaced);
}

void OnDamaged(const std::string& file, bool isReplaced) {
    if (!isReplaced) {
        state->lostFiles.insert(file);
        CloudChoice::Reopen();
    }
    TellDamaged(file, isReplaced);
}

void KeepInMemory(std::shared_ptr<MapState> map) {
    GameData& data = DataController::Data();
    std::erase_if(data.maps, [&](const auto& old) { return old->id == map->id; });
    data.maps.push_back(std::move(map));
    data.mapDataCount = std::max(data.mapDataCount, int(data.maps.size()));
}

bool IsVisited(const GameData& data, int mapId) {
    return mapId >= 1 && std::size_t(mapId) <= data.mapInitTimeStamps.size() && data.mapInitTimeStamps[std::size_t(mapId) - 1] > 0;
}

std::shared_ptr<MapState> ReadMap(const std::string& file, int mapId, const SaveStore::OnDamaged& onDamaged) {
    const bool isExpected = file == MapFile(mapId) && IsVisited(*state->gameData, mapId) && !state->lostFiles.contains(file);
    return state->files.Read<MapState>(file, onDamaged, [mapId](const MapState& map) { return map.id == mapId; }, isExpected);
}

bool MustBeginAnew(const GameData& data) { return !Contains(data.tutorials, firstTutorial); }

// Who has come further has played the first tutorial. Where it is missing all the same, the text is damaged.
bool CanBeTrue(const GameData& data) {
    return !MustBeginAnew(data) || PlayerPrefController::SkipTutorial || (data.level == 1 && data.questsCompleted.empty());
}

// Root, home island and companions together. When one of them is damaged, all may have gone back a generation.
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
        state->gameData = state->files.Read<GameData>(fileName, note, CanBeTrue);
        if (!state->gameData) return;
        const bool wasPlayingTutorial = state->gameData->isPlayingTutorial;
        if (wasPlayingTutorial) state->gameData = state->files.Read<GameData>(fileBackupName, note, CanBeTrue);
        if (!state->gameData) return;
        constexpr int home = Constants::HOME_ISLAND;
        map = ReadMap(wasPlayingTutorial ? MapBackupFile(home) : MapFile(home), home, note);
        companions = state->companions.Read(state->files, [&](const std::string& file, bool isReplaced) {
            isDamaged = true;
            TellDamaged(file, isReplaced);
        });
    }
    state->gameData->maps.clear();
    if (map) KeepInMemory(map);
    state->companions.HandOut(companions);
}

// Testers and tests play on without the first tutorial.
void SkipFirstTutorialIfAsked() {
    std::vector<std::string>& tutorials = state->gameData->tutorials;
    if (PlayerPrefController::SkipTutorial && !Contains(tutorials, firstTutorial)) tutorials.emplace_back(firstTutorial);
}

void GoHome() {
    DataWrapperInfo::SetCurrentMap(DataController::LoadMapData(Constants::HOME_ISLAND));
    PlayerPrefController::CurrentMap = Constants::HOME_ISLAND;
}

// --- Writing ---

// Files of islands and companions that do not belong to this record leave.
void AddForeignFiles(std::vector<SaveStore::Change>& changes, const std::function<bool(int mapId)>& isOurs) {
    static const std::regex pattern("MAP_(\\d{1,6})(_backup)?\\.dat|data_backup\\.dat");
    Worker::Finish();  // what leaves already must not leave twice
    for (const auto& entry : std::filesystem::directory_iterator(Files::DataFolder())) {
        const std::string name = entry.path().filename().string();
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
        const bool hasTold = std::exchange(state->hasToldFailure, !ok);
        if (ok) return;
        state->shouldSave = true;
        markAgain();
        if (!hasTold) DataController::OnSaveFailed->Invoke();
    });
    // The marks of gifts come after the gifts.
    Preferences::Save();
    DataController::OnSaved->Invoke();
}

// What was played since stays marked.
void WriteBackUp(std::function<void(bool ok)> then = {}) {
    const BackUp& backUp = *state->backUp;
    std::vector<SaveStore::Change> changes{{std::string(fileName), backUp.root}, {MapFile(backUp.mapId), backUp.map}};
    for (const auto& copy : backUp.companions) changes.push_back({copy.file, copy.text, SaveForm::Text});
    Write(std::move(changes), [] {}, std::move(then));
}

void ChangeRootOfBackUp(const std::function<void(GameData&)>& change) {
    GameData before;
    ReadJson(Json::Parse(state->backUp->root), before);
    change(before);
    state->backUp->root = RootText(before);
}

void WriteLiveData(std::function<void(bool ok)> then = {}) {
    GameData& data = *state->gameData;
    const bool isWholeSet = std::exchange(state->hasForeignFiles, false) || state->companions.HaveForeignFile();
    std::set<int> maps = std::exchange(state->dirtyMaps, {});
    std::vector<SaveStore::Change> changes{{std::string(fileName), RootText(data)}};
    for (const auto& map : data.maps)
        if (isWholeSet || maps.contains(map->id)) changes.push_back({MapFile(map->id), ToJson(*map)});
    state->companions.AddTo(changes, isWholeSet);
    if (isWholeSet) AddForeignFiles(changes, [&](int mapId) { return DataWrapperMap::GetMapById(mapId) || IsVisited(data, mapId); });
    state->shouldSave = false;
    const auto markAgain = [maps = std::move(maps), isWholeSet] {
        state->dirtyMaps.insert(maps.begin(), maps.end());
        state->hasForeignFiles |= isWholeSet;
        state->companions.MarkAgain();
    };
    Write(std::move(changes), markAgain, std::move(then));
}

// --- Another record ---

void RequireAllIslandsOrNone(const GameData& data) {
    for (std::size_t i = 0; i < data.mapInitTimeStamps.size() && !data.maps.empty(); ++i)
        if (data.mapInitTimeStamps[i] > 0 && !FindRecord(data.maps, [&](const MapState& map) { return map.id == int(i) + 1; }))
            throw WrongValueError("Cannot save incomplete game data.");
}

// A record without islands goes on with those that are here.
void TakeOver(std::shared_ptr<GameData> data) {
    if (!data) throw WrongValueError("Cannot save incomplete game data.");
    RequireAllIslandsOrNone(*data);
    if (data->maps.empty() && state->gameData) data->maps = state->gameData->maps;
    DataController::ClearBackUp();
    state->gameData = std::move(data);
    GoHome();
    DataWrappers::Initialize(*state->gameData);
}

// --- Small duties of a start ---

void NamePlayer() {
    std::string name = PlayerPrefController::PlayerName;
    if (!Preferences::Has("PlayerName") || Trim(name).empty())
        name = "Player" + std::to_string(Random::Below(1'000'000'000, 10'000'000'000));
    PlayerPrefController::PlayerName = ReplaceAll(name, "|", "");
}

void SelectLanguage() {
    const std::string chosen = PlayerPrefController::CurrentLanguage;
    for (const Strings::Language& language : Strings::Languages())
        if (language.name == chosen) Strings::Select(language.code);
    Provided<OnlineWorld>::Get().SetLanguage(Strings::CurrentLanguage());
}

void IntroducePlayerToReports() {
    ReportedPlayer::Current().level = &DataWrapperInfo::Level;
    ReportedPlayer::Current().island = [] { return int(PlayerPrefController::CurrentMap); };
}

void LogFirstStartOfTheDay() {
    const std::int64_t now = TimeManager::UnixTimeNow();
    if (TimeManager::IsToday(PlayerPrefController::LogLevelTimeStamp)) return;
    Provided<OnlineWorld>::Get().LogLevelStart();
    PlayerPrefController::LogLevelTimeStamp = now;
}
}

void SaveCompanion::Join(Handle<SaveCompanion> companion) { state->companions.Add(companion); }

void DataController::Initialize() {
    NamePlayer();
    PlayerPrefController::SessionSinceLastSupply = PlayerPrefController::SessionSinceLastSupply + 1;
    PlayerPrefController::CurrentMap = Constants::HOME_ISLAND;
    PlayerPrefController::DemandIAP = "default";

    LoadRootAndHome();
    IntroducePlayerToReports();
    if (state->gameData) SkipFirstTutorialIfAsked();
    if (!state->gameData || MustBeginAnew(*state->gameData)) ResetData();
    else GoHome();
    Data().isPlayingTutorial = false;
    DataWrappers::Initialize(Data());

    Routines::SurvivingHolder().StartRoutine(RegenerateEnergy());
    state->dataSaver.Init(&CheckSaveData, [] { Provided<OnlineWorld>::Get().PostData(false); });
    SelectLanguage();
    LogFirstStartOfTheDay();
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
    if (force && state->backUp && state->backUp->isReleased) ClearBackUp();
    if (!state->shouldSave || (state->backUp && !force)) return;
    if (state->backUp) WriteBackUp();
    else WriteLiveData();
    if (force) Worker::Finish();
}

void DataController::SaveAndTell(std::function<void(bool ok)> then) {
    if (state->backUp) return MainThread::Post([then = std::move(then)] { then(false); });
    SaveData(true);
    WriteLiveData(std::move(then));
    Worker::Finish();
}

void DataController::ChangeAndTell(const std::function<void(GameData&)>& change, std::function<void(bool ok)> then) {
    change(Data());
    if (state->backUp && state->backUp->isReleased) ClearBackUp();
    if (!state->backUp) return SaveAndTell(std::move(then));
    ChangeRootOfBackUp(change);
    WriteBackUp(std::move(then));
    Worker::Finish();
}

void DataController::SaveAllData() {
    if (!state->gameData) throw WrongValueError("Cannot save incomplete game data.");
    state->hasForeignFiles = true;
    WriteLiveData();
    Worker::Finish();
}

void DataController::SaveBackUp() {
    const MapState& map = DataWrapperInfo::CurrentMap();
    // The snapshot holds one island: what the others have not written yet belongs to its root record, too. So does a file
    // that has yet to leave.
    const bool hasOtherIsland = std::ranges::any_of(state->dirtyMaps, [&](int dirty) { return dirty != map.id; });
    if (hasOtherIsland || state->companions.HaveForeignFile()) WriteLiveData();
    state->backUp = BackUp{RootText(Data()), map.id, ToJson(map), state->companions.Capture()};
}

void DataController::ReleaseBackUp() {
    if (state->backUp) state->backUp->isReleased = true;
}

void DataController::ClearBackUp() { state->backUp.reset(); }
bool DataController::HasBackUp() { return state->backUp.has_value(); }

void DataController::ChangeBackUp(const std::function<void(GameData&)>& change) {
    if (!state->backUp) return;
    ChangeRootOfBackUp(change);
    WriteBackUp();
}

Record<MapState> DataController::LoadMapData(int mapId, bool forceNewData) {
    Record<MapState> map = DataWrapperMap::GetMapById(mapId);
    const bool isInMemory = map && !forceNewData;
    if (!isInMemory) {
        const bool isForeignFile = state->hasForeignFiles && !IsVisited(Data(), mapId);
        map = forceNewData || isForeignFile ? nullptr : ReadMap(MapFile(mapId), mapId, OnDamaged);
        const bool isNew = !map;
        if (isNew) map = NewMap(mapId);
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
        if (IsVisited(Data(), map->mapId) && !DataWrapperMap::GetMapById(map->mapId)) LoadMapData(map->mapId);
}

std::string DataController::GetMapDataJSON(int mapId) {
    if (const auto text = state->files.ReadText(MapFile(mapId))) return *text;
    return ToJson(*NewMap(mapId));
}

std::string DataController::GetDataJSON() { return RootText(Data()); }

GameTexts GameTexts::Capture(bool withUnvisited) {
    GameTexts texts;
    const bool isHeld = state->backUp && !state->backUp->isReleased;
    if (isHeld) texts = {state->backUp->root, {{state->backUp->mapId, state->backUp->map}}, {}};
    else texts.root = DataController::GetDataJSON();
    // One that may be posted only since the snapshot was taken waits for the end of the tutorial.
    for (const auto& copy : isHeld ? state->backUp->companions : state->companions.Capture())
        if (!copy.collection.empty() && copy.companion && copy.companion->CloudCollection() == copy.collection)
            texts.companions[copy.collection] = copy.text;
    for (const auto& island : ConfigWrapperMap::GetAllMapDatas()) {
        const int id = island->mapId;
        if (texts.maps.contains(id)) continue;
        if (const Record<MapState> map = DataWrapperMap::GetMapById(id)) {
            texts.maps[id] = ToJson(*map);
        } else if (IsVisited(DataController::Data(), id)) {
            const std::string text = state->files.ReadText(MapFile(id)).value_or("");
            if (const auto read = Json::TryParse(text); read && (*read)["id"].AsInt() == id) texts.maps[id] = text;
        } else if (withUnvisited) {
            texts.maps[id] = ToJson(*NewMap(id));
        }
    }
    return texts;
}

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
    Provided<OnlineWorld>::Get().FetchMinigameData();
    TakeOver(std::move(newData));
    state->companions.DropAll();
    OnDataLoaded->Invoke();
}

void DataController::RestoreBackupData(std::shared_ptr<GameData> restoredData) {
    TakeOver(std::move(restoredData));
    SaveAllData();
    OnDataLoaded->Invoke();
}
