#include "kitchen/workshop/magic_dialog.h"

#include "anim/skeleton/apaint_node_skel.h"
#include "api/feedback.h"
#include "api/pop_ups.h"
#include "api/research.h"
#include "defs/numbers/unlock_levels.h"
#include "kitchen/workshop/magic_combin.h"
#include "kitchen/workshop/magic_convert.h"
#include "model/player/blocks/shop.h"
#include "player/user_bean.h"
#include "restaurant/actors/prefabs.h"
#include "text/lan.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/cells/heart_show.h"
#include "ui/blocks/cells/reward_item_count.h"
#include "ui/blocks/dialogs/player_push_show.h"
#include "ui/blocks/dialogs/reward_dialog.h"
#include "ui/blocks/resources/texture_manager.h"
#include "ui/core/item_icons.h"
#include "ui/core/ui_help.h"

namespace game {

static constexpr const char *kMagicPictures = "MagicShop/Export", *kMagicModel = "MagicShop/Eff";

void UIHelp::showMagicDialog() {
  if (UserBean::own()->getRestaurantLevel() < PellixStatic::Magic_UnlockLv)
    return showToast(filled("餐厅等级达到{0}级，炼金术师才会来哦~", PellixStatic::Magic_UnlockLv));
  open<MagicDialogInteface>("MagicDialog/MagicDialog");
}

// ---- the frame

void MagicDialogInteface::onCreate() {
  instance = this;
  setShowAnim(true);
  PlayerPushShowHandler::addClickShow(make<RewardBean>(Statics::TYPE_MIC, PellixStatic::ID_MAGICSTORE, 1),
                                      sprite_Mic->node.get());
  for (const auto& [picture, path] : {std::pair(tex_Role, rolePath), {tex_Guo, guoPath}, {tex_Zhen, zhenPath}}) {
    picture->setTexture(TextureManager::loadImagePng(path));
    picture->pixelPerfect();
  }
  onEventTab(smelting);
}

void MagicDialogInteface::onFrame() {
  DialogBehaviour::onFrame();
  const UserBean& player = *UserBean::own();
  label_Mic->setText(std::to_string(player.getItemSum(Statics::TYPE_MIC, PellixStatic::ID_MAGICSTORE)));
  heartShow->setShowValue(UserStaff::getFavorablityProgress(float(player.gameData->shopBlock->smeltFavorability)));
}

void MagicDialogInteface::onDestroy() {
  for (const std::string& path : {rolePath, guoPath, zhenPath}) TextureManager::releaseTexture(path);
  SActionGroup::delAGFromBuffer(kMagicPictures, kMagicModel);
}

void MagicDialogInteface::onEventTab(int tabIndex) {
  panelConvert->node->setActive(tabIndex == smelting);
  panelCombin->node->setActive(tabIndex != smelting);
  obj_Mic->setActive(tabIndex == smelting);
}

// Whether the visible panel plays its effect. The hidden one is paused.
bool MagicDialogInteface::isPlaying() const {
  const auto plays = [](const MagicPanel& panel) { return panel.isPlaying && panel.node->active(); };
  return plays(*panelConvert) || plays(*panelCombin);
}

void MagicDialogInteface::closeDialog(Node* obj) {
  if (!isPlaying()) DialogBehaviour::closeDialog(obj);
}

void MagicDialogInteface::clickNullZone(Node* obj) {
  if (!isPlaying()) DialogBehaviour::clickNullZone(obj);
}

// ---- what both panels share

void MagicPanel::addEffect(std::function<void()> confirm) {
  skelEffect = newPrefab<APaintNodeSkel>("vapaintnodeskel");
  skelEffect->create1(node.get(), kMagicPictures, kMagicModel);
  but_Confirm->addEventMethod([confirm](Node*) { confirm(); });
}

void MagicPanel::setResult(const Ref<RewardBean>& result) {
  rewardBean = result;
  unseen_ = UIHelp::showRewardIfCutShort({result}, this);
}

void MagicPanel::play(Action action, int depth, Vec2 at) {
  skelEffect->playActionForce(action, action == simmering);
  skelEffect->setdepth(depth);
  skelEffect->node->setPosition({at.x, at.y});
}

void MagicPanel::showResult() {
  constexpr int overTheSteam = 205;
  if (!rewardBean || finishReward->node->active()) return;
  DialogPool::removeDialog(unseen_);
  finishReward->node->setActive(true);
  finishReward->setReward(rewardBean, {});
  finishReward->paintNode->setDepth(overTheSteam);
  but_Confirm->setText(Lan::but_confirm);
  but_Confirm->setColor(BUTTON_COLOR::YELLOR, BUTTON_SIZE::BIG);
}

}  // namespace game
