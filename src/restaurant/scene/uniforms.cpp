#include "restaurant/scene/uniforms.h"

#include "anim/skeleton/spaint_node.h"
#include "model/girls/staff_bean.h"
#include "player/user_bean.h"
#include "restaurant/actors/bubbles.h"
#include "restaurant/scene/map_layer.h"

namespace game {

using Uniforms::kNextColour;
static constexpr int kColours = 4;  // colours of each girl's uniform

static int inColour(int skin, int colour) { return skin % kNextColour + colour % kColours * kNextColour; }

int Uniforms::skinOf(const MapLayer& scene, const StaffBean& girl) {
  const StaffList namesakes = scene.visitbean->girls.getStaffListById(girl.getId(), false);
  const auto isBefore = [&](const StaffBean& other) { return other.getUid() < girl.getUid(); };
  return inColour(People::bodySkin(*girl.getUserStaff()), countWith(namesakes, isBefore));
}

static int othersInIt(const MapLayer& scene, const std::string& uniform, const SPaintNode& wearer) {
  const auto wearsIt = [&](const Ptr<SPaintNode>& figure) {
    return figure.get() != &wearer && figure->skinname[Layers::body] == uniform &&
           figure->skinname[Layers::clothes - 1].empty();
  };
  return int(std::ranges::count_if(scene.pplist.raw(), [&](auto& person) { return wearsIt(person->spaintnode); }) +
             std::ranges::count_if(scene.waimailist.raw(), [&](auto& counter) {
               return Bubble::isShown(counter->renpaintnode) && wearsIt(counter->renpaintnode);
             }));
}

int Uniforms::unlikeOthers(const MapLayer& scene, int skin, const SPaintNode& wearer) {
  std::array<int, kColours> skins;
  for (int i = 0; i < kColours; ++i) skins[size_t(i)] = inColour(skin, skin / kNextColour + i);
  return *std::ranges::min_element(
      skins, {}, [&](int one) { return othersInIt(scene, Layers::skinName(Layers::body, one), wearer); });
}

}  // namespace game
