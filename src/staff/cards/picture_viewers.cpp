/*
 * Loads a picture into a viewer, scales it to the screen, and empties and hides the viewer when it
 * is tapped. The setters only fill the viewer; they do not activate its node, which is left to the
 * caller. Since a tap clears the textures, a setter has to run again before the viewer is next
 * shown.
 */
#include "staff/cards/picture_viewers.h"

#include "defs/rows/items.h"
#include "defs/rows/staff.h"
#include "defs/rows/stories.h"
#include "engine/host/resources.h"
#include "engine/touch/touch.h"
#include "model/girls/staff_bean.h"
#include "resources/ct_global.h"
#include "resources/res_manager.h"
#include "ui/blocks/resources/adaptive_screen.h"

namespace game {

// One scale serves both directions, so the picture keeps its proportions. The smaller ratio wins:
// if the width allows 1.2 and the height 1.1, the scale is 1.1.
static void showFitted(Picture& picture, const Ref<Texture>& texture) {
  picture.setTexture(texture);
  picture.node->setScale(
      std::min(float(CTGlobal::realWidth) / CTGlobal::scrWidth, float(CTGlobal::realHeight) / CTGlobal::scrHeight));
}

// ---- pictures of stories and of the collection

void WuCGNode::onCreate() { touch(node.get()).click.add(this, &WuCGNode::onEvent_but); }

void WuCGNode::setcg(const Ref<Staff_CGBean>& bean) {
  showFitted(*cgtex, ResManager::getTexJPG("luares/cg/" + bean->ResourceName + ".jpg"));
}

void WuCGNode::setcg2(const Ref<P_CollectionBean>& bean) {
  showFitted(*cgtex, ResManager::getTexJPG("sprite/" + bean->CG + ".jpg"));
}

void WuCGNode::onEvent_but(Node*) {
  cgtex->setTexture(nullptr);
  node->setActive(false);
}

// ---- still pictures of girls

void WuLHNode::onCreate() {
  touch(node.get()).click.add(this, &WuLHNode::onEvent_but);
  AdaptiveUI::adjustAdapter(jiao0tex->node.get(), AdaptiveType::TYPE_BL);
  AdaptiveUI::adjustAdapter(jiao1tex->node.get(), AdaptiveType::TYPE_TR);
}

void WuLHNode::setcg(const Ref<StaffBean>& bean, bool wakeupflag) {
  // The tints are written in the range 0 to 255, but `Colour` is given shares of 1, so 233 becomes
  // about 0.91.
  const auto tint = [](float r, float g, float b) { return Colour{r / 255, g / 255, b / 255, 1}; };
  const StaffDefBean& row = *bean->getDef();
  const bool rare = row.Rare >= StaffRareDef::STAFF_RARE_SSR;
  const Ref<Texture> corner = ResManager::getTex11("bg/cgjiao.png");
  jiao0tex->setTexture(corner);
  jiao1tex->setTexture(corner);
  // Both corners use the same texture and differ only in tint. Girls of rarity SSR and above get
  // one pair of tints, all others the second pair.
  jiao0tex->setColour(rare ? tint(233, 202, 217) : tint(215, 238, 252));
  jiao1tex->setColour(rare ? tint(196, 198, 236) : tint(133, 176, 227));
  logotex->setTexture(ResManager::getTex11("bg/logo2.png"));

  nametex->setTexture(ResManager::getTex11("roledraw/" + row.NamePIC));
  nametex->pixelPerfect();
  // The awakened picture is used only if it is asked for and the girl has a row for it; otherwise
  // her usual picture is shown.
  const auto awakened = wakeupflag ? StaffAwakening::getStaffAwakeBean(row.Id) : nullptr;
  showFitted(*cgtex, ResManager::getTex11("roledraw/" + (awakened ? awakened->FullbodyP : row.FullbodyP)));
  pingzhi->setTexture(load<Texture>("NUI/StaffRecurit/R" + std::to_string(row.Rare)));
  pingzhi->pixelPerfect();
  pingzhi->node->setScale(0.5f);
}

void WuLHNode::onEvent_but(Node*) {
  for (const auto& picture : {cgtex, jiao0tex, jiao1tex, nametex, logotex}) picture->setTexture(nullptr);
  node->setActive(false);
}

}  // namespace game
