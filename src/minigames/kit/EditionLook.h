// Gives what all editions share the look of one: on a picture or a text of a shared template, they take the edition's own.
//
//     <Image/><EditionPicture part="banner"/>       shows "Minigames/smash_banner"
//     <Text/><EditionText part="start"/>            says "smash_start"
#pragma once

#include "minigames/kit/Edition.h"
#include "runtime/scene/Component.h"

// Everything below `root`.
void Dress(const SceneObject& root, const Edition& edition);
// The key of one of its pictures.
std::string PictureOf(const Edition& edition, std::string_view part);
std::string TextKeyOf(const Edition& edition, std::string_view part);

class EditionPicture : public Component {
public:
    void Wear(const Edition& edition) const;

private:
    std::string part;
    DESCRIBE(EditionPicture, Component, part)
};

class EditionText : public Component {
public:
    void Wear(const Edition& edition) const;

private:
    std::string part;
    DESCRIBE(EditionText, Component, part)
};
