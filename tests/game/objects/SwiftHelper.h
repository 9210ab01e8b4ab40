// A helper who is wherever he wants to go at once. He takes jobs and reserves their price like all others.
#pragma once

#include "game/island/GridBuildSystem.h"
#include "game/island/GridObject.h"
#include "game/island/IsometricPathFinding.h"
#include "game/objects/Harvester.h"
#include "game/save/player/DataWrapperItem.h"
#include "runtime/base/Tween.h"

class SwiftHelper : public Component, public Harvester, public HarvesterRoster {
public:
    Handle<Harvester> GetHarvester(CharacterName) override { return this; }
    int GetAllHarvestQueueCost(std::string_view itemId) const override {
        int cost = 0;
        for (const auto& job : jobs)
            if (job.cost.id == itemId) cost += job.cost.count;
        return cost;
    }

    Vector3 Position() const override { return Object().Position(); }
    Vector2Int CellPos() const override { return GridBuildSystem::WorldToCell(Position()); }
    bool CanMoveTo(const GridObject& target) override {
        return IsometricPathFinding::Instance()->CanReach(target.CurrentCellPos(), CellPos(), &target.Object());
    }
    bool IsHarvesting() const override { return !jobs.empty(); }
    int HarvestQueueCount() const override { return std::max(int(jobs.size()) - 1, 0); }
    bool SubscribeHarvestCommand(MineralHarvestCommand job) override {
        if (DataWrapperItem::GetItem(job.cost.id) < GetAllHarvestQueueCost(job.cost.id) + job.cost.count) return false;
        jobs.push_back(std::move(job));
        return true;
    }
    bool MoveToArea(const std::vector<Vector2Int>& cells, std::function<void()> arrive, bool, bool) override {
        for (const Vector2Int cell : cells)
            if (!isLazy && IsometricPathFinding::Instance()->CanReach(cell, CellPos())) {
                PlaceAt(GridBuildSystem::CellToWorld(cell));
                DelayInvoke(std::move(arrive));
                return true;
            }
        return false;
    }
    void PlaceAt(Vector3 place) override { Object().SetPosition(place); }
    void ChangePose(Vector2) override {}
    void PlayAnimation(PlayerAnimation, float seconds, std::function<void()> done) override { Tween::Delayed(this, seconds, std::move(done)); }

    void OnFrame() override {
        while (!jobs.empty() && jobs.front().isCommandCompleted()) jobs.pop_front();
        if (!jobs.empty()) jobs.front().onActivate();
    }

    bool isLazy = false;  // finds no way any more

private:
    std::deque<MineralHarvestCommand> jobs;
    DESCRIBE(SwiftHelper, Component)
};
