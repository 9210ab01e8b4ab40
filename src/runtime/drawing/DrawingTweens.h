// Tweens for colours and for the camera's zoom. Colour tweens work for all pictures, in the world and in the UI.
#pragma once

#include "runtime/base/Tween.h"
#include "runtime/drawing/Camera.h"
#include "runtime/scene/Visual.h"

template<class T>
concept VisualComponent = std::derived_from<T, Component> && std::derived_from<T, Visual>;

template<VisualComponent T> Tween ColorTo(T& visual, Color color, float seconds) {
    const auto from = std::make_shared<Color>();
    return Tween::Start(
        &visual, seconds, [&visual, from, color](float t) { visual.SetColor(Lerp(*from, color, t)); },
        [&visual, from] { *from = visual.GetColor(); });
}

template<VisualComponent T> Tween FadeTo(T& visual, float alpha, float seconds) {
    const auto from = std::make_shared<float>();
    const auto step = [&visual, from, alpha](float t) {
        Color color = visual.GetColor();
        color.a = Lerp(*from, alpha, t);
        visual.SetColor(color);
    };
    return Tween::Start(&visual, seconds, step, [&visual, from] { *from = visual.GetColor().a; });
}

inline Tween ZoomTo(Camera& camera, float orthographicSize, float seconds) {
    const auto from = std::make_shared<float>();
    return Tween::Start(
        &camera, seconds, [&camera, from, orthographicSize](float t) { camera.SetOrthographicSize(Lerp(*from, orthographicSize, t)); },
        [&camera, from] { *from = camera.OrthographicSize(); });
}
