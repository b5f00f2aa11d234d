#include "ui/blocks/dialogs/tip.h"

#include "engine/scene/scene.h"
#include "engine/touch/buttons.h"
#include "engine/touch/scroll_view.h"
#include "text/ctu_tools.h"
#include "text/lan.h"
#include "ui/blocks/cells/emoji_label.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"

namespace game {

TipDelegate ifConfirmed(std::function<void()> action) {
  return [action = std::move(action)](int button) {
    if (button == Tip::TIP_CONFIRM) action();
  };
}

TipDelegate ifConfirmed(Component* asker, std::function<void()> action) {
  return ifConfirmed([asker = Ptr(asker), action = std::move(action)] {
    if (asker) action();
  });
}

void TipPoolDat::open() { UIHelp::showTip(Ref<TipPoolDat>(this)); }

// ---- the question

void Tip::onCreate() {
  setShowAnim(true);
  setClickOutZoneClose(false);
  closeButton = node->child("close");
  touch(closeButton.get()).click.add(this, &Tip::onEvent_buttonClose);
  toggle = node->child<Toggle>("UserProtocol");
}

void Tip::onStart() { node->child<Label>("Title/Label")->setText(Lan::tip); }

void Tip::onDestroy() {
  if (tipEnableCallback) tipEnableCallback(toggle && toggle->value() ? TIP_ENABLE_SELECTED : TIP_ENABLE_UNSELETED);
}

void Tip::setText(const Ref<TipPoolDat>& request) {
  tipLoop = request;
  tipLoop->tip = this;
  tipLoop->setDialogBehaviour(this);
  closeButton->setActive(tipLoop->isHaveCloseButton);
  setTipEnableCallback(tipLoop->tipEnableCallback);
  addButtons();
  showMessage();
  setButtonTexts();
  callback = tipLoop->dele;
}

// Puts the cat beside a text of one or two lines, which would look lost on the sheet.
static void addCatToShortText(const Node* question, const Label& words) {
  constexpr int kTwoLines = 80, kBelowCat = -22;
  const Ptr<Node> cat = question->find("Cat");
  if (!cat || words.height() > kTwoLines) return;
  cat->setActive(true);
  question->child("textbg")->setPosition({0, kBelowCat});
}

void Tip::showMessage() {
  constexpr int kSheet = 184, kUsual = 26, kSmallest = 18;  // height of the sheet, and font sizes
  const std::string message = "[777777]" + CTUTools::jiantofan(tipLoop->text);
  auto* label = node->child<Label>("textbg/textLabel");
  if (tipLoop->TipType == TipPoolDat::TIP_TYPE_TIPFONT) {
    label->setFontSize(kUsual);
    label->setText(message);
    return label->node->nearest<ScrollView>()->reset();
  }
  // A long text gets smaller letters, so that it ends above the buttons.
  for (int size = kUsual; size >= kSmallest; size -= 2) {
    label->setFontSize(size);
    label->node->get<UIEmojiLabel>()->setText(UIEmojiWrapper::ReplaceEmoji(message), /*emojiEnable=*/false,
                                              /*currencyEnable=*/true);
    if (label->height() <= kSheet) break;
  }
  addCatToShortText(node.get(), *label);
}

void Tip::addButtons() {
  // For each `TipType`; the second button is opposite.
  static const Vec2 places[] = {{130, -122}, {230, -263}, {130, -118}};
  const int x = int(places[tipLoop->TipType].x), y = int(places[tipLoop->TipType].y);
  confirmObject = PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, tipLoop->button1_Color, Lan::but_confirm, x, y,
                                          [this](Node* clicked) { onEvent_buttonConfrim(clicked); });
  centleObject = PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, tipLoop->button2_Color, Lan::but_contle, -x, y,
                                         [this](Node* clicked) { onEvent_buttonCenter(clicked); });
}

// If only one button has a text, the other is hidden and this one is in the middle.
void Tip::setButtonTexts() {
  const auto setButtonText = [](PellixButton* own, const ButtonText& word, PellixButton* other,
                                const ButtonText& otherText) {
    if (!word) return;
    own->setText(*word);
    if (otherText && !otherText->empty()) return;
    other->node->setActive(false);
    own->node->setPosition({0, own->node->position().y});
  };
  setButtonText(confirmObject.get(), tipLoop->confirmText, centleObject.get(), tipLoop->centleText);
  setButtonText(centleObject.get(), tipLoop->centleText, confirmObject.get(), tipLoop->confirmText);
}

void Tip::setTipEnableCallback(callbackInt callInt) {
  toggle->node->setActive(callInt != nullptr);
  tipEnableCallback = std::move(callInt);
  if (!tipEnableCallback) return;
  for (const char* ground : {"bg/Sprite", "bg/bg_wenli"}) {
    auto* widget = node->child<Widget>(ground);
    widget->setHeight(widget->height() + 40);
  }
}

void Tip::answer(int button) {
  if (stage != Stage::open) return;  // it is closing already: the first answer counts
  const Ref<TipPoolDat> request = tipLoop;
  if (button != TIP_CONFIRM) toggle->setValue(false);  // a player who says no doesn't want "don't ask again"
  if (callback) callback(button);
  if (request->isAutoClose) DialogPool::removeDialog(request);
}

// The back key gives the same answer as the close button. Without a close button, it gives the answer that changes
// less.
bool Tip::handleBackKey() {
  const bool confirms = tipLoop->confirmChangesLess || !centleObject->node->active();
  if (closeButton->active())
    answer(TIP_CLOSE);
  else
    answer(confirms ? TIP_CONFIRM : TIP_CANCEL);
  return true;
}

void Tip::showBuyCurrency() { UIHelp::showBoughtCrystalLassTip(Lan::crystalLassAndBuy); }

// ---- the red dot

void TipPoint::init() {
  if (isInit_) return;
  isInit_ = true;
  if (!label_Count) {
    label_Count = node->child<Label>("Label");
    label_Count->setFontSize(28);
  }
  if (!sprite_Point) {
    sprite_Point = node->get<Sprite>();
    sprite_Point->setSprite("zhujiemian_tip_roll");
    sprite_Point->pixelPerfect();
    sprite_Point->setType(SpriteType::sliced);
  }
  node->setActive(false);
}

void TipPoint::setCount(int newCount) {
  init();
  count = newCount;
  node->setActive(count >= 1);
  if (count < 1) return;
  label_Count->setText(std::to_string(count));
  sprite_Point->setWidth(count > 9 ? 54 : 37);
}

void TipPoint::setNewFlag(bool flag) {
  init();
  node->setActive(flag);
  if (flag) label_Count->setText("!");
}

}  // namespace game
