#include "devtools/gallery/block_page.h"

#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/buttons/top_tab_item.h"
#include "ui/blocks/dialogs/tip.h"
#include "ui/core/ui_feedback.h"

namespace game {

void BlockPage::onStart() {
  addButtons();
  addTabs();
  UIHelp::showToast("获得 星星糖 ×3");
}

void BlockPage::addButtons() {
  const auto ask = [](Node*) { UIHelp::showTip("要买下草莓蛋糕的\n秘密食谱吗？", "购买", "取消", {}); };
  const struct {
    BUTTON_COLOR colour;
    const char* word;
  } colours[] = {{BUTTON_COLOR::YELLOR, "确定"},
                 {BUTTON_COLOR::RED, "取消"},
                 {BUTTON_COLOR::GRAY, "不可用"},
                 {BUTTON_COLOR::NEW, "新"}};
  for (int i = 0; i < 4; ++i) {
    PellixButton::addButton(buttons.get(), BUTTON_SIZE::NORMAL, colours[i].colour, colours[i].word, 196 * i, 0, ask);
    PellixButton::addButton(buttons.get(), BUTTON_SIZE(i), BUTTON_COLOR::YELLOR, colours[i].word, i * (150 + 14 * i),
                            -78, ask);
  }
  const BUTTON_CURRENCY currencies[] = {BUTTON_CURRENCY::COINS, BUTTON_CURRENCY::CRYSTALS, BUTTON_CURRENCY::FRIEND,
                                        BUTTON_CURRENCY::POWER};
  for (int i = 0; i < 4; ++i)
    PellixButtonCurrency::addButton(prices.get(), BUTTON_TYPE::SMALL186, currencies[i], "购买", 196 * i, 0, {})
        ->setPrice(12800);
}

void BlockPage::addTabs() {
  List<Ref<IconBaseItem_Data>> entries;
  for (const char* word : {"甜品", "食材", "道具", "礼物"}) {
    auto entry = make<TopTabItem_Data>();
    entry->itemId = entries.size();
    entry->itemTitle = word;
    entries.add(entry);
  }
  tabs->setGridItems(entries, TopTabItem::getTopTabPrefab(tabs.get()), {}, 0);
  dynamic_cast<TopTabItem&>(*tabs->GetChildList()[2]).showTip(3);
}

}  // namespace game
