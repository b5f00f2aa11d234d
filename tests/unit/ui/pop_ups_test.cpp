#include "api/pop_ups.h"

#include "api/main_screen.h"
#include "api/restaurant.h"
#include "api/staff.h"
#include "api/story.h"
#include "defs/date.h"
#include "defs/rows/shops.h"
#include "defs/rows/staff.h"
#include "defs/rows/tasks.h"
#include "engine/scene/scene.h"
#include "engine/touch/touch.h"
#include "tests/unit/own_player.h"
#include "tests/unit/pass.h"
#include "tests/unit/replaced_functions.h"
#include "ui/blocks/cells/progress.h"
#include "ui/blocks/cells/reward_item_count.h"
#include "ui/blocks/dialogs/level_up.h"
#include "ui/blocks/dialogs/notify_message.h"
#include "ui/blocks/dialogs/player_push_show.h"
#include "ui/blocks/dialogs/reward_dialog.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/staff_figure.h"
#include "ui/core/time_events.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"
#include "ui/core/user_info.h"

namespace game {

struct PopUpsTest : Sample::WithOwnPlayer {
  void SetUp() override {
    WithOwnPlayer::SetUp();
    startTemplates();
    startInterface();
    user = logIn();
    screen = addChild(UIHelp::getUIRoot(), "screen");
    screen->add<Panel>();
  }
  void TearDown() override {
    UIHelp::removeSceneAllNotification();
    NotifyMessage::clearNotifyMessage();
    for (Node* node : sceneRoot()->children()) destroyNow(node);
    pass(1);
    WithOwnPlayer::TearDown();
  }
  static void passSeconds(float time) { pass(int(time * kFramesPerSecond)); }
  static List<Ref<RewardBean>> items(const char* code) { return RewardBean::decodeList(code); }
  static std::string banners() {
    std::string words;
    for (NotifyMessage* one : UIHelp::getUIRoot()->all<NotifyMessage>())
      words += Label::plain(one->label_Content->text());
    return words;
  }
  Node* iconAt(Vec2 place) {
    Node* icon = addChild(screen, "icon");
    icon->setPosition(place);
    return icon;
  }
  RewardItem_Count* cellOf(const char* code, callbackIntObj onTap = {}) {
    auto* cell = PrefabLoader::add<RewardItem_Count>(screen, "Tip/RewardItem_Count");
    cell->setReward(items(code).first(), onTap);
    return cell;
  }

  Ref<UserBean> user;
  Node* screen = nullptr;
  ReplacedFunctions functions;
};

TEST_F(PopUpsTest, BannersWaitForTheMainScreenAndThenTakeFourSecondsEach) {
  bool isLoaded = false;
  functions.replace(MainScreen::isLoadFinished, [&] { return isLoaded; });
  NotifyMessage::showNotifyNoIcon("a");
  NotifyMessage::showNotifyNoIcon("b");
  EXPECT_EQ(banners(), "");
  isLoaded = true;
  NotifyMessage::showNotifyMessage();
  passSeconds(3.8f);
  EXPECT_EQ(banners(), "a");
  passSeconds(0.6f);
  NotifyMessage::showNotifyNoIcon("c");  // "a" is gone, but "b" is still shown, so "c" has to wait
  EXPECT_EQ(banners(), "b");
  passSeconds(4.2f);
  EXPECT_EQ(banners(), "c");
  passSeconds(4.2f);
  EXPECT_EQ(banners(), "");
}

TEST_F(PopUpsTest, OfManyNotificationsOnlyTheNewestAreKept) {
  functions.replace(MainScreen::isLoadFinished, [] { return true; });
  for (int i = 0; i < 500; ++i) {
    NotifyMessage::showNotify("../../../etc/passwd", 0, 0, std::to_string(i));
    UIHelp::showToast(std::to_string(i));
  }
  EXPECT_EQ(banners(), "0");
  EXPECT_EQ(NotifyMessage::datas.size(), NotifyMessage::MAX_WAITING);
  EXPECT_EQ(NotifyMessage::datas.last()->content, "499");
  const auto toasts = UIHelp::getTopRoot()->all<UIToast>();
  EXPECT_EQ(int(toasts.size()), ToastPool::MAX_SHOWN);
  EXPECT_EQ(toasts.back()->pooldat->content, "499");
  for (int i = 0; i < 3; ++i) UIHelp::showToast("498");
  EXPECT_EQ(UIHelp::getTopRoot()->all<UIToast>().size(), toasts.size()) << "a repeated toast is shown once";
  passSeconds(2.1f);
}

TEST_F(PopUpsTest, TheBubbleStaysOnTheScreenAndPointsAtItsIcon) {
  const struct {
    Vec2 icon, bubble;
    float arrowX, side;
  } cases[] = {{{0, 200}, {0, 350}, 0, 1}, {{700, 250}, {550, 100}, 150, -1}, {{-600, -300}, {-550, -150}, -50, 1}};
  for (const auto& one : cases) {
    UIHelp::showPlayerPushShow(items("1_0_1").first(), iconAt(one.icon), false);
    const PlayerPushShow* bubble = PlayerPushShow::getInstance();
    EXPECT_EQ(Vec2(bubble->node->position()), one.bubble);
    EXPECT_EQ(bubble->Arrow->node->position().x, one.arrowX);
    EXPECT_LT(bubble->Arrow->node->position().y * one.side, 0);
    EXPECT_EQ(bubble->bg->node->scale().y, one.side);
    EXPECT_EQ(UIHelp::getNotifyArray().size(), 1);
  }
  PlayerPushShow::getInstance()->obj->setActive(false);
  pass(1);
  EXPECT_FALSE(PlayerPushShow::getInstance());
}

TEST_F(PopUpsTest, AThemesBubbleIsShownOnlyInARestaurant) {
  const auto theme = make<ThemePoolTypeBean>();
  ThemePoolTypeDef::datas.insert(0, theme);
  UIHelp::showPlayerPushShowTheme(0, iconAt({}));
  EXPECT_FALSE(PlayerPushShow::getInstance());
  functions.replace(RestaurantScene::themePopularity, [](int) { return 120; });
  UIHelp::showPlayerPushShowTheme(0, iconAt({}));
  EXPECT_EQ(Ptr(PlayerPushShow::getInstance())->label_Content->text(), "这套主题的满意度：120");
  ThemePoolTypeDef::datas.remove(theme);
}

TEST_F(PopUpsTest, ARewardDialogCallsBackOnceAndAMonthCardStartsItsLesson) {
  int reports = 0, lessons = 0;
  functions.replace(Story::loadluajq, [&](const std::string&) { ++lessons; });
  UIHelp::showReward(items(""), "nothing");
  EXPECT_TRUE(UIHelp::getNotifyArray().empty());
  for (const int reapTimes : {3, -1}) {
    Server_MonthCardDef::datas.first()->ReapTimes = reapTimes;
    UIHelp::showReward(items("18_0_1"), [&](int) { ++reports; }, "");
    pass(12);
    auto* dialog = UIHelp::find<UIRewardInteface>();
    dialog->closeDialog(nullptr);
    dialog->clickNullZone(nullptr);
    pass(12);
  }
  EXPECT_EQ(std::pair(reports, lessons), std::pair(2, 1));
}

TEST_F(PopUpsTest, LevelUpsWaitForAStoryButNotForQuestions) {
  bool isRunning = true;
  std::string lessons;
  functions.replace(Story::isStoryRunning, [&] { return isRunning; });
  functions.replace(RestaurantScene::loadeduscript,
                    [&](int level) { lessons += "level " + std::to_string(level) + " "; });
  functions.replace(RestaurantScene::loadeduscript2,
                    [&](int level) { lessons += "unlocked " + std::to_string(level) + " "; });
  UIHelp::showTip("open", {}, {}, {});
  UIHelp::showLevelUp({}, 5);
  functions.replace(Story::isTutorialRunning, [] { return true; });
  UIHelp::showLevelUp({}, 10);
  EXPECT_FALSE(UIHelp::find<LevelUpInteface>());
  isRunning = false;
  LevelUpPool::showRemainDialog();
  for (const char* level : {"5", "10"}) {
    const Ptr<LevelUpInteface> dialog = UIHelp::find<LevelUpInteface>();
    EXPECT_EQ(dialog->label_Lv->text(), level);
    pass(12);
    for (int twice = 0; twice < 2; ++twice) touch(dialog->button->node.get()).click(nullptr);
    pass(12);
    if (auto* unlocked = UIHelp::find<ThingUnlockDialog>()) unlocked->clickNullZone(nullptr);
    pass(12);
  }
  // Level 10 is reached in the tutorial, which shows no list of unlocked things.
  EXPECT_EQ(lessons, "level 5 unlocked 5 level 10 ");
  LevelUpPool::showRemainDialog();
  EXPECT_EQ(UIHelp::getNotifyArray().size(), 1);
}

TEST_F(PopUpsTest, TheCountBadgeGrowsToTheLeftAndFollowsTheStock) {
  RewardItem_Count* cell = cellOf("1_0_1");
  EXPECT_EQ(cell->sprite_Count->width(), 42);
  EXPECT_EQ(cell->label_Count->node->position().x, 37);
  cell->updateCount = true;
  user->setCoins(999'999);
  pass(1);
  EXPECT_EQ(cell->label_Count->text(), "999k");
  EXPECT_EQ(cell->sprite_Count->width(), cell->label_Count->width() + 20);
  EXPECT_EQ(cell->label_Count->node->position().x, 37 - (cell->sprite_Count->width() - 42) / 2);
  EXPECT_TRUE(cell->isEngroy());
  EXPECT_FALSE(cellOf("2_0_1000000")->isEngroy());
}

TEST_F(PopUpsTest, HoldingAPresentGivesMoreOnlyWhileQuestionsAreSwitchedOff) {
  functions.replace(GiftList::isUI, [] { return true; });
  int given = 0;
  RewardItem_Count* cell = cellOf("32_0_5", [&](int, const Ref<Record>&) { ++given; });
  cell->giftlianjiflag = true;
  const int today = UIUntils::today();
  const struct {
    int day;
    float held;
    int given;
  } cases[] = {{today, 1.1f, 0}, {today, 1.5f, 2}, {-1, 1.5f, 0}};
  for (const auto& one : cases) {
    given = 0;
    UIUntils::setgiftTipDay(one.day);
    cell->onEvent_Icon(cell->paintNode->node.get(), true);
    passSeconds(one.held);
    cell->onEvent_Icon(cell->paintNode->node.get(), false);
    passSeconds(1);
    EXPECT_EQ(given, one.given) << one.held;
  }
}

TEST_F(PopUpsTest, ScrollingCancelsTheBubbleOfAHeldIcon) {
  screen->add<ScrollView>()->restrict = false;
  RewardItem_Count* cell = cellOf("1_0_1");
  cell->setPress1(true);
  for (const float scrolled : {21.0f, 20.0f}) {
    cell->onEvent_Icon(cell->paintNode->node.get(), true);
    screen->setPosition(screen->position() + Vec3(scrolled, 0));
    passSeconds(0.4f);
    EXPECT_FALSE(PlayerPushShow::getInstance());
    passSeconds(0.2f);
    EXPECT_EQ(PlayerPushShow::getInstance() != nullptr, scrolled <= 20);
  }
}

TEST_F(PopUpsTest, TheExplorationBarCountsUpInStepsToItsValue) {
  Node* made = newTemplate("bar");
  auto* original = made->add<UIProgressBuff>();
  for (Ptr<Sprite>* filling : {&original->spr_Forg, &original->pre_WeighB, &original->pre_WeightT})
    *filling = addChild(made, "filling")->add<Sprite>();
  original->label_Show = made->add<Label>();
  auto* bar = addChild(screen, made)->get<UIProgressBuff>();
  int& firstLevel = Explore_AreaLv::datas[0]->AreaEXP[0];
  const int shipped = firstLevel;
  const std::pair<int, Sample::Numbers> cases[] = {{500, {9, 17, 24, 31}}, {30, {3, 6, 9, 12}}, {5, {1, 2, 3, 4}}};
  for (const auto& [size, counts] : cases) {
    firstLevel = size;
    bar->setValueBuff(0, 0);
    bar->setValueBuff(0, 95);
    Sample::Numbers seen;
    for (size_t i = 0; i < counts.size(); ++i, seen.push_back(bar->curExp)) bar->onFrame();
    EXPECT_EQ(seen, counts);
  }
  pass(60);
  EXPECT_EQ(bar->curExp, 95);
  EXPECT_TRUE(bar->pre_WeightT->node->active());
  EXPECT_FALSE(bar->spr_Forg->node->active());
  firstLevel = shipped;
}

TEST_F(PopUpsTest, AGirlIsShownInTheChosenLook) {
  const auto girl = make<StaffBean>();
  const Ref<StaffAwakeningBean> awakening = StaffAwakening::datas.first();
  girl->setUserStaff(Sample::girl(awakening->StaffID, 1));
  awakening->AwakeningID = girl->getDef()->AnimaID + 1;
  girl->getUserStaff()->setWakeUp(true);
  girl->setHeadWear(Sample::costume(Statics::TYPE_HEADWEAR, 1), true);
  girl->getUserStaff()->showHeadWear = false;
  APaintNodeSkel* figure = UIUntils::initPerson(screen);
  const auto worn = [&] {
    std::vector<Attachment*> parts;
    for (const auto& slot : figure->zhengmian->skeleton()->slots) parts.push_back(slot.attachment.get());
    return parts;
  };
  UIUntils::setPersonAnim(figure, 0, girl);
  const auto asChosen = worn();
  UIUntils::setPersonAnim(figure, 0, girl, true);
  const auto withHat = worn();
  EXPECT_NE(withHat, asChosen);
  UIUntils::setPersonAnim(figure, 0, girl, false);
  EXPECT_NE(worn(), withHat);  // without the hat, as before her awakening
  girl->getUserStaff()->showHeadWear = true;
  UIUntils::setPersonAnim(figure, 0, girl);
  EXPECT_EQ(worn(), withHat);
}

}  // namespace game
