/*
 * Builds one view for each egg of a field and fits them to the canvas. Field and views share the
 * eggs by pointer, so the simulation moves what is drawn, and ViewOf can search by identity.
 */
#include "minigames/eggminer/LevelController.h"

#include "runtime/base/Log.h"

REGISTER(LevelController)

using namespace EggsMiner;

namespace {
constexpr float unitsSeen = 16;     // height of the screen, in units of the field
constexpr float hingeBelowTop = 3;  // units
}

void LevelController::OnFrame() {
    if (canvas->Size() != fittedTo) FitToScreen();
}

void LevelController::FitToScreen() {
    fittedTo = canvas->Size();
    field.scale = EggField::ScaleFor(fittedTo);
    constexpr float narrowest = 4.0f / 3;  // what the field is laid out for
    // Height decides unless the canvas is narrower than 4:3. At 1600 x 900 a unit has 900 / 16 =
    // 56.25 pixels, and with a field scale of 0.9 the content is scaled by 56.25 * 0.9 / 40, about
    // 1.27.
    const float pixels = std::min(fittedTo.y, fittedTo.x / narrowest) / unitsSeen;
    Object().SetAnchoredPosition({0, -hingeBelowTop * pixels});
    content->SetLocalScale(pixels * field.scale / EggInfor::unit);
}

void LevelController::LoadLevel(EggField newField) {
    ClearLevel();
    field = std::move(newField);
    // Must follow the move, because the new field brings its own scale, which Shot also uses to
    // decide on a miss.
    FitToScreen();
    for (const auto& egg : field.Eggs()) {
        const Template& look = egg->typeEgg == TypeEgg::bubble   ? bubbleTemplate
                               : egg->typeEgg == TypeEgg::rabbit ? rabbitTemplate
                                                                 : eggTemplate;
        views.push_back(Instantiate(look, content.Peek())->Get<EggInfor>());
        views.back()->Init(egg);
    }
    if (!field.IsEmpty()) LogInfo("Level Loaded Successfully!");
}

void LevelController::ClearLevel() {
    for (const auto& view : std::exchange(views, {}))
        if (view) Destroy(view->Object());
    field = {};
}

Handle<EggInfor> LevelController::ViewOf(const std::shared_ptr<Egg>& egg) const {
    const auto view = std::ranges::find_if(views, [&](const auto& one) { return one && one->Shown() == egg; });
    return view == views.end() ? Handle<EggInfor>() : *view;
}
