#include "family/property/log_dialog.h"

#include "defs/date.h"
#include "engine/touch/scroll_view.h"

namespace game {

std::string FamilyLogDialog::amountOf(const std::string& reward) {
  const Ref<RewardBean> item = reward.empty() ? nullptr : RewardBean::decode(reward);
  return item ? item->getItemName() + "*" + std::to_string(item->getItemSum()) : "";
}

FamilyNetSender::callbackLog FamilyLogDialog::thenShowLog() {
  return [dialog = Ptr(this)](const List<Ref<PomFamilyLog>>& entries) {
    if (!dialog || entries.isNull()) return;
    std::string text;
    for (int index = 0; const auto& entry : entries) {
      const std::string name = UIUntils::removeUiSymbolsEffect(UIUntils::withoutColours(entry->nickname), true);
      text += "[633d43]" + Date(entry->createTime, true).toString2() + "\n";
      text += "[424673]" + name + " " + dialog->actionText(*entry, index++) + "\n";
    }
    dialog->jilulabel->setText(text);
    Node* window = dialog->jilulabel->node->parent();
    window->parent()->child("Empty")->setActive(entries.empty());
    auto* view = window->get<ScrollView>();
    view->reset();
    view->moveBy({0, std::max(view->bounds().height - view->panel()->viewSize().y, 0.f)});
  };
}

}  // namespace game
