// One island in the MapUIPopup: locked, being downloaded, or open. A tap on an open one travels there. Its picture is
// the sprite `Travel/island_<id>`.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/travel/IslandArrow.h"
#include "runtime/ui/Button.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Slider.h"
#include "runtime/ui/Text.h"

struct MapData;

class MapElement : public Component, public IMessageHandle {
public:
    void Init(int id) { mapId = id; }
    int MapId() const { return mapId; }
    bool IsMapUnlocked() const;
    bool IsAssetDownloaded() const { return isAssetDownloaded; }  // unused so far

    virtual void UnlockElement();
    void OnClickGo();
    void OnClickDownload();  // for testers, who download islands by hand
    void ShowArrow() { arrow->Show(); }
    void HideArrow() { arrow->Hide(); }  // unused so far

    void HandleMessage(const Message& message) override;
    void OnEnabled() override;

protected:
    virtual void LockElement();
    // Writes into `text` why the island is locked.
    virtual void Describe(const MapData& map, Text& text) const = 0;

private:
    // `then` runs on a later frame and receives whether the whole island is on this device.
    void CheckDownloaded(std::function<void(bool)> then);
    void Refresh();
    void Download();
    void OnDownloaded();
    Routine ShowDownloadProgress();
    std::string_view DownloadStatusKey() const;

    Handle<IslandArrow> arrow;
    Handle<SceneObject> lockIcon, hereIcon, desPanel, btnDownloadBundle;
    Handle<Image> bgMap;
    Handle<Text> nameText, desText;
    Handle<Button> buttonGo;
    Handle<Slider> sliderProgressDownload;
    int mapId = 0;
    bool isAssetDownloaded = false;
    bool isCheckingSwitchMap = false;

protected:
    DESCRIBE(MapElement, Component, arrow, lockIcon, hereIcon, desPanel, btnDownloadBundle, bgMap, nameText, desText, buttonGo,
             sliderProgressDownload, OnClickGo, OnClickDownload)
};
