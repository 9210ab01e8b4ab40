// Helpers with ways of their own, and how each comes to live with the player.
#pragma once

#include "game/characters/Character.h"
#include "runtime/scene/SceneEvent.h"

// Comes with a quest; he owns nothing but his place.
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

// Waits on the sixth island.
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

// Stands where he stands: he neither strolls nor takes jobs, but comes when called.
class CharacterZach : public QuestCharacter {
protected:
    void UnlockCharacter() override;
    int UnlockMap() const override { return 1; }
    Routine FirstFrameRoutine() override;
    DESCRIBE(CharacterZach, QuestCharacter)
};

// Works from a distance.
class CharacterEdwin : public Character {
protected:
    Path AlterPathIfNeeded(Path path, const std::vector<Vector2Int>& shortenableCells) const override;
    DESCRIBE(CharacterEdwin, Character)
};

// Crafts boosters at his place on the home island, and only walks elsewhere. A badge tells when something is ready.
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
