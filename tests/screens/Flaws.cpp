#include "tests/screens/Flaws.h"

#include "game/guide/tutorials/Followers.h"
#include "runtime/base/Strings.h"
#include "runtime/drawing/Screen.h"
#include "runtime/ui/Button.h"
#include "runtime/ui/Canvas.h"
#include "runtime/ui/CanvasGroup.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Mask.h"
#include "runtime/ui/ScrollView.h"
#include "runtime/ui/Text.h"

namespace {
std::string PathOf(const SceneObject& object, const SceneObject& top) {
    return &object == &top ? object.name : PathOf(*object.Parent(), top) + "/" + object.name;
}

bool IsUntranslated(const std::string& text) {
    if (Strings::Has(text)) return Strings::Get(text) != text;
    const auto has = [&](std::string_view part) { return text.find(part) != std::string::npos; };
    const bool looksLikeKey = has("_") && text.find_first_not_of("abcdefghijklmnopqrstuvwxyz0123456789_") == std::string::npos;
    return looksLikeKey || has("No translation found") || has("{0");
}

// On its canvas.
Rect PlaceOf(const SceneObject& object) {
    const Rect rect = object.LocalRect();
    const Vector2 low = object.World().Apply(Vector2{rect.x, rect.y}).XY();
    const Vector2 high = object.World().Apply(Vector2{rect.Right(), rect.Top()}).XY();
    return {low.x, low.y, high.x - low.x, high.y - low.y};
}

bool LeavesTheScreen(const SceneObject& object) {
    const Handle<Canvas> canvas = object.GetInParents<Canvas>();
    if (!object.HasRect() || !canvas || canvas->Space() != CanvasSpace::Screen || object.GetInParents<ScrollView>()) return false;
    const Rect screen{-1, -1, float(Screen::Size().x) + 2, float(Screen::Size().y) + 2}, place = PlaceOf(object);
    const bool coversAll = place.width >= screen.width - 4 || place.height >= screen.height - 4;  // "tap anywhere"
    return !coversAll && (!screen.Contains({place.x, place.y}) || !screen.Contains({place.Right(), place.Top()}));
}

// What comes later in a panel is drawn over its title. A speech bubble may be, a ground that cuts off the title's edge may not.
bool CutsOffATitle(const SceneObject& object) {
    if (!object.HasRect() || object.GetInParents<Mask>()) return false;
    for (const SceneObject* branch = &object; branch->Parent(); branch = branch->Parent()) {
        const Handle<SceneObject> title = branch->Parent()->Find("Title");
        if (!title || !title->HasRect() || !title->Get<Image>() || title->ChildIndex() >= branch->ChildIndex()) continue;
        const Rect board = PlaceOf(*title), place = PlaceOf(object);
        if (place.Overlaps(board) && place.x <= board.x && place.Right() >= board.Right()) return true;
    }
    return false;
}
}

std::vector<std::string> FlawsBelow(const SceneObject& top) {
    std::vector<std::string> flaws;
    const auto note = [&](const Component& part, const std::string& what) { flaws.push_back(PathOf(part.Object(), top) + " " + what); };
    for (const Handle<Text>& text : top.GetAllInChildren<Text>()) {
        if (!text->IsVisible()) continue;
        if (!text->Fits()) note(*text, "is too small for '" + text->GetText() + "'");
        if (IsUntranslated(text->GetText())) note(*text, "shows a key in place of its text: '" + text->GetText() + "'");
    }
    for (const Handle<Image>& image : top.GetAllInChildren<Image>()) {
        if (!image->IsVisible()) continue;
        if (!image->GetSprite()) note(*image, "has no picture");
        if (CutsOffATitle(image->Object())) note(*image, "cuts off a title");
    }
    for (const Handle<Button>& button : top.GetAllInChildren<Button>()) {
        if (button->Get<FollowObjectTut>()) continue;  // a spotlight reaches beyond what it shows
        if (CanvasGroup::EffectiveAlpha(button->Object()) > 0 && LeavesTheScreen(button->Object())) note(*button, "leaves the screen");
    }
    return flaws;
}
