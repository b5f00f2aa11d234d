#include "devtools/gallery/button_page.h"

#include "api/feedback.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/buttons/top_tab_item.h"
#include "ui/blocks/resources/prefab_loader.h"

namespace game {

void ButtonPage::onStart() {
  addCaptions();
  addPrices();
  addIcons();
  addTabs();
}

void ButtonPage::tell(Node* clicked) { UIHelp::showToast("按下了 " + clicked->name); }

void ButtonPage::addCaptions() {
  const auto told = [this](Node* clicked) { tell(clicked); };
  const char* const words[] = {"确定", "取消", "不可用", "新"};
  const int placeOfSize[] = {-282, -144, 14, 238};
  for (int i = 0; i < 4; ++i) {
    PellixButton::addButton(captions.get(), BUTTON_SIZE::SMALL, BUTTON_COLOR(i + 1), words[i], 160 * i - 240, 74, told)
        ->node->name = words[i];
    PellixButton::addButton(captions.get(), BUTTON_SIZE(i), BUTTON_COLOR::YELLOR, "升级", placeOfSize[i], -6, told);
  }
  PellixButtonClose::addButton(captions.get(), 110, -100, told);
}

void ButtonPage::addPrices() {
  using enum BUTTON_CURRENCY;
  using enum BUTTON_TYPE;
  const struct {
    BUTTON_TYPE type;
    BUTTON_CURRENCY currency;
    float price;
    int x, y;
  } offers[] = {{PURCHES, COINS, 12800, -261, 56},         {PURCHES, CRYSTALS, 30, -87, 56},
                {PURCHES, FRIEND, 2.5f, 87, 56},           {PURCHES, POWER, 20, 261, 56},
                {SMALL186, FamilyCoin, 2.5e6f, -240, -70}, {NORMAL, Fight, 600, 0, -70},
                {SMALL186, FamilyXZ, 45, 240, -70}};
  for (const auto& offer : offers) {
    auto* button =
        PellixButtonCurrency::addButton(prices.get(), offer.type, offer.currency, "购买", offer.x, offer.y, {});
    button->node->name = "price" + std::to_string(int(offer.currency));
    button->setPrice(offer.price);
    button->addEventMethod([button](Node*) {
      button->setGray();
      button->setPriceColor({1, 0.6f, 0.58f, 1});
    });
  }
}

callbackInt ButtonPage::thenShowChoiceOf(const Ptr<IconTable>& strip) {
  return [this, strip](int id) { chosen->setText("选中了：" + strip->datas[id]->itemTitle); };
}

template <class Entry>
static Ref<Entry> addEntry(List<Ref<IconBaseItem_Data>>& entries, const char* title) {
  auto entry = make<Entry>();
  entry->itemId = entries.size();
  entry->itemTitle = title;
  entries.add(entry);
  return entry;
}

void ButtonPage::addTabs() {
  UIDovPlayer* egg = PrefabLoader::addUIDovPlayer(node.get(), false);
  UIUntils::initPlayerNode(egg, "Icon_MainMaterial", 0, 1);

  List<Ref<IconBaseItem_Data>> entries;
  addEntry<TopTabItem_Data>(entries, "全部");
  addEntry<TopTabItem_Data>(entries, "甜品");
  const auto animated = addEntry<TopTabItem_Data>(entries, "食材");
  animated->iconPlayer = egg;
  animated->scale = 0.5f;
  addEntry<TopTabItem_Data>(entries, "道具")->isNoIcon = true;
  addEntry<TopTabItem_Data>(entries, "仓库")->isNoIcon = true;
  addEntry<TopTabItem_Data>(entries, "限时礼物")->width = 204;
  tabs->setGridItems(entries, TopTabItem::getTopTabPrefab(tabs.get()), thenShowChoiceOf(tabs), 0);
  const auto tab = [this](int place) { return tabs->GetChildList()[place].as<TopTabItem>(); };
  pictures->setItem(tab(1).get(), 0);
  tab(3)->showTip(3);
  tab(4)->setUpgradeTip(true);
}

void ButtonPage::addIcons() {
  List<Ref<IconBaseItem_Data>> entries;
  addEntry<TopIconItem_Data>(entries, "曲奇")->icon = pictures->mSprite[1];
  addEntry<TopIconItem_Data>(entries, "红茶")->icon = pictures->mSprite[2];
  addEntry<TopIconItem_Data>(entries, "草莓")->playerInfo = {.player = "Icon_MainMaterial", .frameId = 5};
  icons->setGridItems(entries, PrefabLoader::getPrefab("Unit/IconItem"), thenShowChoiceOf(icons), 0);
  icons->GetChildList()[1].as<TopIconItem>()->setTipFlag(12);
  icons->GetChildList()[2].as<TopIconItem>()->player->node->setScale(0.5f);
}

// ---- states

void StatePage::onStart() {
  struct Shown {
    const char *name, *meaning;
    std::function<void(ButtonState&)> say;
  };
  const Shown shown[] = {{"ready", "能做", [](auto& state) { state.ready(); }},
                         {"lack", "缺东西", [](auto& state) { state.lack("icon_flour", 120, 300); }},
                         {"tooDear", "钱不够：点了去商店", [](auto& state) { state.tooDear("mini_crystal", 18); }},
                         {"locked", "还没开放", [](auto& state) { state.locked("Lv.13 开放"); }},
                         {"run", "进行中", [](auto& state) { state.run(0.62f, "12:45"); }},
                         {"claim", "可以领取", [](auto& state) { state.claim(); }},
                         {"taken", "领过了", [](auto& state) { state.taken("已领取"); }},
                         {"over", "活动过了", [](auto& state) { state.over("已结束"); }}};
  constexpr int columns = 3, wide = 440, high = 170;
  for (int i = 0; i < int(std::size(shown)); ++i) {
    const int x = (i % columns - 1) * wide, y = 130 - i / columns * high;
    auto* button = PellixButton::addButton(states.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, "升级", x, y,
                                           [](Node* clicked) { UIHelp::showToast("按下了 " + clicked->name); });
    button->node->name = shown[i].name;
    shown[i].say(ButtonState::of(button->node));
    Label* meaning = addChild(states.get(), "Meaning")->add<Label>();
    meaning->setText(shown[i].meaning);
    meaning->setColour({0.55f, 0.35f, 0.27f, 1});
    meaning->setDepth(20);
    meaning->node->setPosition({float(x), float(y - 84)});
  }
}

// ---- title bars

void TitlePage::onStart() {
  const auto screen = [this](const char* name) { return screens->child<GalleryScreen>(name); };
  const auto back = [](int) { UIHelp::showToast("返回"); };
  TopTitle::addTopTitle(screen("Titled"), "仓库");  // its back button closes the screen
  TopTitle::addTopTitleNoBG(screen("Bare"), "", back);
  TopTitle::addTopCurrency(screen("Currency"));
  TopTitle::addTopShop(screen("Shop"), "", back);
  TopTitle::addTopRecurit(screen("Recruiting"), "", back);
  room->setBehaviour(screen("Room"), "她的房间", back);
  room->qiehuanbut->setActive(true);
  stages->setBehaviour(screen("Stages"), "", back);
}

}  // namespace game
