#include <gtest/gtest.h>

#include "api/feedback.h"
#include "api/friends.h"
#include "api/staff_room.h"
#include "defs/rows/costumes.h"
#include "engine/scene/scene.h"
#include "model/beans/people/user.h"
#include "model/player/blocks/storage.h"
#include "tests/unit/own_player.h"
#include "tests/unit/pass.h"
#include "tests/unit/replaced_functions.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/buttons/count_stepper.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/buttons/popup_list.h"
#include "ui/blocks/buttons/top_tab_item.h"
#include "ui/blocks/buttons/top_title.h"
#include "ui/blocks/cells/drag_cards.h"
#include "ui/blocks/cells/emoji_label.h"
#include "ui/blocks/cells/head_icon.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_untils.h"

namespace game {

struct WidgetsTest : Sample::WithOwnPlayer {
  void SetUp() override {
    WithOwnPlayer::SetUp();
    startTemplates();
    startInterface();
  }
  void TearDown() override {
    destroyNow(screen);
    Loop::frame();
    WithOwnPlayer::TearDown();
  }
  static void press(const Ptr<Node>& node, bool down) {
    touch(node.get()).press(node.get(), down);
    touch(node.get()).showPressed(down);
  }
  static void tap(const Ptr<Node>& node) {
    press(node, true);
    press(node, false);
    touch(node.get()).click(node.get());
  }

  Node* screen = addChild(nullptr, "screen");
  ReplacedFunctions functions;
};

// ---- buttons

TEST_F(WidgetsTest, AReleasedButtonShowsItsCurrentColours) {
  const Colour red{1, 0, 0, 1};
  auto* button = PellixButtonCurrency::addButton(screen, BUTTON_TYPE::NORMAL, BUTTON_CURRENCY::COINS, "买", 0, 0, {});
  button->addEventMethod([&](Node*) { button->setPriceColor(red); });
  press(button->node, true);
  pass(5);
  press(button->node, true);  // a second finger
  pass(5);
  EXPECT_FLOAT_EQ(button->sprite_Yel->colour().g, 0.69f);
  touch(button->node.get()).click(button->node.get());
  press(button->node, false);
  for (int quick = 0; quick < 3; ++quick) {
    pass(2);
    press(button->node, true);
    press(button->node, false);
  }
  pass(10);
  EXPECT_EQ(button->sprite_Yel->colour(), Colour());
  EXPECT_EQ(button->label_Price->colour(), red);
}

TEST_F(WidgetsTest, ButtonsCanBeCreatedOnAHiddenPage) {
  screen->setActive(false);
  std::string calls;
  auto* button = PellixButton::addButton(screen, BUTTON_SIZE::SMALL104, BUTTON_COLOR::RED, "好", 0, 0,
                                         [&](Node*) { calls += "first"; });
  button->addEventMethod([&](Node*) { calls += "second"; });
  screen->setActive(true);
  EXPECT_TRUE(button->sprite_Red->shown());
  EXPECT_FALSE(button->sprite_Yellor->shown());
  EXPECT_EQ(button->label->fontSize(), 24);
  press(button->node, true);
  EXPECT_FLOAT_EQ(button->boxCollider->size.x, button->sRect.x / 0.9f);
  tap(button->node);
  EXPECT_EQ(button->boxCollider->size.x, button->sRect.x);
  EXPECT_EQ(calls, "second");
}

TEST_F(WidgetsTest, PricesAreWrittenByTheirCurrency) {
  using enum BUTTON_CURRENCY;
  const std::tuple<BUTTON_CURRENCY, float, const char*> cases[] = {{COINS, 12345, "12k"},
                                                                   {COINS, 9999.9f, "9999"},
                                                                   {CRYSTALS, 12345, "12345"},
                                                                   {FRIEND, 0.5f, "0.5"},
                                                                   {POWER, 2.5e6f, "2m"}};
  for (const auto& [currency, price, text] : cases) {
    auto* button = PellixButtonCurrency::addButton(screen, BUTTON_TYPE::PURCHES, currency, "", 0, 0, {});
    button->setPrice(price);
    EXPECT_EQ(button->label_Price->text(), text);
  }
}

TEST_F(WidgetsTest, AButtonShowsWhatIsMissing) {
  UserBean& user = *logIn();
  user.gameData->userData->coinsPro = 100;
  auto* buy = PellixButtonCurrency::addButton(screen, BUTTON_TYPE::NORMAL, BUTTON_CURRENCY::COINS, "买", 0, 0, {});
  buy->setPrice(150);
  EXPECT_EQ(buy->sprite_Yel->sprite(), "button_dear");
  user.gameData->userData->coinsPro = 200;
  pass(1);
  EXPECT_EQ(buy->sprite_Yel->sprite(), "button_yellow");

  buy->setPrice(300);
  ButtonState::of(buy->node).flat("Lv.6解锁");
  user.gameData->userData->coinsPro = 400;
  pass(1);
  EXPECT_EQ(buy->sprite_Yel->sprite(), "button_grey") << "a locked button stays grey when the player gets rich";
  ButtonState::of(buy->node).ready();
  EXPECT_EQ(buy->sprite_Yel->sprite(), "button_yellow") << "an unlocked button knows what the player can pay now";

  auto* build = PellixButton::addButton(screen, BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, "升级", 0, 0, {});
  ButtonState& state = ButtonState::of(build->node);
  const Colour onYellow = build->label->colour();
  state.lack("icon_flour", 120, 300);
  pass(1);
  EXPECT_EQ(build->node->child<Label>("State/Slip/Text")->text(), "120/300");
  EXPECT_NE(build->label->colour(), onYellow);
  state.taken("已领取");
  EXPECT_FALSE(build->label->shown());
  state.lack("icon_flour", 300, 300);
  pass(1);
  EXPECT_TRUE(build->label->shown());
  EXPECT_EQ(build->label->colour(), onYellow);
  EXPECT_FALSE(build->node->child("State/Slip")->active());
}

TEST_F(WidgetsTest, DurationsOmitTheirEmptyUnits) {
  constexpr int64_t second = 1000, hour = 3600 * second, day = 24 * hour;
  const std::pair<int64_t, const char*> cases[] = {
      {-5, "00:00"},         {765 * second, "12:45"},       {hour + 165 * second, "1:02:45"},
      {day - 1, "23:59:59"}, {3 * day + 5 * second, "3天"}, {3 * day + 5 * hour, "3天5小时"}};
  for (const auto& [left, text] : cases) EXPECT_EQ(UIUntils::timeText(left), text);
}

// ---- the stepper

TEST_F(WidgetsTest, TheStepperCountsTapsAndHolding) {
  auto* stepper = PrefabLoader::add<CountStepper>(screen, "Unit/CountStepper");
  int complaints = 0;
  stepper->overMost.add([&] { ++complaints; });
  const auto hold = [&](const Ptr<Node>& button, int frames) {
    press(button, true);
    pass(frames);
    press(button, false);
    pass(2);
    return stepper->value();
  };
  stepper->setRange(1, 20);
  pass(1);
  EXPECT_EQ(hold(stepper->add, 9), 1) << "holding the button adds nothing within 300 ms";
  EXPECT_EQ(hold(stepper->add, 14), 6) << "after 300 ms, each frame adds one";
  EXPECT_EQ(hold(stepper->add, 60), 20);
  EXPECT_EQ(complaints, 0);
  tap(stepper->add);
  EXPECT_EQ(complaints, 1);
  EXPECT_EQ(hold(stepper->reduce, 60), 1);

  stepper->setRange(1, INT32_MAX);
  stepper->step = 100;
  stepper->speedsUp = true;
  EXPECT_EQ(hold(stepper->add, 14), 1 + 3 * 1 + 2 * 100) << "until 400 ms each frame adds one, then a whole step";
  tap(stepper->max);
  tap(stepper->add);
  EXPECT_EQ(stepper->value(), INT32_MAX);
}

TEST_F(WidgetsTest, ATypedCountStaysWithinTheRange) {
  int toasts = 0;
  functions.replace(UIHelp::showToast, [&](const std::string&) { ++toasts; });
  auto* stepper = PrefabLoader::add<CountStepper>(screen, "Unit/CountStepper");
  const struct {
    const char* typed;
    int most, count, toasts;
  } cases[] = {{"12", 30, 12, 0}, {"99", 30, 30, 0},        {"-4", 30, 0, 0}, {"", 30, 5, 0},
               {"1x", 30, 5, 1},  {"9999999999", 30, 5, 1}, {"3", 0, 5, 0}};
  for (const auto& one : cases) {
    toasts = 0;
    stepper->setRange(1, one.most);
    stepper->setValue(5);
    stepper->takeTyped(one.typed);
    EXPECT_EQ(std::pair(stepper->value(), toasts), std::pair(one.count, one.toasts)) << one.typed;
  }
}

// ---- choices

TEST_F(WidgetsTest, ADropDownListReportsOnlyChoices) {
  auto* list = PrefabLoader::add<PellixPopupList>(screen, "Unit/PopupList");
  auto* beside = PrefabLoader::add<PellixPopupList>(screen, "Unit/PopupList");
  beside->node->get<Panel>()->setDepth(41);
  beside->initPopup({"x"});
  tap(beside->optionList[0]);
  functions.replace(Friends::otherDropDown, [&](const PellixPopupList*) { return beside; });
  std::vector<int> reports;
  list->onPopupEvent.add([&](int index) { reports.push_back(index); });
  list->initPopup({"a", "b", "c"});

  tap(list->optionList[0]);
  EXPECT_EQ(list->optionList[2]->position().y, -100);
  EXPECT_FALSE(beside->isPopup);
  EXPECT_EQ(list->node->get<Panel>()->depth(), 41);
  tap(list->optionList[2]);
  tap(list->optionList[2]);
  tap(list->bgFrame->node);
  list->setOptionIndex(3);
  EXPECT_EQ(reports, std::vector{2});
  EXPECT_TRUE(list->optionList[2]->active());
  EXPECT_FALSE(list->optionList[0]->active());
  EXPECT_FALSE(list->bgFrame->shown());
  EXPECT_EQ(list->optionList[2]->position(), Vec3());
}

TEST_F(WidgetsTest, TabsAreRenumberedWhenOneIsRemoved) {
  auto* strip = addChild(screen, "strip")->add<IconTable>();
  List<Ref<IconBaseItem_Data>> entries;
  for (int id = 0; id < 3; ++id) {
    const auto entry = make<TopTabItem_Data>();
    entry->itemId = id;
    entry->width = 246;
    entries.add(entry);
  }
  int chosen = -1;
  strip->setGridItems(entries, TopTabItem::getTopTabPrefab(strip), [&](int id) { chosen = id; }, 0);
  const Ptr<TopTabItem> last = strip->GetChildList()[2].as<TopTabItem>();
  last->refreshData();
  EXPECT_EQ(last->label->node->position().x, 150);
  strip->removeItem(strip->GetChildList()[1].as<TopTabItem>().get());
  tap(last->node);
  EXPECT_EQ(chosen, 1);
  EXPECT_EQ(last->node->position().x, 3 + 246 + 6);
  EXPECT_TRUE(last->obj_TabSelect->shown());
}

TEST_F(WidgetsTest, TitleBarsFollowThePlayersStock) {
  const Ref<UserBean> user = logIn();
  auto* page = screen->add<Panel>();
  auto* common = TopTitle::addTopRecurit(page, "")->get<TopTitle>();
  auto* stages = PrefabLoader::add<TopTitle2>(screen, "Unit/TopTitle2");
  auto* room = PrefabLoader::add<TopTitle1>(screen, "Unit/TopTitle1");
  functions.replace(StaffRoom::pageOf, [](const Node*) { return StaffRoom::Page::date; });
  room->setBehaviour(page, "", {});
  EXPECT_TRUE(room->heartnode->active());
  EXPECT_FALSE(room->titlenode->active());
  EXPECT_FALSE(room->qiehuanbut->active());
  pass(1);
  for (const int id : {21, 44, 102, 103})
    data->storageBlock->addItem(make<StorageItem>(Statics::TYPE_CONSUMABLE, id, id));
  pass(11);
  EXPECT_EQ(room->label_Heart->text() + stages->label_Heart->text() + stages->label_saodang->text(), "21102103");
  EXPECT_EQ(common->label_Card->text(), "0");
  pass(20);
  EXPECT_EQ(common->label_Card->text(), "44");
}

// ---- cells

TEST_F(WidgetsTest, TokensInATextAreReplacedByPictures) {
  const struct {
    const char* text;
    bool emoji, currency;
    const char* shown;
    std::vector<int> places;
  } cases[] = {{"[777777]花费@zsx100", false, true, "[777777]花费\u2001x100", {2}},
               {"@zs@wx", true, false, "@zs\u2001", {3}},
               {"a b@zs", true, true, "a b\u2001", {2}},
               {"[b]a\nb\u3000@wx@jb", true, true, "a\nb\u3000\u2001\u2001", {2, 3}},
               {"\u2001@@zs@z", true, true, "\u2001@\u2001@z", {2}},
               {" @wxy [575757]@wx", true, false, " @wxy [575757]\u2001", {4}},  // mentions a player called "wxy"
               {"@zs", false, false, "@zs", {}}};
  auto* label = addChild(screen, "words")->add<UIEmojiLabel>();
  label->altas = UIEmojiWrapper::usualAtlas();
  for (const auto& one : cases) {
    label->setText(one.text, one.emoji, one.currency);
    std::vector<int> places;
    for (const Ref<EmoijData>& picture : label->emojiReplacements) places.push_back(picture->pos);
    EXPECT_EQ(label->text(), one.shown);
    EXPECT_EQ(places, one.places) << one.text;
  }
}

TEST_F(WidgetsTest, AnAnimatedProfilePicturePlaysAsOftenAsSet) {
  using namespace std::string_literals;
  const std::string gif =
      "GIF89a\2\0\1\0\x80\0\0\xFF\0\0\0\0\xFF,\0\0\0\0\1\0\1\0\0\2\2D\1\0,\1\0\0\0\1\0\1\0\0\2\2L\1\0;"s;
  const auto headOf = [](const std::string& file) {
    Array<byte> bytes;
    bytes.raw().assign(file.begin(), file.end());
    const auto head = make<ImgNodeData>();
    head->setImgFromData(bytes);
    return head;
  };
  const Ptr<ImgNode> shown = PrefabLoader::add<HeadIcon>(screen, "Unit/HeadCell")->imgNode;
  const auto head = headOf(gif);
  shown->setImageNodeData(head);
  shown->loopCount = 2;
  std::string frames;
  for (int i = 0; i < 20; ++i, pass(1))
    frames += shown->targetRenderer->texture() == head->gifTexList[0]->texture ? 'a' : 'b';
  EXPECT_EQ(frames, "aaaabbbbaaaabbbbbbbb");
  EXPECT_EQ(shown->targetRenderer->width(), 88);
  EXPECT_EQ(shown->targetRenderer->look()->textureScale.x, 0.5f) << "a wide picture is cropped to its middle";
  shown->setImageNodeData(headOf("GIF8"));
  pass(2);
  EXPECT_EQ(shown->targetRenderer->texture(), ImgNodeData::defaultHead()->tex)
      << "an invalid file shows the default picture, not the previous one";
}

TEST_F(WidgetsTest, ACostumeIsTriedOnOnlyWhenDroppedOnTheFrame) {
  std::vector<Ref<DressDefBean>> worn;
  functions.replace(StaffRoom::tryOnInWardrobe, [&](const Ref<DressDefBean>& costume) { worn.push_back(costume); });
  auto* card = addChild(screen, "card")->add<CostumeCard>();
  card->qita = addChild(card->node.get(), "price");
  card->dressDef = make<DressDefBean>();
  card->crossType = TYPE_STORE;
  auto* item = card->node->add<MyDragDropItem>();
  item->dragCopy = true;
  Node* frame = addChild(screen, "frame")->add<DropKuang>()->node.get();
  for (Node* surface : {screen, frame}) {
    DragItem* carried = item->startDragging();
    EXPECT_TRUE(card->qita->active());
    EXPECT_FALSE(carried->node->child("price")->active());
    carried->droppedOn(surface);
  }
  EXPECT_EQ(worn, std::vector{card->dressDef});
  EXPECT_EQ(screen->childCount(), 2);
}

}  // namespace game
