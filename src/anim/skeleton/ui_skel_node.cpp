/*
 * Dresses one view of a figure and fills its hands. setGroup() attaches a model and looks up the
 * slots for the expression, dish and weapons. Clothes become new skins that hold just the parts of
 * the first pose: wear() replaces the current skin, while wearCopies() lays one layer over it. The
 * chosen items stay in members until dress() writes them into their slots.
 */
#include "anim/skeleton/ui_skel_node.h"

#include "anim/skeleton/layers.h"
#include "engine/template/template.h"

namespace game {

namespace {
struct WeaponPlace {
  const char* slotName;
  Ref<Attachment> UISkelNode::* item;
  int UISkelNode::* slot;
};
using Held = UISkelNode;
// Ties each weapon's slot name to the members for its attachment and slot index. setGroup(),
// dropWeapons() and dress() all loop over this table, so a weapon without a row here would be
// neither found, dropped nor shown.
constexpr WeaponPlace kWeaponPlaces[] = {
    {"L_tool", &Held::zuodao, &Held::zuodaoslot},
    {"R_tool", &Held::youdao, &Held::youdaoslot},
    {"youdao1", &Held::youdao1, &Held::youdao1slot},
    {"zuogebo", &Held::zuogebo, &Held::zuogeboslot},
    {"zuogebo1", &Held::zuogebo1, &Held::zuogeboslot1},
    {"yougebo", &Held::yougebo, &Held::yougeboslot},
    {"yougebo1", &Held::yougebo1, &Held::yougeboslot1},
    {"qiu", &Held::qiu, &Held::qiuslot},
    {"bian0", &Held::bian0, &Held::bian0slot},
    {"bian1", &Held::bian1, &Held::bian1slot},
    {"gong", &Held::gong, &Held::gongslot},
    {"niao0", &Held::niao0, &Held::niao0slot},
    {"niao1", &Held::niao1, &Held::niao1slot},
    {"niao2", &Held::niao2, &Held::niao2slot},
    {"niao3", &Held::niao3, &Held::niao3slot},
    {"pad0", &Held::pad0, &Held::pad0slot},
    {"pad1", &Held::pad1, &Held::pad1slot},
    {"pad2", &Held::pad2, &Held::pad2slot},
    {"pad3", &Held::pad3, &Held::pad3slot},
};
}  // namespace

UISkelNode* UISkelNode::create(Node* parent, const Ref<SActionGroup>& group, float scale) {
  auto* view = addChild(parent, templateNode("Prefabs/splayer"))->get<UISkelNode>();
  view->SetActive(false);
  view->node->setScale({scale, scale, 1});
  view->setGroup(group);
  return view;
}

void UISkelNode::setGroup(const Ref<SActionGroup>& group) {
  const Ref<SkeletonData> model = group->getSkeletonDataAsset();
  setModel(model, group->loaderbean->img);
  logicflag = false;
  // A change of model makes the view loop again, so an action that should end has to clear `loop`
  // afterwards, as TwoSided::playAction() does through its argument.
  loop = true;
  biaoqingslot = model->findSlot("Expression");
  caislot = model->findSlot("Dish");
  // Indexes hold for one model only, so they are looked up anew for each.
  for (const WeaponPlace& place : kWeaponPlaces) this->*place.slot = model->findSlot(place.slotName);
}

// ---- clothes

// Returns a new skin with the attachments that `source` has for the first pose. `take` can replace each of them, or
// return null to leave it out.
template <class Take>
static Ref<Skin> firstPoseOf(const SkeletonData& model, const Ref<Skin>& source, const std::string& name, Take take) {
  const auto made = make<Skin>(name);
  // An unknown skin yields an empty one, which is how wear() comes to show nothing.
  if (!source) return made;
  for (int i = 0; i < int(model.slots.size()); ++i) {
    const SlotData& slot = model.slots[size_t(i)];
    // Looks only under the attachment name of the slot's first pose; parts that the skin has under
    // other names are left out.
    const Ref<Attachment> found = source->get(i, slot.attachment);
    if (!found) continue;
    if (const Ref<Attachment> taken = take(slot, found)) made->add(i, slot.attachment, taken);
  }
  return made;
}

bool UISkelNode::wear(const std::string& skin, const std::string& ending) {
  const SkeletonData& model = *skeleton()->data;
  const Ref<Skin> source = model.GetSkin(skin);
  // The new skin is set even when the source is missing, so the old clothes go in either case. The
  // ending keeps the views' skins apart: "a" becomes "a_zheng" in front and "a_bei" behind.
  skeleton()->SetSkin(firstPoseOf(model, source, skin + ending, [](auto&, const auto& part) { return part; }));
  return source || model.bones.empty();  // a damaged model counts as success, because it was logged when it was read
}

void UISkelNode::wearCopies(const std::string& skin, int layer, const std::string& ending) {
  const SkeletonData& model = *skeleton()->data;
  const Ref<Skin> source = model.GetSkin(skin);
  // Unlike wear(), this leaves the present clothes on when the skin is missing.
  if (!source) return model.missSkin(skin);
  const auto copied = [layer](const SlotData& slot, const Ref<Attachment>& part) {
    return Layers::hasSlot(layer, slot.name) ? part->clone() : nullptr;
  };
  // Layer 2 with the ending "_bei" gives a skin named "skin_2_bei". The false lays it over the
  // current skin instead of replacing that.
  skeleton()->SetSkin(firstPoseOf(model, source, "skin_" + std::to_string(layer) + ending, copied), false);
}

// ---- things in its hands

void UISkelNode::put(int slot, const Ref<Attachment>& attachment) {
  if (slot >= 0) skeleton()->setAttachment(slot, attachment);
}

// The slots must be emptied here, because dress() skips a null weapon and would leave its last
// picture showing. The four arm entries lose their attachment too, but since their names contain
// "gebo" their slots aren't touched.
void UISkelNode::dropWeapons() {
  for (const WeaponPlace& place : kWeaponPlaces) {
    this->*place.item = nullptr;
    if (std::string_view(place.slotName).find("gebo") == std::string_view::npos) put(this->*place.slot, nullptr);
  }
}

void UISkelNode::dress() {
  // Expression and dish are written even when null, so clearing the member is enough to remove
  // them at the next dress().
  put(biaoqingslot, biaoqing);
  put(caislot, cai);
  for (const WeaponPlace& place : kWeaponPlaces)
    if (this->*place.item) put(this->*place.slot, this->*place.item);
}

}  // namespace game
