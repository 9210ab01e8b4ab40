#include "minigames/kit/EditionLook.h"

#include "runtime/scene/Visual.h"
#include "runtime/ui/Text.h"

REGISTER(EditionPicture)
REGISTER(EditionText)

std::string PictureOf(const Edition& edition, std::string_view part) { return "Minigames/" + edition.Row().look + "_" + std::string(part); }
std::string TextKeyOf(const Edition& edition, std::string_view part) { return edition.Row().look + "_" + std::string(part); }

void ApplyLook(const SceneObject& root, const Edition& edition) {
    for (const auto& picture : root.GetAllInChildren<EditionPicture>(true)) picture->SetEdition(edition);
    for (const auto& text : root.GetAllInChildren<EditionText>(true)) text->SetEdition(edition);
}

void EditionPicture::SetEdition(const Edition& edition) const { Get<Visual>()->SetSprite(PictureOf(edition, part)); }
void EditionText::SetEdition(const Edition& edition) const { Get<Text>()->SetKey(TextKeyOf(edition, part)); }
