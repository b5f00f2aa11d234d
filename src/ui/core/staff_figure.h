// A girl standing in a dialog: the small figure in her own clothes, or the large picture.
#pragma once
#include <array>

#include "anim/skeleton/apaint_node_skel.h"

namespace game {

class SPaintNode;
class Texture;
struct StaffBean;

namespace UIUntils {

// A new figure; its owner lets the time run by logic().
APaintNodeSkel* initPerson(Node* parentObject);
APaintNodeSkel* initPerson2(Node* parentObject);  // one who can hold weapons

int lookOf(const StaffBean& girl, bool mayBeAwakened);  // the number of her skin

// Over it: clothes, hat and glasses. -1 for what she hasn't put on, or chosen not to show.
struct Worn {
  int layer, skin;
};
std::array<Worn, 3> wornBy(const StaffBean& girl);

// She wears what she has chosen to show.
void setPersonAnim(APaintNodeSkel* paintNode, int layer, const Ref<StaffBean>& bean);
void dress(SPaintNode& figure, const StaffBean& girl);  // the same for a figure of the map's kind
// For trying things on: she wears all that she has put on, and looks awakened only if wished.
void setPersonAnim(APaintNodeSkel* paintNode, int layer, const Ref<StaffBean>& bean, bool isUseAwake);

// She alone, large, on no ground: 720 x 860, her feet 20 above the lower edge.
Ref<Texture> largePictureOf(const StaffBean& girl, bool mayBeAwakened = true);

}  // namespace UIUntils

}  // namespace game
