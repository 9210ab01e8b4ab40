// The part of Mineral that controls its appearance: a sprite or an animated figure.
#include "game/core/MessageManager.h"
#include "game/island/GridBuildSystem.h"
#include "game/island/PlaceObject.h"
#include "game/island/SpriteAtlasLoader.h"
#include "game/objects/resources/Mineral.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "runtime/animation/Puppet.h"
#include "runtime/drawing/Camera.h"
#include "runtime/scene/Tweens.h"

namespace {
constexpr int firstThemedIsland = 3, islandWithoutTheme = 103;
}

void Mineral::Shake() {
    SceneObject& picture = Picture();
    RotateTo(picture, 7, 0.06f);
    RotateTo(picture, -6, 0.1f).Ease(EaseKind::InOutQuad).Delay(0.06f);
    RotateTo(picture, 3, 0.09f).Ease(EaseKind::InOutQuad).Delay(0.16f);
    RotateTo(picture, 0, 0.08f).Ease(EaseKind::InOutQuad).Delay(0.25f);
}

// Shows a padlock until the resource's quest is completed. Then also switches to `unlockSkeletonGroup`, if there is one.
void Mineral::ShowQuestLock() {
    const bool isLocked = !DataWrapperQuest::IsQuestCompleted(data->unlockQuest);
    if (unlockSkeletonGroup && !data->unlockQuest.empty()) {
        if (!isLocked) {
            if (skeletonGroup && skeletonGroup != unlockSkeletonGroup) skeletonGroup->Object().SetActive(false);
            skeletonGroup = unlockSkeletonGroup;
        }
        unlockSkeletonGroup->Object().SetActive(!isLocked);
    }
    if (isLocked == bool(padlock)) return;
    if (isLocked) {
        padlock = PlaceObject(Template::Load("objects/Padlock"), PictureBounds().Center(), Object());
        MessageManager::AddSubscriber(QenMessageType::OnCompleteQuest, this);
    } else {
        Destroy(*padlock);
        MessageManager::RemoveSubscriber(QenMessageType::OnCompleteQuest, this);
    }
}

void Mineral::SetOutline(bool active) {
    if (avatar) avatar->SetLook(active ? Look::Outlined : Look::Plain);
    else ShowFigure(Figure::Outlined, active);
}

void Mineral::SetTransparent(bool transparent) {
    if (avatar) avatar->SetColor({1, 1, 1, transparent ? 0.75f : 1});
    else ShowFigure(Figure::Dimmed, transparent);
}

void Mineral::MarkAsExplode() {
    if (avatar) avatar->SetColor({0.5f, 0.5f, 0.5f, 1});
}

void Mineral::OnGetOutOfExplodeRange() {
    if (avatar) SetTransparent(isHarvesting);
}

void Mineral::ShowFigure(Figure figure, bool shown) {
    if (shown) skeletonGroup->ChangeToIndex(int(figure));
    else if (skeletonGroup->CurrentIndex() == int(figure)) skeletonGroup->ChangeToIndex(int(Figure::Normal));
}

// Restarts the animation at a random time, so that figures of the same kind do not move in sync.
void Mineral::RestartFigureUnseen() {
    const Handle<Camera> camera = Camera::Main();
    if (!camera || camera->Sees(PictureBounds())) return;
    skeletonGroup->Object().SetActive(false);
    skeletonGroup->Object().SetActive(true);
}

Rect Mineral::PictureBounds() const {
    if (avatar) return avatar->Bounds();
    const Vector3 foot = Picture().Position();
    float left = foot.x, right = foot.x, bottom = foot.y, top = foot.y;
    for (const Handle<SpriteRenderer>& part : Picture().Child(0).GetAllInChildren<SpriteRenderer>(true)) {
        const Rect bounds = part->Bounds();
        left = std::min(left, bounds.x), right = std::max(right, bounds.Right());
        bottom = std::min(bottom, bounds.y), top = std::max(top, bounds.Top());
    }
    return {left, bottom, right - left, top - bottom};
}

bool Mineral::IsMirrored() const {
    return skeletonGroup ? Object().GetInChildren<Puppet>(true)->Object().LocalScale().x < 0 : avatar->IsFlipped();
}

// An island may have a second sprite for a resource ("__" at the end of its name). It is used on the cells of the map layer
// "secondary", or everywhere if there is no such layer.
void Mineral::ChangeSpriteTheme() {
    if (mapId < firstThemedIsland || mapId == islandWithoutTheme || !avatar) return;
    const Handle<Tilemap> secondary = GridBuildSystem::Instance()->secondaryMineralTileMap;
    Sprite themed;
    if (!secondary || secondary->Get(CurrentCellPos())) themed = SpriteAtlasLoader::FindThemed(avatar->GetSprite(), "__");
    if (!themed) themed = SpriteAtlasLoader::FindThemed(avatar->GetSprite());
    if (themed) avatar->SetSprite(themed);
}

Vector3 Mineral::GetUpperSpriteBound() const {
    const Rect bounds = PictureBounds();
    return {bounds.Center().x, bounds.Top(), Object().Position().z};
}

void Mineral::SpringUp() {
    SceneObject& picture = Picture();
    picture.SetLocalScale(0.4f);
    ScaleTo(picture, 1, 0.3f).Ease(EaseKind::OutBack);
}

void Mineral::Flip() {
    if (avatar) avatar->SetFlipped(true);
    if (const auto polygon = Object().Get<PolygonCollider>()) polygon->FlipX();
    if (area.size.x == area.size.y || !Object().IsActive()) return;
    UnsubscribeObstacle();
    UnsubscribeOccupiedTiles();
    std::swap(area.size.x, area.size.y);
    Init(CurrentCellPos());
}
