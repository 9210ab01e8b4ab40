// What all events of the lines have in common: they run for their time, keep their own record in the save of the line,
// and say what happens to whoever listens: the icon in the HUD, and the adapter that connects them with the game.
//
//     class LiveopsLeaderboardController : public LineEventWith<Config, Record>, public OncePerRun<LiveopsLeaderboardController>
//
// An event only adds its rules. What the player is owed at the end is owed by `Settle`, whatever is open or closed then.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/liveops/line/ILiveopsController.h"
#include "game/liveops/line/LiveopsUtils.h"
#include "game/save/RecordList.h"
#include "game/save/events/LiveopsLineData.h"
#include "game/save/player/DataWrapperReward.h"
#include "runtime/base/Event.h"

class LineEventIcon;

// There is one of them, made at its first use.
template<class Self>
class OncePerRun {
public:
    static Self& Instance() { return *instance; }

private:
    static inline PerRun<Self> instance;
};

class LineEvent : public ILiveopsController, public IMessageHandle {
public:
    explicit LineEvent(std::string_view eventId);
    const std::string eventId;  // in the lines
    const std::string name;     // in reports, and of what is its own: LiveopsLine::NameOf
    const std::string lesson;

    // --- The line's calls ---
    void StartEvent(int lineId) override;
    void ContinueEvent(int lineId) override;
    void Dispose() override;

    bool IsActive() const { return line && line->currentEventId == eventId; }
    // Held while it runs, and still by whoever hears of the end.
    const Record<LiveopsLineData>& LineData() const { return line; }
    std::int64_t EndTime() const;

    Event<> onStartEvent;
    Event<> onContinueEvent;
    Event<> onUpdatePoint;
    Event<> onOverrideConfig;
    Event<> onEndEvent;
    Event<> onDispose;

    // --- The icon. Starts and ends may come long before there is one ---
    void SetIcon(Handle<LineEventIcon> newIcon) { icon = newIcon; }
    const Handle<LineEventIcon>& Icon() const { return icon; }

    // Another set of configurations, as during a card album.
    void HandleMessage(const Message& message) override;

protected:
    void EndEvent();
    void SaveData();

    // --- What each event adds ---
    virtual bool HasConfig() const = 0;
    virtual void ReadConfig(const std::string& key) = 0;    // keeps the old one when there is none
    virtual void TakeRecord(const std::string& saved) = 0;  // a new one from an empty text
    virtual std::string RecordText() const = 0;
    virtual void DropRecord() = 0;
    virtual void Begin() {}   // deals the first record
    virtual void Settle() {}  // the time is up, or the last prize claimed: marks the line, and owes what is left
    virtual void Check() {}   // each frame while it runs

private:
    void Tick();
    void Follow(int lineId);

    Record<LiveopsLineData> line;
    Handle<LineEventIcon> icon;
};

template<class ConfigType, class RecordType>
class LineEventWith : public LineEvent {
public:
    std::string ID() const override {
        if constexpr (requires { config->eventId; }) return config ? config->eventId : "";
        else return eventId;
    }
    int Duration() const override { return config ? config->duration : -1; }
    // Whoever still needs them after the end keeps a copy of the handle. Another configuration may come at any moment.
    const Found<ConfigType>& Config() const { return config; }
    const Record<RecordType>& Data() const { return record; }

protected:
    explicit LineEventWith(std::string_view eventId) : LineEvent(eventId) {
        LineEventWith::ReadConfig("ConfigLiveops/" + std::string(eventId));
    }

    bool HasConfig() const override { return bool(config); }
    void ReadConfig(const std::string& key) override {
        if (const auto found = LiveopsUtils::GetConfig<ConfigType>(key)) config = found;
    }
    void TakeRecord(const std::string& saved) override {
        record = std::make_shared<RecordType>(saved.empty() ? RecordType() : FromJson<RecordType>(saved));
    }
    std::string RecordText() const override { return record ? ToJson(*record) : ""; }
    void DropRecord() override { record = nullptr; }

private:
    Found<ConfigType> config;
    Record<RecordType> record;
};
