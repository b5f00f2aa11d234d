#include "activity/trees/fish_box.h"

#include "activity/trees/tree_requests.h"
#include "anim/ui_dov_player.h"
#include "api/feedback.h"
#include "defs/date.h"
#include "defs/rows/items.h"
#include "defs/rules/trees.h"
#include "engine/touch/buttons.h"
#include "engine/touch/touch.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"
#include "model/beans/people/user.h"
#include "model/player/blocks/various.h"
#include "player/user_bean.h"
#include "restaurant/scene/map_layer.h"
#include "text/lan.h"
#include "text/names/general.h"
#include "ui/blocks/cells/reward_cells.h"
#include "ui/blocks/dialogs/close_after_success.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

void UIHelp::showFishBox(const List<Ref<PomCatBoxLog>>& loglist) {
  if (ownTrees().catBox->resId < 0) return;
  if (auto* dialog = open<FishBoxInterface>("FishBox/FishBoxInterface")) dialog->setlog(loglist);
}

void UIHelp::showFishBoxHelp(int index) {
  if (auto* dialog = open<FishBoxHelpInterface>("FishBox/FishBoxHelpInterface")) dialog->setIndex(index);
}

static int kindOfOwnBox() { return P_Article::datas[ownTrees().catBox->resId]->EffectNumber; }
static bool feedsBack() { return UserBean::own()->getUserData()->autoRefish; }

// ---- a reward and its chance

void FishBoxItemPercent::onCreate() {
  label_Count = node->child<Label>("Label");
  progress = node->child<UIProgressNormal>("Progress Bar");
  player = PrefabLoader::addUIDovPlayer(node.get(), true);
  touch(player->node.get()).press.add(this, [this](Node* icon, bool down) { explainWhilePressed(bean, icon, down); });
}

void FishBoxItemPercent::showLevel(const Array<Ptr<FishBoxItemPercent>>& cells, const CatBoxDefBean& box, int lv) {
  const RewardList rewards = RewardBean::decodeList(box.LvRewards[lv]);
  const auto chances = split(box.Probability[lv], "|");
  for (int i = 0; i < cells.size(); ++i) {
    const bool has = i < rewards.size();
    cells[i]->setRewardBean(has ? rewards[i] : nullptr, has ? float(parseFloat(chances.at(size_t(i)))) : 0);
  }
}

std::string FishBoxItemPercent::asPercent(float chance) {
  return general(double(roundEven(double(chance * 100) * 10)) / 10) + "%";
}

void FishBoxItemPercent::setRewardBean(const Ref<RewardBean>& reward, float percent) {
  bean = reward;
  node->setActive(bool(bean));
  if (!bean) return;
  label_Count->setText(std::to_string(bean->getItemSum()));
  for (int quality = 0; quality < kQualities; ++quality) {
    Node* frame = qualityFrame(node.get(), quality);
    frame->setActive(quality == bean->getItemQuality());
    if (frame->active()) showAmount(*frame->child<Sprite>("count"), quality);
  }
  showItemIcon(player, *bean, 107, 8);
  progress->setValue(percent);
  progress->showText(asPercent(percent));
}

void FishBoxItemPercent::showAmount(Sprite& badge, int quality) {
  constexpr int margins = 16, y = -39;
  UIUntils::setLabelEffect(label_Count.get(), kStyleOfQuality[quality], 24);
  fitAmountBadge(&badge, *label_Count, margins, y);
}

// ---- the box

void FishBoxInterface::onCreate() {
  setShowAnim(true);
  addCloseButton(375, 384);
  but = PellixButton::addButton(butgen.get(), BUTTON_SIZE::NORMAL, BUTTON_COLOR::YELLOR, "领取", 0, 0,
                                [this](Node*) { onEvent_Claim(); });
  Checkmark = obj_Ad->child("Background/Checkmark");
  Checkmark->setActive(feedsBack());
}

void FishBoxInterface::onStart() {
  const Ref<PomCatBox> box = ownTrees().catBox;
  const int level = CatBoxDef::getlv(box);
  nownumlabel->setText(textOf(LabelText::fishSoFar) + std::to_string(box->putSum));
  toplimitlabel->setText(textOf(LabelText::fishToday) + filled("{0}/{1}", box->dailySum, Trees::fishADay()));
  nowlvlabel->setText(textOf(LabelText::rewardLevel) + std::to_string(level));
  cbdb = CatBoxDef::datas[kindOfOwnBox()];
  diangroup->setdata(cbdb, box->putSum);
  FishBoxItemPercent::showLevel(items, *cbdb, std::max(level - 1, 0));
  if (const Vec3 first = items[0]->node->position(); !items[1]->node->active())  // a single reward is centred
    items[0]->node->setPosition(first + (items[1]->node->position() - first) * 0.5f);
  NetSender::sendFishUpdata([stock = label_Ad](int code) {
    if (stock && code == Callback::SUCCESS)
      stock->setText(textOf(LabelText::fishInStock) + std::to_string(fishInStock()));
  });
}

Ref<UserInfoBean> FishBoxInterface::getfriendinfo(int friendid) {
  return firstRow(UserBean::own()->friends.fishboxUsers,
                  [friendid](auto& feeder) { return feeder.getUserId() == friendid; });
}

void FishBoxInterface::setlog(const List<Ref<PomCatBoxLog>>& loglist) {
  GridAdapter::Entries entries;
  for (const Ref<PomCatBoxLog>& feeding : loglist) {
    const Ref<UserInfoBean> feeder = getfriendinfo(feeding->friendId);
    if (!feeder || UserBean::own()->friends.isBlockUser(feeding->friendId)) continue;
    const auto entry = make<FishBoxTouItem_Data>();
    FriendTouItem_Data::offerCard(*entry, feeder, visitOfFeeder);
    entry->time = feeding->createTime;
    entry->beReturn = feeding->beReturn;
    entries.add(entry);
  }
  fill(*grid, entries, rewardItem.get());
}

void FishBoxInterface::onEvent_Help() { UIHelp::showFishBoxHelp(kindOfOwnBox()); }

void FishBoxInterface::onEvent_AutoRefish() {
  if (UserBean::own()->getVipLevel() < Trees::autoRefishVip)
    return UIHelp::showToast(textOf(LabelText::refishNeedsVip));
  NetSender::sendFishAuto(!feedsBack(), [dialog = Ptr(this)](int code) {
    if (dialog && code == Callback::SUCCESS) dialog->showAutoRefish();
  });
}

void FishBoxInterface::showAutoRefish() {
  constexpr int plenty = 45;
  Checkmark->setActive(feedsBack());
  if (feedsBack()) UIHelp::showToast(textOf(fishInStock() < plenty ? LabelText::fewFishLeft : LabelText::refishIsOn));
}

void FishBoxInterface::onEvent_Claim() {
  if (CatBoxDef::getlv(ownTrees().catBox) == Trees::topLevel) return takeBoxAway();
  UIHelp::showTip_NoTitle(filled("当前{0}还没有达到最高奖励，是否领取？", cbdb->Name), Lan::but_confirm,
                          Lan::but_contle, ifConfirmed(this, [this] { takeBoxAway(); }));
}

void FishBoxInterface::takeBoxAway() {
  NetSender::sendFishBoxReward(closeAfterSuccess(this, [] {
    if (MapLayer* map = MapLayer::own()) map->scenery.setfishbox(-1);
  }));
}

void FishBoxTouItem::initItem(const Ref<GridItem_Data>& data) {
  FriendTouItem::initItem(data);
  const FishBoxTouItem_Data& feeding = *data.as<FishBoxTouItem_Data>();
  gou->setActive(feeding.beReturn);
  timelabel->setText(Date(feeding.time, true).toMonthDay2());
}

// ---- its levels

void FishBoxHelpInterface::setIndex(int index) {
  const Ref<CatBoxDefBean> box = CatBoxDef::datas[index];
  for (int lv = box->LvRewards.size() - 1; lv >= 0; --lv) {
    Node* row = addChild(grid.get(), item.get());
    row->setActive(true);
    row->get<FishBoxHelpItem>()->setdata(box, lv);
  }
  grid->get<Grid>()->layout();
}

void FishBoxHelpItem::setdata(const Ref<CatBoxDefBean>& row, int lv) {
  title->setText(replaced(textOf(LabelText::rewardsOfLevel), "x", std::to_string(lv + 1)));
  yunumlabel->setText(split(row->FishNumber, "|").at(size_t(lv)));
  FishBoxItemPercent::showLevel(items, *row, lv);
}

}  // namespace game
