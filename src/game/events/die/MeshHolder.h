// Holds the mesh of an object. Scenes define it by corners (x, y, z, x, y, z…) and triangles. Code may change it at any time.
#pragma once

#include "game/events/die/Mesh.h"
#include "runtime/scene/Component.h"

class MeshHolder : public Component {
public:
    const Mesh& GetMesh();
    Mesh& ChangeMesh() { return GetMesh(), *mesh; }
    void SetMesh(Mesh newMesh) { mesh = std::make_unique<Mesh>(std::move(newMesh)); }

protected:
    virtual Mesh Make() const;

private:
    std::vector<float> corners;
    std::vector<int> triangles;
    std::unique_ptr<Mesh> mesh;
    DESCRIBE(MeshHolder, Component, corners, triangles)
};
