#include "ui/core/staff_figure.h"

#include "anim/skeleton/spaint_node.h"
#include "common/installation.h"
#include "defs/rows/staff.h"
#include "engine/draw/panel.h"
#include "model/girls/staff_bean.h"
#include "resources/res_manager.h"

namespace game::UIUntils {

static APaintNodeSkel* addFigure(Node* parent, void (APaintNodeSkel::*create)(Node*, int, int, int, int)) {
  auto* figure = ResManager::getGameObject("allpre", "vapaintnodeskel")->get<APaintNodeSkel>();
  (figure->*create)(parent, 0, 0, 0, 0);
  figure->node->setParent(parent);
  figure->setmodscheme(0, 1);
  return figure;
}

APaintNodeSkel* initPerson(Node* parentObject) { return addFigure(parentObject, &APaintNodeSkel::create1); }
APaintNodeSkel* initPerson2(Node* parentObject) { return addFigure(parentObject, &APaintNodeSkel::create2); }

static bool looksAwakened(const StaffBean& girl) { return girl.getUserStaff()->isWakeUp() && !girl.isSpecialAvatar(); }

int lookOf(const StaffBean& girl, bool mayBeAwakened) {
  return mayBeAwakened && looksAwakened(girl) ? StaffAwakening::getStaffAwakeBean(girl.getId())->AwakeningID
                                              : girl.getDef()->AnimaID;
}

std::array<Worn, 3> wornBy(const StaffBean& girl) {
  const UserStaff& wishes = *girl.getUserStaff();
  return {{{StaffBean::WEAR_CLOTHES, wishes.showBodyWear ? girl.getClothesAnim() : -1},
           {StaffBean::WEAR_HEAD, wishes.showHeadWear ? girl.getHeadwearAnim() : -1},
           {StaffBean::WEAR_FACE, wishes.showFaceWear ? girl.getFacewearAnim() : -1}}};
}

static void dressAndStart(APaintNodeSkel& figure, const StaffBean& girl, bool wearsAll) {
  const UserStaff& wishes = *girl.getUserStaff();
  if (wearsAll || wishes.showBodyWear) figure.addmodscheme(StaffBean::WEAR_CLOTHES, girl.getClothesAnim());
  if (wearsAll || wishes.showHeadWear) figure.addmodscheme(StaffBean::WEAR_HEAD, girl.getHeadwearAnim());
  if (wearsAll || wishes.showFaceWear) figure.addmodscheme(StaffBean::WEAR_FACE, girl.getFacewearAnim());
  figure.setdepth(figure.node->parent()->nearest<Panel>()->depth() + 2);
  figure.playAction(0, true);
}

void setPersonAnim(APaintNodeSkel* paintNode, int layer, const Ref<StaffBean>& bean) {
  paintNode->setmodscheme(layer, lookOf(*bean, true));
  dressAndStart(*paintNode, *bean, false);
}

void setPersonAnim(APaintNodeSkel* paintNode, int layer, const Ref<StaffBean>& bean, bool isUseAwake) {
  paintNode->setmodscheme(layer, lookOf(*bean, isUseAwake));
  dressAndStart(*paintNode, *bean, true);
}

void dress(SPaintNode& figure, const StaffBean& girl) {
  figure.setSkin(lookOf(girl, true), 0);
  for (const auto& [layer, skin] : wornBy(girl)) figure.addSkin(layer, skin);
}

Ref<Texture> largePictureOf(const StaffBean& girl, bool mayBeAwakened) {
  const std::string& file = mayBeAwakened && looksAwakened(girl)
                                ? StaffAwakening::getStaffAwakeBean(girl.getId())->SummonPIC
                                : girl.getDef()->SummonPIC;
  return ResManager::getTex11(PellixStatic::roleRoot + file);
}

}  // namespace game::UIUntils
