// Fills shared templates with the pictures and texts of one edition. The templates mark them with these components:
//
//     <Image/><EditionPicture part="banner"/>       shows "Minigames/smash_banner"
//     <Text/><EditionText part="start"/>            shows the text "smash_start"
#pragma once

#include "minigames/kit/Edition.h"
#include "runtime/scene/Component.h"

// Applies to everything below `root`.
void ApplyLook(const SceneObject& root, const Edition& edition);
// Keys of the edition's pictures and texts.
std::string PictureOf(const Edition& edition, std::string_view part);
std::string TextKeyOf(const Edition& edition, std::string_view part);

class EditionPicture : public Component {
public:
    void SetEdition(const Edition& edition) const;

private:
    std::string part;
    DESCRIBE(EditionPicture, Component, part)
};

class EditionText : public Component {
public:
    void SetEdition(const Edition& edition) const;

private:
    std::string part;
    DESCRIBE(EditionText, Component, part)
};
