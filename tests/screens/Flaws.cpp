#include "tests/screens/Flaws.h"

#include "game/guide/tutorials/TutorialFollowers.h"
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

// Converts a rectangle of the object to the coordinates of its canvas.
Rect PlaceOf(const SceneObject& object, const Rect& rect) {
    const Vector2 low = object.World().Apply(Vector2{rect.x, rect.y}).XY();
    const Vector2 high = object.World().Apply(Vector2{rect.Right(), rect.Top()}).XY();
    return {low.x, low.y, high.x - low.x, high.y - low.y};
}
Rect PlaceOf(const SceneObject& object) { return PlaceOf(object, object.LocalRect()); }

Rect Common(const Rect& a, const Rect& b) {
    const float left = std::max(a.x, b.x), low = std::max(a.y, b.y);
    return {left, low, std::min(a.Right(), b.Right()) - left, std::min(a.Top(), b.Top()) - low};
}

bool LeavesTheScreen(const SceneObject& object) {
    const Handle<Canvas> canvas = object.GetInParents<Canvas>();
    if (!object.HasRect() || !canvas || canvas->Space() != CanvasSpace::Screen || object.GetInParents<ScrollView>()) return false;
    const Rect screen{-1, -1, float(Screen::Size().x) + 2, float(Screen::Size().y) + 2}, place = PlaceOf(object);
    const bool coversAll = place.width >= screen.width - 4 || place.height >= screen.height - 4;  // such as a "tap anywhere" area
    return !coversAll && (!screen.Contains({place.x, place.y}) || !screen.Contains({place.Right(), place.Top()}));
}

bool Covers(const Rect& cover, const Rect& place) {
    return cover.x <= place.x && cover.y <= place.y && cover.Right() >= place.Right() && cover.Top() >= place.Top();
}

// Later objects of a panel are drawn over its title. A speech bubble may overlap the title, but a background as wide as the title may not.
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

// A tutorial's speech must not cover the spot that it explains, because the player has to tap there. The rim of the spot is only a glow.
bool CoversTutorialSpot(const SceneObject& object) {
    constexpr float glow = 24;
    for (const SceneObject* speech = &object; speech->Parent(); speech = speech->Parent()) {
        const Handle<SceneObject> spot = speech->name == "Speech" ? speech->Parent()->Find("Spot") : nullptr;
        if (!spot) continue;
        const Rect all = spot->LocalRect(), lit{all.x + glow, all.y + glow, all.width - 2 * glow, all.height - 2 * glow};
        return spot->IsActive() && PlaceOf(object).Overlaps(PlaceOf(*spot, lit));
    }
    return false;
}

// Visits the objects in drawing order, and finds texts that are covered by another text or by a button.
class CoveredTexts {
public:
    explicit CoveredTexts(const SceneObject& below) : top(below) { Visit(top, {-1e5f, -1e5f, 2e5f, 2e5f}); }
    std::vector<std::string> flaws;

private:
    struct Words {
        std::string text;
        Rect place;
    };

    void Visit(const SceneObject& object, Rect window) {
        if (!object.IsActive() || (&object != &top && object.Get<Canvas>())) return;  // hints have their own canvas, and may cover anything
        const bool isTurned = std::abs(object.World().xy) > 0.01f;
        if (const auto image = object.Get<Image>(); image && !isTurned && image->IsVisible() && image->GetTint().a > translucentAlpha) {
            const Rect place = Common(PlaceOf(object), window);
            std::erase_if(seen, [&](const Words& words) { return Covers(place, words.place); });
            if (object.Get<Button>()) ReportCovered(object, place);
        }
        if (const auto text = object.Get<Text>(); text && !isTurned && text->IsVisible()) {
            const Rect place = Common(PlaceOf(object, text->PlaceOfLetters()), window);
            if (place.width > 0 && place.height > 0) {
                ReportCovered(object, place);
                seen.push_back({text->GetText(), place});
            }
        }
        if (object.Get<Mask>()) window = Common(window, PlaceOf(object));
        for (const SceneObject* child : object.Children()) Visit(*child, window);
    }

    void ReportCovered(const SceneObject& object, const Rect& place) {
        for (const Words& words : seen) {
            const Rect hidden = Common(words.place, place);
            if (hidden.width > 1 && hidden.height > 1) flaws.push_back(PathOf(object, top) + " covers '" + words.text + "'");
        }
    }

    static constexpr float translucentAlpha = 0.4f;  // images with a lower alpha hide nothing
    const SceneObject& top;
    std::vector<Words> seen;  // texts that no image has covered so far
};
}

std::vector<std::string> FlawsBelow(const SceneObject& top) {
    std::vector<std::string> flaws;
    const auto note = [&](const Component& part, const std::string& what) { flaws.push_back(PathOf(part.Object(), top) + " " + what); };
    for (const Handle<Text>& text : top.GetAllInChildren<Text>()) {
        if (!text->IsVisible()) continue;
        if (!text->Fits()) note(*text, "is too small for '" + text->GetText() + "'");
        if (IsUntranslated(text->GetText())) note(*text, "shows a key instead of its text: '" + text->GetText() + "'");
    }
    for (const Handle<Image>& image : top.GetAllInChildren<Image>()) {
        if (!image->IsVisible()) continue;
        if (!image->GetSprite()) note(*image, "has no picture");
        if (CutsOffATitle(image->Object())) note(*image, "cuts off a title");
        if (CoversTutorialSpot(image->Object())) note(*image, "covers the highlighted area");
    }
    for (const Handle<Button>& button : top.GetAllInChildren<Button>()) {
        if (button->Get<FollowObjectTut>()) continue;  // the spot of a tutorial is larger than its target
        if (CanvasGroup::EffectiveAlpha(button->Object()) > 0 && LeavesTheScreen(button->Object()))
            note(*button, "extends beyond the screen");
    }
    std::ranges::move(CoveredTexts(top).flaws, std::back_inserter(flaws));
    return flaws;
}
