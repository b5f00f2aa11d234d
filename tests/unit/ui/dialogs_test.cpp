#include <gtest/gtest.h>

#include <filesystem>

#include "api/main_screen.h"
#include "api/restaurant.h"
#include "api/story.h"
#include "engine/core/log.h"
#include "engine/draw/panel.h"
#include "engine/draw/window.h"
#include "engine/scene/scene.h"
#include "engine/touch/touch.h"
#include "requests/net_sender.h"
#include "tests/unit/empty_tables.h"
#include "tests/unit/interface_parts.h"
#include "tests/unit/pass.h"
#include "tests/unit/replaced_functions.h"
#include "ui/core/base_loading.h"
#include "ui/core/request_origin.h"
#include "ui/core/scene_switches.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

using Diary = std::vector<std::string>;

struct DialogsTest : WithShippedTables {
  static void SetUpTestSuite() {
    Clock::runWithFrames(1'000'000);
    WithShippedTables::SetUpTestSuite();
    static std::once_flag started;
    std::call_once(started, [] {
      startTemplates();
      startInterface();
    });
  }
  void SetUp() override { TestDialog::diary.clear(); }
  void TearDown() override {
    UIHelp::removeSceneAllNotification();
    for (Node* node : sceneRoot()->children()) destroyNow(node);
    pass(1);
  }
  // Opens a dialog with two panels, as most have.
  template <class T>
  static T* open(const char* name, bool shadow = true) {
    Node* original = newTemplate(name);
    original->add<Panel>();
    Node* list = newTemplate("list");
    list->add<Panel>()->setDepth(1);
    list->setParent(original);
    original->add<T>();
    Node* opened = UIHelp::addPanel(original, shadow);
    return opened ? opened->get<T>() : nullptr;
  }
  static int depth(const DialogBehaviour* dialog) { return dialog->node->get<Panel>()->depth(); }
  static int ground(const DialogBehaviour* dialog) { return dialog->node->parent()->get<Panel>()->depth(); }
  static float dimmed(const DialogBehaviour* dialog) {
    return dialog->node->parent()->child("BlockShadow")->get<Widget>()->alpha();
  }
};

TEST_F(DialogsTest, EachDialogIsDrawnAboveTheOneBelow) {
  auto* a = open<TestDialog>("a");
  const int first = ground(a);
  EXPECT_GE(first, UIHelp::minDepth);
  EXPECT_EQ(depth(a), first + 1);
  auto* b = open<TestDialog>("b", false);
  EXPECT_EQ(depth(b), first + 3);  // a has panels at + 1 and + 2
  auto* c = open<TestDialog>("c");
  EXPECT_EQ(ground(c), first + 5);
  EXPECT_TRUE(c->isReadyFlag());
}

TEST_F(DialogsTest, ClosingADialogNotifiesTheOneBelow) {
  struct Case {
    int closed;
    Diary diary;
  };
  const Case cases[] = {
      {2, {"c closes", "c called", "b back"}}, {1, {"b closes", "b called", "a back"}}, {0, {"a closes", "a called"}}};
  for (const Case& one : cases) {
    TestDialog* dialogs[] = {open<TestDialog>("a"), open<TestDialog>("b"), open<TestDialog>("c")};
    TestDialog* closed = dialogs[one.closed];
    closed->setCloseCallback([closed](int) { closed->write(" called"); });
    TestDialog::diary.clear();
    closed->closeDialog(nullptr);
    closed->closeDialog(nullptr);
    EXPECT_EQ(TestDialog::diary, one.diary);
    EXPECT_EQ(UIHelp::getNotifyArray().size(), 2);
    UIHelp::removeSceneAllNotification();
  }
}

TEST_F(DialogsTest, AClosingDialogIgnoresTaps) {
  auto* dialog = open<MovingDialog>("m");
  dialog->setCloseCallback([dialog](int) { dialog->write(" called"); });
  EXPECT_FALSE(dialog->isReadyFlag());
  pass(12);
  EXPECT_TRUE(dialog->isReadyFlag());
  Ptr<Node> node = dialog->node;
  Node* beside = node->parent()->child("BlockShadow");
  touch(beside).click(beside);
  pass(2);
  EXPECT_TRUE(TouchStop::stops(node->childAt(0)));
  touch(beside).click(beside);
  dialog->closeDialog(nullptr);
  pass(12);
  EXPECT_FALSE(node);
  EXPECT_EQ(TestDialog::diary, (Diary{"m beside", "m closes", "m called"}));
}

TEST_F(DialogsTest, AHidingDialogIsReusedWhenOpenedAgain) {
  auto* dialog = open<HidingDialog>("h");
  open<TestDialog>("a");
  dialog->closeDialog(nullptr);
  EXPECT_FALSE(UIHelp::isPanelShow(dialog->node.get()));
  TestDialog::diary.clear();
  EXPECT_EQ(open<HidingDialog>("h"), dialog);
  EXPECT_TRUE(UIHelp::isPanelShow(dialog->node.get()));
  EXPECT_EQ(TestDialog::diary, Diary{});  // the dialog was closed already
  EXPECT_FALSE(TouchStop::stops(dialog->node.get()));
}

TEST_F(DialogsTest, ALateReplyOpensNoWindow) {
  const RequestOrigin origin;
  pass(1);
  {
    const ReplyScope reply(origin);
    EXPECT_TRUE(open<TestDialog>("a"));
    EXPECT_TRUE(open<TestDialog>("b")) << "the reply opens both, so neither makes it late";
  }
  const ReplyScope late(origin);
  EXPECT_FALSE(open<TestDialog>("c"));
  const RequestOrigin next;
  pass(1);
  EXPECT_TRUE(next.isStale()) << "a late reply sent it";
  const ReplyScope apart;
  EXPECT_TRUE(open<TestDialog>("reward"));
}

TEST_F(DialogsTest, OpeningAScreenAgainClosesTheDialogsAboveIt) {
  auto* screen = open<MovingDialog>("s");
  screen->setFullState(true);
  open<TestDialog>("a");
  open<TestDialog>("b");
  EXPECT_EQ(open<MovingDialog>("s"), screen);
  EXPECT_EQ(TestDialog::diary, (Diary{"b closes", "a back", "a closes", "s back"}));
  EXPECT_EQ(UIHelp::getNotifyArray().size(), 1);
  screen->closeDialog(nullptr);
  EXPECT_NE(open<MovingDialog>("s"), screen) << "a screen that is closing isn't reused";
}

TEST_F(DialogsTest, AHiddenDialogCanBeDestroyed) {
  for (int opened = 0; opened < 2; ++opened) open<HidingDialog>("h")->closeDialog(nullptr);
  const Ptr<HidingDialog> dialog = UIHelp::find<HidingDialog>();
  dialog->setHideType(false);
  UIHelp::removeNotificationNoAnim(dialog.get(), false);
  EXPECT_TRUE(UIHelp::getNotifyArray().empty());
  pass(1);
  EXPECT_FALSE(dialog);
}

TEST_F(DialogsTest, AHiddenDialogIsDestroyedWhenTheWindowsShapeChanges) {
  const Ptr<DialogBehaviour> hidden = open<HidingDialog>("h"), shown = open<MovingHidingDialog>("m");
  hidden->closeDialog(nullptr);
  Window::sizeFollowed();
  pass(1);
  EXPECT_FALSE(hidden);
  EXPECT_TRUE(shown);
}

TEST_F(DialogsTest, TheBackKeyNeverReachesBelowTheTopDialog) {
  open<TestDialog>("a");
  auto* bare = open<TestDialog>("b", false);
  EXPECT_FALSE(UIHelp::dismissTopDialog());
  bare->setFullState(true);
  open<HidingDialog>("c", false)->isPassing = true;
  EXPECT_TRUE(UIHelp::dismissTopDialog());
  EXPECT_EQ(TestDialog::diary, (Diary{"b closes", "a back"}));
}

TEST_F(DialogsTest, TheSceneChangesToTheFamilyAndBackFromAFight) {
  Diary screens;
  ReplacedFunctions functions;
  functions.replace(BaseLoading::getInstance, [&](int type, bool isGoBack) -> BaseLoading* {
    screens.push_back(std::to_string(type) + (isGoBack ? " home" : " away"));
    return nullptr;
  });
  UIUntils::scene_State = UIUntils::SCENE_GAME;
  const Ptr<TestDialog> dialog = open<TestDialog>("a");
  UIUntils::enterFamily();
  EXPECT_TRUE(dialog);  // it may have called this function, so it must live until the end of the frame
  pass(1);
  EXPECT_FALSE(dialog);
  EXPECT_TRUE(UIUntils::isMapScene());
  UIUntils::enterFamilyLoading(true);
  UIUntils::enterFightLoading(true);
  EXPECT_EQ(std::pair(UIUntils::isGoBack, UIUntils::isGoBackFight), std::pair(false, true));
  UIUntils::enterFightLoading(false);
  UIUntils::enterFight();
  UIUntils::scene_State = UIUntils::SCENE_COVER;  // the link breaks in the same frame
  pass(1);
  EXPECT_EQ(screens, (Diary{"2 away", "2 home", "4 home", "4 away"}));
}

TEST_F(DialogsTest, AReopenedDialogDimsTheBackgroundAgain) {
  for (int hidden : {2, 12}) {  // frames after which the dialog is still closing, or closed
    auto* dialog = open<MovingHidingDialog>("h");
    pass(12);
    dialog->closeDialog(nullptr);
    pass(hidden);
    open<MovingHidingDialog>("h");
    pass(12);
    EXPECT_TRUE(dialog->isReadyFlag());
    EXPECT_TRUE(UIHelp::isPanelShow(dialog->node.get()));
    EXPECT_NEAR(dimmed(dialog), 0.3f, 0.01f);
  }
}

TEST_F(DialogsTest, OnlyTheTopWindowDimsAndShowsItsCloseButton) {
  auto* below = open<TestDialog>("a");
  below->addCloseButton(0, 0);
  const auto canBeLeft = [&] { return below->node->all<Sprite>().at(0)->enabled(); };
  auto* above = open<TestDialog>("b");
  pass(12);
  EXPECT_NEAR(dimmed(below), 0, 0.02f);
  EXPECT_NEAR(dimmed(above), 0.3f, 0.01f);
  EXPECT_FALSE(canBeLeft());
  above->closeDialog(nullptr);
  pass(12);
  EXPECT_NEAR(dimmed(below), 0.3f, 0.01f);
  EXPECT_TRUE(canBeLeft());
}

TEST_F(DialogsTest, TheMapIsHiddenWhileAFullScreenIsOpen) {
  Diary calls;
  ReplacedFunctions functions;
  functions.replace(RestaurantScene::setMapShown, [&](bool shown) { calls.push_back(shown ? "map" : "no map"); });
  functions.replace(MainScreen::showIcons, [&] { calls.push_back("icons"); });
  for (const bool tutorial : {false, true}) {
    functions.replace(Story::isTutorialRunning, [=] { return tutorial; });
    auto* screen = open<TestDialog>("screen");
    screen->setFullState(true);
    open<HidingDialog>("a")->closeDialog(nullptr);
    screen->closeDialog(nullptr);
  }
  EXPECT_EQ(calls, (Diary{"no map", "map", "icons", "no map", "map"}));
}

TEST_F(DialogsTest, QuestionsAreShownOneByOneAndTakeOneAnswer) {
  std::vector<int> answers;
  const auto note = [&](int button) { answers.push_back(button); };
  const auto first = UIHelp::showTip("one", "yes", {}, note), second = UIHelp::showTip("two", {}, {}, note);
  EXPECT_FALSE(second->tip);
  ASSERT_TRUE(first->tip);
  EXPECT_FALSE(first->tip->centleObject->node->active());
  EXPECT_EQ(first->tip->confirmObject->node->position().x, 0);
  first->tip->onEvent_buttonConfrim(nullptr);
  first->tip->onEvent_buttonConfrim(nullptr);
  pass(12);
  ASSERT_TRUE(second->tip);
  second->tip->onEvent_buttonCenter(nullptr);
  EXPECT_EQ(answers, (std::vector<int>{1, 0}));
}

TEST_F(DialogsTest, ToastsStayLongEnoughToBeReadThenRiseAndDisappear) {
  const struct {
    std::string text;
    int stillFrames;
  } cases[] = {{"hello", 62}, {"食材不够，先去买一点吧！还差三个鸡蛋", 62 + 29}};
  for (const auto& one : cases) {
    UIHelp::showToast(one.text);
    // Earlier tests may have left other toasts.
    const Ptr<Node> node = UIHelp::getTopRoot()->all<UIToast>().back()->node;
    pass(one.stillFrames);
    EXPECT_EQ(node->position().y, 200) << one.text;
    pass(15);
    EXPECT_NEAR(node->position().y, 200 + 40 * 15.0f / 31, 0.01f);
    pass(17);
    EXPECT_FALSE(node);
  }
}

TEST_F(DialogsTest, AllTemplatesLoadWithoutWarnings) {
  const std::string root = Files::packaged + "ui/";
  static std::string complaints;
  Log::listen([](const std::string& text, const std::string&, Log::Kind kind) {
    if (kind != Log::normal) complaints += text + "\n";
  });
  complaints.clear();
  int count = 0;
  for (const auto& file : std::filesystem::recursive_directory_iterator(root)) {
    if (file.path().extension() != ".xml") continue;
    const std::string name = std::filesystem::relative(file.path(), root).replace_extension("").string();
    EXPECT_TRUE(templateNode(name)) << name;
    ++count;
  }
  EXPECT_GT(count, 15);
  EXPECT_EQ(complaints, "");
}

}  // namespace game
