// For tests that place plots, animals and decorations from the build menu, as a player does.
#pragma once

#include "game/farm/animals/Animal.h"
#include "game/farm/decorations/Decoration.h"
#include "game/farm/plots/Farm.h"
#include "game/island/ITouchableGridObject.h"
#include "game/island/MapManager.h"
#include "runtime/drawing/Camera.h"
#include "runtime/scene/Collider.h"
#include "runtime/ui/ScrollView.h"
#include "tests/support/GameTest.h"

template<class Fixture> class OnTheFarm : public Fixture {
protected:
    // Taps a card of the build menu, which starts placing the object. Answer() ends it.
    void TakeFromMenu(const std::string& tab, const std::string& id) {
        this->Press("Buttons/Build");
        this->Press("Tabs/" + tab);
        this->Play(0.4s);
        const std::string card = tab + "/Cards/" + id;
        FindByName("Pages/" + tab)->Get<ScrollView>()->BringIntoView(*FindByName(card), 0.1f);
        this->Press(card);
    }
    void Answer(const std::string& button) {
        this->Play(1.1s);
        this->Tap("MoveObjectUI/Panel/" + button);
        this->Play(0.3s);
    }
    void PlaceFromMenu(const std::string& tab, const std::string& id) {
        TakeFromMenu(tab, id);
        Answer("Yes");
    }
    void PutUpPlots(int count) {
        TakeFromMenu("Buildings", "b_01");
        for (int i = 0; i < count; ++i) Answer("Yes");
        if (this->Exists("MoveObjectUI")) Answer("No");
    }

    // Taps the middle of the object, or a point beside it if another object covers the middle.
    void TapThing(const Component& thing) {
        this->Look(ScriptNameOf(thing.Object()));
        this->Play(0.1s);
        const auto isAnother = [&](const Handle<Collider>& hit) {
            const auto touchable = hit->Object().GetInParents<ITouchableGridObject>();
            return touchable && &touchable->GetSceneObject() != &thing.Object();
        };
        const auto isCovered = [&](Vector2 point) {
            return std::ranges::any_of(Collider::At(Camera::Main()->ScreenToWorld(point).XY()), isAnother);
        };
        const Vector2 middle = ScreenPointOf(thing.Object());
        for (const float aside : {0.f, -30.f, 30.f, -60.f, 60.f})
            if (const Vector2 point = middle + Vector2{aside, 0}; !isCovered(point)) return this->TapAt(point);
        this->TapAt(middle);
    }
    // Drags a seed or tool from the tray across all plots.
    void SweepFrom(const std::string& name) {
        this->Play(1.1s);
        const Vector2 start = PlaceToTap(name);
        Pointer::Move(start);
        Pointer::Press();
        this->Step();
        Pointer::Move(start + Vector2{0, 90});
        this->Step();
        for (const Handle<Farm>& plot : Farm::All()) {
            Pointer::Move(ScreenPointOf(plot->Object()));
            this->Step();
        }
        Pointer::Release();
        this->Play(0.1s);
    }

    static Handle<Farm> Plot(std::size_t index) { return Farm::All().at(index); }
    template<class Kind> static Handle<Kind> First(std::string_view id) { return MapManager::Instance()->Registry().GetById<Kind>(id); }
};
