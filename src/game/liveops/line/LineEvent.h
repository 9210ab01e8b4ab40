// Base class of line events, which are the timed events that run on a line. It runs the event for its duration, saves
// the event's data with the line, and notifies the icon in the HUD and the EventAdapter.
//
//     class LiveopsLeaderboardController : public LineEventWith<Config, Record>, public RunSingleton<LiveopsLeaderboardController>
//
// Derived classes only add the rules. At the end of the event, `Settle` adds the prizes that the player has reached but
// not claimed to the pending rewards, whatever popup is open then.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/liveops/line/ILiveopsController.h"
#include "game/liveops/line/LiveopsUtils.h"
#include "game/save/RecordList.h"
#include "game/save/events/LiveopsLineData.h"
#include "game/save/player/DataWrapperReward.h"
#include "runtime/base/Event.h"

class LineEventIcon;

class LineEvent : public ILiveopsController, public IMessageHandle {
public:
    explicit LineEvent(std::string_view eventId);
    const std::string eventId;     // in the configuration of the lines
    const std::string name;        // in analytics, and in the ids of the event's content: see LiveopsLine::NameOf
    const std::string tutorialId;  // id of the tutorial that introduces the event

    // --- Calls from the line ---
    void StartEvent(int lineId) override;
    void ContinueEvent(int lineId) override;
    void Dispose() override;

    bool IsActive() const { return line && line->currentEventId == eventId; }
    // Valid while the event runs, and still inside onEndEvent.
    const Record<LiveopsLineData>& LineData() const { return line; }
    // Unix seconds. The event ends in the first frame on an island after that.
    std::int64_t EndTime() const;

    Event<> onStartEvent;
    Event<> onContinueEvent;
    Event<> onUpdatePoint;
    Event<> onOverrideConfig;
    Event<> onEndEvent;
    Event<> onDispose;

    // --- The icon. There may be none yet when the event starts or ends ---
    void SetIcon(Handle<LineEventIcon> newIcon) { icon = newIcon; }
    const Handle<LineEventIcon>& Icon() const { return icon; }

    // Loads another configuration, for example while a card album runs.
    void HandleMessage(const Message& message) override;

protected:
    void EndEvent();
    void SaveData();

    // --- Implemented by each event ---
    virtual bool HasConfig() const = 0;
    virtual void ReadConfig(const std::string& key) = 0;    // keeps the current configuration if there is none for this key
    virtual void LoadRecord(const std::string& saved) = 0;  // reads the event's data; an empty text creates new data
    virtual std::string RecordText() const = 0;
    virtual void DropRecord() = 0;
    virtual void Begin() {}   // called at the start; the data is new, or from an earlier start with a wrong clock
    virtual void Settle() {}  // called at the end: sets the line's `isComplete` and adds the remaining prizes to the pending rewards
    virtual void Check() {}   // called every frame on an island while the event runs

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
    // The configuration may be replaced at any moment, and the data is dropped at the end. Copy the returned handle to keep using them.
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
    void LoadRecord(const std::string& saved) override {
        record = std::make_shared<RecordType>(saved.empty() ? RecordType() : FromJson<RecordType>(saved));
    }
    std::string RecordText() const override { return record ? ToJson(*record) : ""; }
    void DropRecord() override { record = nullptr; }

private:
    Found<ConfigType> config;
    Record<RecordType> record;
};
