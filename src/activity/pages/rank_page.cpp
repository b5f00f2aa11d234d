/*
 * Shows an activity's ranking: the page with the rewards and the player's own place, and a dialog
 * that lists the places of others. Both draw a place through Activity_RankItem::setUserInfo. The
 * page requests the first 50 places and opens the dialog when the reply brings a list. From then
 * on the dialog fetches further pages itself, one at a time, whenever its grid is scrolled to the
 * end.
 */
#include "activity/pages/rank_page.h"

#include "activity/window/activity_requests.h"
#include "api/friends.h"
#include "engine/touch/touch.h"
#include "model/beans/people/user.h"
#include "player/user_bean.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

static constexpr int kPlacesAPage = 50;

// ---- the row of a place

void Activity_RankItem::onCreate() {
  RankedRow::onCreate();
  label_Score = node->child<Label>("Score/numLabel");
  touch(node->child("headIcon/ImgNode")).click.add(this, &Activity_RankItem::onEvent_ClickHead);
}

void Activity_RankItem::setUserInfo(const Ref<PomActiveRank>& place) {
  rankBean = place;
  showRankNum(rankBean->rankCount);
  // The player's own head is drawn by showOwn, which needs no user id or avatar time; other
  // players' heads are looked up by both.
  if (rankBean->userId == UserBean::own()->getUserId())
    head->showOwn(0, rankBean->avatar_frame);
  else
    head->show(rankBean->userId, rankBean->last_modify_avatar_time, Avatar::SIZE_SMALL, rankBean->avatar_frame);
  label_UserName->setText(UIUntils::levelText(UserBean::getRestaurantLevel(rankBean->cafeExp2)) + " " +
                          rankBean->userNickname);
  label_Score->setText(std::to_string(rankBean->integral));
}

void Activity_RankItem::onEvent_ClickHead(Node*) {
  if (rankBean->userId != UserBean::own()->getUserId()) UIHelp::showPlayerInfo(rankBean->userId);
}

// ---- the page

void Mode_Rank::onCreate() {
  ActivityPage::onCreate();
  addTopDetails();
  havedGrid = raiseList("Scroll ViewHad/HavedGrid");
  rewardItem = PrefabLoader::getPrefab("Tip/RewardItem_Count");
  selfRank = node->child<Activity_RankItem>("ActivityRankItem");
  touch(node->child("CheckRank")).click.add(this, &Mode_Rank::onEvent_but_checkRank);
}

void Mode_Rank::setData(const Ref<PomActive>& activity) {
  ActivityPage::setData(activity);
  // The activity may come without a place for the player. A blank one stands in, so that
  // setUserInfo has something to read.
  if (!pomActive->selfRank) pomActive->selfRank = make<PomActiveRank>();
  // The id must be set before setUserInfo, which compares it with the player's own to choose the
  // head and to ignore taps on it.
  pomActive->selfRank->userId = UserBean::own()->getUserId();
  pomActive->selfRank->last_modify_avatar_time = UserBean::own()->getUserData()->last_modify_avatar_time;
  selfRank->setUserInfo(pomActive->selfRank);
  initActivePropsList();
}

void Mode_Rank::initActivePropsList() {
  listRewardCells(*havedGrid, UIUntils::getAllRewards(allRewards()), rewardItem, false);
}

void Mode_Rank::onEvent_but_checkRank(Node*) {
  // Captures the activity and not the page, so the reply can open the dialog even if the page is
  // gone by then. An empty list still opens it; only a null one doesn't.
  const auto open = [activity = pomActive](const auto& places) {
    if (!places.isNull()) UIHelp::showActivityRankDialog(activity, places);
  };
  NetSender::send_Activity_GetRankList(pomActive->uid, 1, kPlacesAPage, open);
}

// ---- the dialog with all places

ActivityRankDialog* UIHelp::showActivityRankDialog(const Ref<PomActive>& pomActive,
                                                   const List<Ref<PomActiveRank>>& rankBeans) {
  auto* dialog = open<ActivityRankDialog>("Activity/ActivityRankDialog");
  if (dialog) dialog->setBean(pomActive, rankBeans);
  return dialog;
}

static GridAdapter::Entries entriesOfPlaces(const List<Ref<PomActiveRank>>& places) {
  return entriesFor<Activity_RankItem_Data>(places, [](auto& entry, auto& place) { entry.rankBean = place; });
}

void ActivityRankDialog::onCreate() {
  setShowAnim(true);
  addCloseButton(396, 386);
  grid = node->child<GridAdapter>("Scroll View/Grid");
  item = PrefabLoader::getPrefab("Activity/ActivityRankItem");
}

void ActivityRankDialog::setBean(const Ref<PomActive>& activity, const List<Ref<PomActiveRank>>& rankBeans) {
  pomActive = activity;
  refill(*grid, entriesOfPlaces(rankBeans), item);
}

void ActivityRankDialog::onFrame() {
  DialogBehaviour::onFrame();
  if (!pomActive || !grid->isEndPosition() || !isRefulshEnd) return;
  // Cleared before sending, or each frame at the end of the list would request the same page
  // again.
  isRefulshEnd = false;
  NetSender::send_Activity_GetRankList(pomActive->uid, page, kPlacesAPage, [dialog = Ptr(this)](const auto& places) {
    // The dialog may have been closed before the reply comes.
    if (!dialog) return;
    ++dialog->page;
    dialog->grid->addListData(entriesOfPlaces(places));
    // A full page means there may be more: 50 places allow another request, 37 end the fetching
    // for good.
    dialog->isRefulshEnd = places.size() >= kPlacesAPage;
  });
}

}  // namespace game
