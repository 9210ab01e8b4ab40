// Helpers with special behaviour, and how each of them is unlocked.
#pragma once

#include "game/characters/Character.h"
#include "runtime/scene/SceneEvent.h"

// Helper who is unlocked by a quest and keeps the position from the map.
class QuestCharacter : public Character {
public:
    void AddUnlockListener() override;
    void HandleMessage(const Message& message) override;
    void SetPositionOnLoadMap(Vector2Int) override {}

protected:
    virtual void UnlockCharacter() = 0;
    virtual int UnlockMap() const = 0;

    std::string questIdUnlock;
    DESCRIBE(QuestCharacter, Character, questIdUnlock)
};

// Unlocked on island 6. After that, starts each visit next to the lead character.
class CharacterAugust : public QuestCharacter {
public:
    void OnEnabled() override;

protected:
    void UnlockCharacter() override;
    int UnlockMap() const override { return 6; }

private:
    std::optional<Vector3> originPosOvr;
    DESCRIBE(CharacterAugust, QuestCharacter)
};

// Does not walk around or do jobs, but walks to a cell that the player taps.
class CharacterZach : public QuestCharacter {
protected:
    void UnlockCharacter() override;
    int UnlockMap() const override { return 1; }
    Routine FirstFrameRoutine() override;
    DESCRIBE(CharacterZach, QuestCharacter)
};

// Harvests from a distance of five cells.
class CharacterEdwin : public Character {
protected:
    Path AlterPathIfNeeded(Path path, const std::vector<Vector2Int>& shortenableCells) const override;
    DESCRIBE(CharacterEdwin, Character)
};

// On the home island, stays at the workbench and crafts boosters; a badge shows when one is ready. Walks only on other islands.
class CharacterGrayson : public Character {
public:
    bool CanMove() const override;
    void AddUnlockListener() override;
    void HandleMessage(const Message& message) override;
    void SetPositionOnLoadMap(Vector2Int) override {}
    void Move(const Path& path, std::function<void()> onReachDestination, bool isMining, bool forceWalk) override;
    void OnTouch() override;
    void OnEnabled() override;

protected:
    void Wander() override;

private:
    void UnlockCharacter();
    Routine CheckBoosterDone();

    SceneEvent onOpenCrafting;
    Sound craftClip;
    Handle<SceneObject> notiCraft;
    Vector3 originPosOvr{19, -17, 0};
    RoutineHandle badge;
    DESCRIBE(CharacterGrayson, Character, onOpenCrafting, craftClip, notiCraft, originPosOvr)
};
