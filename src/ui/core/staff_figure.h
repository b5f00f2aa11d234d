// Shows a girl who stands in a dialog: as a small animated figure in her own clothes, or as a large picture.
#pragma once
#include <array>

#include "anim/skeleton/apaint_node_skel.h"

namespace game {

class SPaintNode;
class Texture;
struct StaffBean;

namespace UIUntils {

// Creates a figure. The caller must call its logic() in each frame.
APaintNodeSkel* initPerson(Node* parentObject);
APaintNodeSkel* initPerson2(Node* parentObject);  // a figure that can hold weapons

int lookOf(const StaffBean& girl, bool mayBeAwakened);  // the number of the girl's skin

// What the girl wears over her skin: clothes, hat and glasses. `skin` is -1 if she wears nothing of this kind, or
// doesn't show it.
struct Worn {
  int layer, skin;
};
std::array<Worn, 3> wornBy(const StaffBean& girl);

// Dresses the figure in those clothes that the girl shows.
void setPersonAnim(APaintNodeSkel* paintNode, int layer, const Ref<StaffBean>& bean);
void dress(SPaintNode& figure, const StaffBean& girl);  // the same for a figure like those on the map
// For trying things on: the figure wears all that the girl has put on, and looks awakened only with `isUseAwake`.
void setPersonAnim(APaintNodeSkel* paintNode, int layer, const Ref<StaffBean>& bean, bool isUseAwake);

// The girl alone, large and without a background: 720 x 860, her feet 20 above the lower edge.
Ref<Texture> largePictureOf(const StaffBean& girl, bool mayBeAwakened = true);

}  // namespace UIUntils

}  // namespace game
