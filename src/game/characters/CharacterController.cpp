#include "game/characters/CharacterController.h"

#include "game/island/GridBuildSystem.h"
#include "game/island/IsometricPathFinding.h"
#include "game/island/MapManager.h"
#include "game/objects/moving/BuildingManager.h"
#include "game/save/GameUtils.h"
#include "game/save/player/DataWrapperCharacter.h"
#include "game/shell/ObjectPool.h"
#include "game/shell/popups/Notify.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/shell/touch/TouchInputHelper.h"
#include "runtime/drawing/ParticleEffect.h"
#include "runtime/ui/Pointer.h"

REGISTER(CharacterController)

// Locked helpers are hidden until they are unlocked.
void CharacterController::Join(Character& character) {
    characters.insert(character.Name() == CharacterName::Peter ? characters.begin() : characters.end(), &character);
    if (DataWrapperCharacter::IsCharacterUnlocked(character.Name())) return;
    character.Object().SetActive(false);
    character.AddUnlockListener();
}

Handle<Character> CharacterController::GetCharacter(CharacterName name) const {
    if (DataWrapperCharacter::IsCharacterUnlocked(name))
        for (const Handle<Character>& character : characters)
            if (character->Name() == name) return character;
    return characters.empty() ? Handle<Character>() : characters.front();
}

std::vector<Handle<Character>> CharacterController::GetUnlockCharacters() const {
    auto unlocked = characters;
    std::erase_if(unlocked,
                  [](const Handle<Character>& character) { return !DataWrapperCharacter::IsCharacterUnlocked(character->Name()); });
    return unlocked;
}

Handle<Character> CharacterController::GetNearestIdleCharacter(Vector2Int cell) const {
    Handle<Character> nearest;
    int shortest = std::numeric_limits<int>::max();
    for (const Handle<Character>& character : GetUnlockCharacters()) {
        if (character->IsHarvesting() || !character->CanMove()) continue;
        const int distance = IsometricPathFinding::GetDistance(cell, character->CellPos());
        if (distance < shortest) nearest = character, shortest = distance;
    }
    return nearest;
}

int CharacterController::GetAllHarvestQueueCost(std::string_view itemId) const {
    int sum = 0;
    for (const Handle<Character>& character : characters) sum += character->GetHarvestQueueCost(itemId);
    return sum;
}

// --- Taps on the ground ---

void CharacterController::OnFrame() {
    if (Pointer::WasPressed())
        hitSomething = !TouchInputHelper::GetAllRaycastHit(true).empty() || !TouchInputHelper::GetRaycastUIHit().empty();
    if (Pointer::WasReleased() && TouchInputHelper::IsClick() && !hitSomething && !BuildingManager::Instance()->IsMovingState() &&
        !TouchInputHelper::Instance()->IsBlocked())
        OnTapGround();
}

void CharacterController::OnTapGround() {
    const Vector2Int cell = GridBuildSystem::ScreenToCell(Pointer::Position());
    if (MapManager::Instance()->IsZoneUnlock(cell)) SendNearestHelperTo(cell);
    else NotifyCannotMove();
}

void CharacterController::SendNearestHelperTo(Vector2Int cell) {
    const Handle<Character> walker = GetNearestIdleCharacter(cell);
    if (!walker) return;
    if (Character::Path path; walker->CanMoveTo(cell, path)) {
        walker->Stroll(path, false);
        return ShowTap();
    }
    if (TouchInputHelper::GetAllRaycastHit(true).empty()) {
        const auto* obstacles = IsometricPathFinding::Instance()->TryGetObjectsAtTile(cell);
        if (!obstacles) NotifyCannotMove();
        else
            for (const Handle<SceneObject>& obstacle : obstacles->Copy())
                if (const auto touchable = obstacle->Get<ITouchableGridObject>()) return touchable->OnClick();
    }
    ShowTap();
}

void CharacterController::NotifyCannotMove() { Notify::Instance()->Show(GameUtils::GetTranslateText("Notis_cannotmove"), 3); }

void CharacterController::ShowTap() {
    AudioManager::PlaySfx(clickGroundClip);
    if (!fxTap) return;
    const Handle<SceneObject> effect = ObjectPool::Get().Spawn(fxTap, nullptr, TouchInputHelper::WorldTouchPos());
    const Handle<ParticleEffect> particles = effect->Get<ParticleEffect>();
    Routines::DelayInvoke([effect] { ObjectPool::Get().Recycle(effect); }, particles ? particles->MainDuration() : 1);
}
