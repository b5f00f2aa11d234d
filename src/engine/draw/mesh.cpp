/*
 * Hands free triangles to a batch, part by part, and joins neighbouring triangles into quads where
 * the indices allow it.
 */
#include "engine/draw/mesh.h"

namespace game {

void Mesh::clear() {
  vertices.clear();
  places.clear();
  colours.clear();
  parts.clear();
}

void MeshView::emit(Batch& batch) {
  if (!mesh) return;
  const auto vertex = [&](int index) {
    // An index outside the vertices goes to badIndex(). Shorter lists of places or colours are
    // allowed and get defaults below.
    if (index < 0 || size_t(index) >= mesh->vertices.size()) badIndex(index, long(mesh->vertices.size()));
    const size_t i = size_t(index);
    const Vec2 place = i < mesh->places.size() ? mesh->places[i] : Vec2{};
    const Pixel p = i < mesh->colours.size() ? mesh->colours[i] : Pixel{255, 255, 255, 255};
    return Vertex{mesh->vertices[i], place,
                  batch.ink({float(p.r) / 255, float(p.g) / 255, float(p.b) / 255, float(p.a) / 255})};
  };
  for (size_t part = 0; part < mesh->parts.size(); ++part) {
    // With two looks and four parts, parts 1, 2 and 3 all use look 1.
    const Ref<Look> look = looks.empty() ? nullptr : looks[std::min(int(part), looks.size() - 1)];
    if (!batch.setTexture(look && look->texture ? nullptr : Texture::white().get(), look.get())) continue;
    const auto& indices = mesh->parts[part];
    // One or two indices left over at the end are ignored.
    for (size_t i = 0; i + 3 <= indices.size(); i += 3) {
      const Vertex corners[] = {vertex(indices[i]), vertex(indices[i + 1]), vertex(indices[i + 2])};
      // Indices 0 1 2, 0 2 3 are such a pair and become the quad 0 1 2 3.
      const bool pair = i + 6 <= indices.size() && indices[i + 3] == indices[i] && indices[i + 4] == indices[i + 2];
      if (pair) {  // two triangles of one quad
        const Vertex quad[] = {corners[0], corners[1], corners[2], vertex(indices[i + 5])};
        batch.quad(quad);
        i += 3;
      } else {
        batch.triangle(corners[0], corners[1], corners[2]);
      }
    }
  }
}

}  // namespace game
