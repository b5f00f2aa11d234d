/*
 * Fills three gallery pages with sample data: buttons that open pop-ups, cells for rewards, and
 * progress bars. Each page first makes sure that a player exists, then builds its widgets from
 * literal values and from rows of the definition tables. The buttons build their pop-up's data
 * when they are pressed, so a pop-up can be opened again and again. BarPage differs in that play
 * can be repeated, and its round counter makes the bars show other values each time.
 */
#include "devtools/gallery/pop_up_page.h"

#include "api/pop_ups.h"
#include "defs/rows/items.h"
#include "defs/rows/kitchen.h"
#include "defs/rows/restaurant.h"
#include "defs/rows/shops.h"
#include "defs/rows/skills.h"
#include "defs/rows/tasks.h"
#include "engine/touch/buttons.h"
#include "model/beans/people/user.h"
#include "model/beans/tasks/goals.h"
#include "player/user_bean.h"
#include "ui/blocks/dialogs/level_up.h"
#include "ui/blocks/dialogs/notify_message.h"
#include "ui/blocks/dialogs/player_push_show.h"
#include "ui/blocks/dialogs/reward_dialog.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_feedback.h"

namespace game {

// Creates a player, because the gallery is shown without a login, and some widgets need the player's record.
static void createSamplePlayer() {
  // A player who is already there is kept, so these sample values never replace one, and calling
  // this from several pages makes just one.
  if (UserBean::own()) return;
  const auto data = make<GameData>();
  data->userData = make<UserData>();
  data->userData->coinsPro = 12'800;
  data->userData->reward_crystals = 4;
  data->userData->exp2 = 640;
  BeanInstance::getInstance()->setUserBean(make<UserBean>(data));
}

// A code has three numbers joined by underscores for each reward, and bars between rewards:
// "1_0_1200|2_0_10" stands for two of them.
static List<Ref<RewardBean>> itemsOf(const std::string& code) { return RewardBean::decodeList(code); }

// ---- pop-ups

static void addOpener(const Ptr<Node>& card, const char* name, const char* word, std::function<void()> open) {
  // The number of buttons already on the card decides the place, so the order of the calls is the
  // layout. Buttons go left, then right, and each pair is 82 lower: the first two are at y 64, the
  // third is at x -110, y -18, and the sixth at x 110, y -100.
  const int place = int(card->all<PellixButton>().size());
  const int x = place % 2 == 0 ? -110 : 110;
  const int y = 64 - 82 * (place / 2);
  PellixButton::addButton(card.get(), BUTTON_SIZE::NORMAL, BUTTON_COLOR::YELLOR, word, x, y, [open](Node*) {
    open();
  })->node->name = name;
}

void PopUpPage::onStart() {
  createSamplePlayer();
  addQuestions();
  addNotices();
  addBanners();
  addCelebrations();
  explainSigns();
}

static void askWithCloseButton() {
  const auto tip = make<TipPoolDat>();
  tip->TipType = TipPoolDat::TIP_TYPE_TIPNoTitle;
  tip->text = "今天的甜品都卖完啦！";
  tip->confirmText = "太好了";
  tip->isHaveCloseButton = true;
  UIHelp::showTip_NoTitle(tip);
}

static std::string longText() {
  std::string text;
  // Joins the names and descriptions of a whole table, one line for each row, so the length of the
  // text follows the data.
  for (const Ref<Type_IconBean>& sign : Type_IconDef::datas) text += sign->Name + "：" + sign->Desc + "\n";
  return text;
}

void PopUpPage::addQuestions() {
  // Shows the code that the pop-up hands back, so the answer of each button can be read off. The
  // openers below capture it by copy because they run after this method has returned.
  const auto tell = [](int code) { UIHelp::showToast("回答：" + std::to_string(code)); };
  addOpener(questions, "Ask", "询问", [=] { UIHelp::showTip("要花 @钻石60 买下\n草莓蛋糕的食谱吗？", {}, {}, tell); });
  addOpener(questions, "Box", "不再提醒", [=] { UIHelp::showTip("要把礼物送给她吗？", "送给她", "再想想", {}, tell); });
  addOpener(questions, "Warn", "警告", [=] { UIHelp::showTip_NoTitle2("真的要卖掉吗？", "卖掉", "留下", tell); });
  addOpener(questions, "One", "一个按钮", askWithCloseButton);
  addOpener(questions, "Long", "长文", [=] { UIHelp::showTipFont(longText(), "知道了", {}, tell); });
  addOpener(questions, "Crystals", "钻石不足", UIHelp::showCrystalLassTip);
}

void PopUpPage::addNotices() {
  addOpener(notices, "Toast", "一行字", [] { UIHelp::showToast("获得 星星糖 ×3"); });
  addOpener(notices, "Busy", "请稍候",
            [] { UIHelp::showLoading("通信中...", 300, 3000, /*couldCancel=*/false, /*notAllowClose=*/false); });
  addOpener(notices, "Spark", "点一下", [] { UIHelp::showClickDown(-520, -310); });
  // One press requests all three at once, a question, a reward and another question, without
  // waiting for an answer in between.
  addOpener(notices, "Queue", "排队", [] {
    UIHelp::showTip("第一个：先问一句。", "好的", {}, {});
    UIHelp::showReward(itemsOf("2_0_5"), "第二个");
    UIHelp::showTip("第三个：问完了。", "好的", {}, {});
  });
}

// Adds a button that shows a banner. It doesn't use the queue of banners, which would wait for a main screen.
static void addBanner(const Ptr<Node>& card, const char* name, const char* word, const std::string& content,
                      void (*fill)(NotifyMessage_Data& data)) {
  // Captures by copy, since the press comes after this function has returned. The data is made
  // anew for each press, so nothing that a banner does to it carries over to the next.
  addOpener(card, name, word, [=] {
    const auto data = make<NotifyMessage_Data>();
    data->content = content;
    fill(*data);
    UIHelp::showNotifyMessage(data);
  });
}

// The last argument of addBanner is a plain function pointer, so the lambdas here can't capture
// anything. They set just the fields that make their banner differ from one with words alone.
void PopUpPage::addBanners() {
  using Data = NotifyMessage_Data;
  addBanner(banners, "Words", "只有字", "店长，您有一封新邮件", [](Data&) {});
  addBanner(banners, "Dish", "甜品", "甜品做好啦，快来看看吧", [](Data& data) { data.def = MenuDef::datas[0]; });
  addBanner(banners, "Medal", "成就", "恭喜您达成第一桶金成就",
            [](Data& data) { data.achieveTask = make<PomTaskAchievement>(); });
  addBanner(banners, "Story", "插画", "解锁了新的插画", [](Data& data) { data.texpath = "shop"; });
  addBanner(banners, "Magic", "魔法", "招募店员获得了 10 点", [](Data& data) { data.count = 10; });
  addBanner(banners, "Server", "推送", "好友给您送来了礼物", [](Data& data) {
    data.isFromServer = true;
    data.playerBin = "Icon_Pack";
    data.actionId = 2;
  });
}

void PopUpPage::addCelebrations() {
  addOpener(celebrations, "Few", "奖励", [] { UIHelp::showReward(itemsOf("1_0_1200|2_0_10|1_0_300"), ""); });
  addOpener(celebrations, "Many", "很多奖励",
            [] { UIHelp::showReward(itemsOf("36_3_1|32_2_3|63_44_1|21_1_12|7_2_2|42_5_20|39_1_1"), ""); });
  addOpener(celebrations, "Preview", "预览", [] {
    const auto list = make<RewardDialogLoopDat>();
    list->rewardList = itemsOf("31_2_1|40_9_2|37_4_5|2_0_30");
    UIHelp::showShowReward(list, "宝箱里有什么");
  });
  // Rows are counted from 0 and levels from 1, so level 5 takes its rewards from row 4, and level
  // 20 below from row 19.
  addOpener(celebrations, "Level", "升级", [] { UIHelp::showLevelUp(Restaurant::datas[4]->rewards, 5); });
  addOpener(celebrations, "HighLevel", "二十级", [] { UIHelp::showLevelUp(Restaurant::datas[19]->rewards, 20); });
  addOpener(celebrations, "BareLevel", "没有奖励", [] { UIHelp::showLevelUp({}, 39); });
}

void PopUpPage::explainSigns() {
  // Capturing by reference is enough here, because the lambda is called only within this method.
  const auto explain = [&](const char* name, int type) {
    PlayerPushShowHandler::addClickShow(make<RewardBean>(type, 0, 0), signs->child(name));
  };
  explain("Coins", Statics::TYPE_COINS);
  explain("Experience", Statics::TYPE_RESTAURANT_EXP);
  explain("Popularity", Statics::TYPE_POPULARITY);
  explain("Cake", Statics::TYPE_UNLOCK_DISH);
  PlayerPushShowHandler::addClickShow(0, signs->child("Energy"), nullptr);
  PlayerPushShowHandler::addClickShow(9, signs->child("Favour"), nullptr);
}

// ---- reward cells

// Returns the first article of each type. For types without articles it is the thing with the id 0.
static List<Ref<RewardBean>> oneOfEveryType() {
  List<Ref<RewardBean>> items;
  // Types count from 1 but rows from 0, so type 1 is described by row 0. Rows with the name tested
  // below are spare and get no cell.
  for (int type = 1; type <= TypeDef::datas.size(); ++type) {
    if (TypeDef::datas[type - 1]->Name == "备用") continue;
    const auto article = firstRow(P_Article::datas, [=](auto& row) { return row.Type == type; });
    // An article's id wins over both defaults. Without an article the id is 0, or -1 for art when
    // the collection table is empty, so that no row of it is asked for.
    const bool hasNoThings = type == Statics::TYPE_ART && P_Collection::datas.empty();
    int id = hasNoThings ? -1 : 0;
    if (article) id = article->ID;
    // The type also serves as the amount, which makes the cells tell their type: the one for type
    // 7 shows 7 things.
    items.add(make<RewardBean>(type, id, type));
  }
  return items;
}

// Returns the cell so that the caller can set a mode on it after the reward is in place.
static RewardItem_Count* addCell(const Ptr<Node>& row, const char* name, const Ref<RewardBean>& item) {
  auto* cell = PrefabLoader::add<RewardItem_Count>(row.get(), "Tip/RewardItem_Count");
  cell->node->name = name;
  cell->setReward(item, {});
  return cell;
}

void RewardPage::onStart() {
  createSamplePlayer();
  showRewardRow<RewardItem_Data>(*everyType, oneOfEveryType(), PrefabLoader::getPrefab("Tip/RewardItem"));
  // The amounts grow from 3 to 51, 867 and 14739, so the cells show numbers of different lengths.
  // A quality without an article gets no cell, but the amount still grows, so each quality keeps
  // its own amount.
  for (int quality = 0, amount = 3; quality < kQualities; ++quality, amount *= 17)
    if (const auto article = firstRow(P_Article::datas, [=](auto& row) { return row.Quality == quality; }))
      addCell(qualities, "Quality", make<RewardBean>(article->Type, article->ID, amount));
  addModes();
  // The grids are laid out last, when all their cells exist.
  for (const Ptr<Node>& row : {qualities, modes}) row->get<Grid>()->layout();
  small->setRewardBean(itemsOf("2_0_20").first());
  square->setRewardBean(itemsOf("32_1_1").first());
}

void RewardPage::addModes() {
  addCell(modes, "Enough", itemsOf("1_0_90").first())->isShowCountAndRemain = true;
  addCell(modes, "Lacking", itemsOf("2_0_5").first())->isShowCountAndRemain = true;
  addCell(modes, "Grey", itemsOf("32_3_1").first())->setGray(true);
  addCell(modes, "Anything", make<RewardBean>(RewardItem_Count::TYPE_ANYTHING, 0, 1));
  RewardItem_Count* choice = addCell(modes, "Choice", itemsOf("21_1_6").first());
  choice->setPress1(true);
  choice->setOpenSelectMode();
  // Each call turns the selection round, so a selected cell can be deselected. The lambda holds a
  // plain pointer to the very cell that stores it.
  choice->callIntObj = [choice](int, const Ref<Record>&) { choice->setSelected(!choice->isSelecteded()); };
}

// ---- bars

void BarPage::onStart() {
  createSamplePlayer();
  const auto box = make<CatBoxDefBean>();
  box->FishNumber = "0|10|25|45|70";
  // The value 32 lies between two of the marks, 25 and 45, so the bar is seen part of the way from
  // one to the next.
  marked->setdata(box, 32);
  play();
}

void BarPage::play() {
  // Goes through 0.25, 0.55 and 0.85 and then starts again.
  const float part = 0.25f + 0.3f * float(rounds_ % 3);
  plain->setPreShow(0.8f, 0.2f);
  plain->showText("480/600");
  gaining->setValue(part);
  gaining->setValueBuff(0);
  // The start value and a gain of 0 are set first, so each round begins afresh. The target is 0.4
  // or 0.7 above the start: round 0 goes from 0.25 to 0.65, while round 1 goes from 0.55 to 1.25
  // and so passes a full bar.
  gaining->setValueBuff(part + 0.4f + 0.3f * float(rounds_ % 2));
  striped->setValue(1.1f - part);
  clipped->setValue(part);
  area->setMapInfo(0);
  area->setValueBuff(0, Explore_AreaLv::datas[1 + rounds_ % 2]->AreaEXP[0] * 3 / 4);
  digits->setnum(20'270'310 + 1'789 * rounds_, true);
  // Goes from 2 to 5 out of 6, so there are always some dots of both kinds.
  dots->setdian(2 + rounds_ % 4, 6);
  coolSkill();
  // Counted up last, so that all the bars of one call use the same round.
  ++rounds_;
}

// Shows the skill of a girl who has just used it.
void BarPage::coolSkill() {
  const auto record = make<UserStaff>();
  record->setId(0);
  record->setWakeUp(true);
  // Needs at least one row marked as active, as the id is read straight from the first one found.
  record->activeSkill->templateId = firstRow(Skill_workDef::datas, [](auto& row) { return row.Active; })->ID;
  const auto girl = make<StaffBean>();
  girl->setUserStaff(record);
  ring->setStaffBean(girl, skillIcon.get());
  // Leaves two thirds of the cooldown: with a CdTime of 90 it ends 60 from now, as if a third had
  // already passed. CdTime is read from the ring after the ring has been given the girl.
  record->activeSkill->nextCDOverTime = ServerTime::now() + ring->CdTime * 2 / 3;
}

}  // namespace game
