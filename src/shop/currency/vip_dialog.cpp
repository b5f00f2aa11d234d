#include "shop/currency/vip_dialog.h"

#include "api/shop.h"
#include "common/installation.h"
#include "defs/numbers/pellix_static.h"
#include "defs/rows/shops.h"
#include "model/beans/people/user.h"
#include "player/user_bean.h"
#include "shop/shop_requests.h"
#include "shop/shop_words.h"
#include "text/names/community.h"
#include "text/names/goals.h"
#include "ui/blocks/cells/avatar.h"
#include "ui/blocks/cells/reward_item_count.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

// Lists only the privileges that this level adds or changes.
static std::string privilegesOf(int level) {
  const Array<float>&now = VIP::datas[level]->valueUpper, &before = VIP::datas[level - 1]->valueUpper;
  std::string lines;
  for (int i = 0; i < now.size(); ++i)
    if (now[i] >= 0 && now[i] != before[i] && now[i] != VIP::datas[0]->valueUpper[i])
      lines += filled(textOf(ProfileText::vipRights, i), general(now[i])) + "\n";
  return lines;
}

VipDialog* UIHelp::showVipDialog() { return open<VipDialog>("Set/VipDialog"); }

void VipDialog::onCreate() {
  setShowAnim(true);
  behavourMaxLoop = 4;
  PellixButtonClose::addButton(node.get(), 484, 281, [this](Node* obj) { onEvent_but_Close(obj); });
  rewardItem = PrefabLoader::getPrefab("Tip/RewardItem_Count");
  but_getReward = PellixButtonCurrency::addButton(node->child("ContentGroup/Reward/buyGift"), BUTTON_TYPE::NORMAL,
                                                  BUTTON_CURRENCY::CRYSTALS, Lan::buy, 0, 0,
                                                  [this](Node* obj) { onEvent_but_getReward(obj); });
  but_getReward->node->name = "Buy";
}

void VipDialog::init() { turnTo(UserBean::own()->getVipLevel()); }

void VipDialog::turnTo(int level) {
  showVipLevel = std::clamp(level, 1, std::min(PellixStatic::MAX_VIP_LEVEL, VIP::datas.size() - 1));
  refreshState();
}

void VipDialog::refreshState() {
  showPlayer();
  showProgress();
  label_VipTitle->setText(UIUntils::vipText(showVipLevel) + textOf(ProfileText::vipPrivileges));
  label_RewardContent->setText(privilegesOf(showVipLevel));
  label_vipReward->setText(filled(rowOf(ProfileText::vipCard).last(), showVipLevel));
  showRewardRow<RewardItem_Count_Data>(*rewardGrid, VIP::datas[showVipLevel]->Reward, rewardItem.get());
  refreshShow();
}

void VipDialog::showPlayer() {
  UserBean& user = *UserBean::own();
  label_VipLv->setText(UIUntils::vipText(user.getVipLevel()));
  label_Name->setText(user.getNickName());
  sex_girl->setActive(user.gameData->getGender() != 0);
  sex_boy->setActive(user.gameData->getGender() == 0);
  imgNode->setImgNode(user.getAvatar(user.getAvatar())->getImage(), user.getUserData()->avatar_frame);
}

// The bar shows how far the next level is. The text tells what is missing for the level that the page shows.
void VipDialog::showProgress() {
  const GameData& data = *UserBean::own()->gameData;
  const int next = data.getVipLevel() + 1;
  const int aim = std::max(next, showVipLevel);
  if (next > PellixStatic::MAX_VIP_LEVEL) {
    label_VipContent->setText("[b57973]" + textOf(ProfileText::atTopVip));
    sprite_Pro->showText(PellixStatic::isSarftVerstion ? "满级" : "Max");
    return sprite_Pro->setValue(1);
  }
  label_VipContent->setText(filled("[b57973]{0}[388a3e]{1}[b57973]{2}[ff5757]{3}", textOf(ProfileText::vipStillNeeds),
                                   VIP::datas[aim]->Exp - data.getVipExp(), textOf(ProfileText::toReachVip),
                                   UIUntils::vipText(aim)));
  sprite_Pro->showCount(data.getVipExp(), VIP::datas[next]->Exp);
}

void VipDialog::refreshShow() {
  const UserBean& user = *UserBean::own();
  const VIPBean& level = *VIP::datas[showVipLevel];
  const bool isReached = user.getVipLevel() >= showVipLevel;
  const bool isTaken = user.vipGiftGetted(showVipLevel);
  obj_Finish->setActive(isReached && isTaken);
  but_getReward->node->setActive(isReached && !isTaken);
  but_getReward->setPrice(float(level.Price));
  label_ShowPrice->node->setActive(isReached && !isTaken);
  label_ShowPrice->setText(ShopTexts::struck(std::to_string(level.ShowPrice) + Lan::crystal));
}

void VipDialog::onEvent_but_getReward(Node*) {
  const int level = showVipLevel;
  const int price = VIP::datas[level]->Price;
  const auto buy = [=, dialog = Ptr(this)] {
    if (UserBean::own()->getCrystals() < price) return UIHelp::showToast(Lan::crystalLass);
    NetSender::sendGetVipReward(level, [dialog](int) {
      if (dialog) dialog->refreshState();
    });
  };
  UIHelp::showTip(filled(textOf(VipText::buyPackage), price), Lan::but_yes, Lan::but_no, ifConfirmed(buy));
}

}  // namespace game
