// Manages all helpers of an island. A tap on free ground sends the nearest idle helper there.
#pragma once

#include "game/characters/Character.h"
#include "runtime/scene/Singleton.h"
#include "runtime/scene/Template.h"

class CharacterController : public Component, public Singleton<CharacterController>, public HarvesterRoster {
public:
    // Adds a helper. The lead character is the first one in the list, the others are in the order of the map.
    void Join(Character& character);

    // The helper with that name if they are unlocked, otherwise the first one in the list.
    Handle<Character> GetCharacter(CharacterName name) const;
    Handle<Harvester> GetHarvester(CharacterName name) override { return GetCharacter(name); }
    Handle<Character> GetNearestIdleCharacter(Vector2Int cell) const;
    const std::vector<Handle<Character>>& GetCharacters() const { return characters; }
    std::vector<Handle<Character>> GetUnlockCharacters() const;
    int GetAllHarvestQueueCost(std::string_view itemId) const override;

    void OnCreated() override { Register(this); }
    void OnFrame() override;

private:
    void OnTapGround();
    void SendNearestHelperTo(Vector2Int cell);
    void ShowTap();
    static void NotifyCannotMove();

    Template fxTap;
    Sound clickGroundClip;
    std::vector<Handle<Character>> characters;
    bool hitSomething = false;
    DESCRIBE(CharacterController, Component, fxTap, clickGroundClip)
};
