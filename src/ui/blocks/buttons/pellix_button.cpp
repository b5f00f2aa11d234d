#include "ui/blocks/buttons/pellix_button.h"

#include <algorithm>

#include "device/button_sounds.h"
#include "engine/values/numbers.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_untils.h"

namespace game {

static constexpr float kPressedTone = 0.69f;

// ---- what all buttons share

void PellixButtonNode::preparePress(Node* animated, bool growsArea) {
  ani_ = animated->ensure<Animator>();
  ani_->setEnabled(false);
  touch(node.get()).press.add(this, &PellixButtonNode::onEvent_Press);
  boxCollider_ = growsArea ? node->get<Collider>() : nullptr;
  if (boxCollider_) sRect_ = boxCollider_->size;
}

void PellixButtonNode::addEventMethod(ClickCallback clickMethod) {
  touch(node.get()).click.add(this, std::move(clickMethod));
}

// A button that vanished in the middle of its movement comes back at rest.
void PellixButtonNode::rest() {
  if (!ani_) return;
  ani_->setEnabled(false);
  ani_->node->setScale(1);
}

void PellixButtonNode::onEvent_Press(Node*, bool state) {
  ani_->setEnabled(true);
  ani_->setController(state ? "AnimatorController/ButtonPressController"
                            : "AnimatorController/ButtonReleaseController");
  tint(state);
  if (!boxCollider_) return;
  const float growth = state ? 0.9f : 1;
  boxCollider_->size = {sRect_.x / growth, sRect_.y / growth, 1};
}

bool PellixButtonNode::Tinted::isTurning() const {
  const ColourTween* tween = widget && widget->node->activeInScene() ? widget->node->get<ColourTween>() : nullptr;
  return tween && tween->enabled();
}

// The pieces' own colours are taken anew at each press, unless a tint is still on its way.
void PellixButtonNode::tint(bool down) {
  if (down && std::none_of(tinted_.begin(), tinted_.end(), [](const Tinted& one) { return one.isTurning(); })) {
    tinted_.clear();
    for (Widget* widget : ani_->node->all<Widget>()) {
      const Colour own = widget->colour();
      tinted_.push_back({widget, {own.r, own.g, own.b, 1}});
    }
  }
  for (const Tinted& one : tinted_) {
    if (!one.widget) continue;
    const Colour dark{one.own.r * kPressedTone, one.own.g * kPressedTone, one.own.b * kPressedTone, 1};
    auto* turn = one.widget->node->ensure<ColourTween>();
    turn->from = down ? Colour() : dark;
    turn->to = down ? dark : one.own;
    turn->duration = down ? 0.1f : 0.2f;
    turn->reset();
    turn->play();
  }
}

// ---- with a caption

namespace {
struct ButtonScheme {
  const char* ground;  // child of "Button"
  int style;           // of the caption
  Colour rim;          // round its letters: the ground's deep tone
};
}  // namespace
static const ButtonScheme kSchemes[] = {{"", 0, {}},
                                        {"Yellor", 12, {0.65f, 0.43f, 0.18f, 1}},
                                        {"Red", 3, {0.7f, 0.24f, 0.3f, 1}},
                                        {"Gray", 451, {0.55f, 0.47f, 0.42f, 1}},
                                        {"newcolor", 450, {0.72f, 0.3f, 0.4f, 1}}};

// Light letters with a rim, whatever the style says of their colour.
static void lightLetters(Label* label, Colour rim) {
  label->setColour({});
  label->setEffect(LabelEffect::outline);
  label->setEffectColour(rim);
  label->setEffectDistance({2.5f, 2.5f});
}

PellixButton* PellixButton::addButton(Node* preObj, BUTTON_SIZE butSize, BUTTON_COLOR color, const std::string& text,
                                      int x, int y, ClickCallback clickMethod) {
  static const char* const templates[] = {"Button/But_Small", "Button/But_Small104", "Button/But_Mid178",
                                          "Button/But_Big237"};
  auto* button = PrefabLoader::add<PellixButton>(preObj, templates[int(butSize)], x, y);
  if (clickMethod) button->addEventMethod(std::move(clickMethod));
  button->setText(text);
  button->setColor(color, butSize);
  return button;
}

void PellixButton::onCreate() {
  Node* inner = node->child("Button");
  label = inner->child<Label>("Label");
  preparePress(inner, true);
  ButtonSounds::addClick(node.get());
}

void PellixButton::addEventMethod(ClickCallback clickMethod) {
  touch(node.get()).click.set(this, std::move(clickMethod));
}
void PellixButton::setText(const std::string& text) { label->setText(text); }

void PellixButton::setColor(BUTTON_COLOR newColor, BUTTON_SIZE newSize) {
  if (color == newColor) return;
  color = newColor;
  size = newSize;
  if (color != BUTTON_COLOR::NONE) {
    const ButtonScheme& scheme = kSchemes[int(color)];
    for (int i = 1; i < 5; ++i) node->child("Button")->child(kSchemes[i].ground)->setActive(i == int(color));
    UIUntils::setLabelEffect(label.get(), scheme.style, 30);
    lightLetters(label.get(), scheme.rim);
  }
  if (size == BUTTON_SIZE::SMALL104) label->setFontSize(24);
}

// ---- without

PellixButtonClose* PellixButtonClose::addButton(Node* preObj, int x, int y, ClickCallback clickMethod) {
  auto* button = PrefabLoader::add<PellixButtonClose>(preObj, "Button/CloseButton", x, y);
  if (clickMethod) button->addEventMethod(std::move(clickMethod));
  return button;
}

void PellixButtonClose::onCreate() {
  preparePress(node->child("CloseButton"), true);
  ButtonSounds::addClose(node.get());
}

void PellixImgButton::onCreate() {
  preparePress(node.get(), true);
  ButtonSounds::addClose(node.get());
}

// ---- with a price

struct CurrencyLook {
  BUTTON_CURRENCY currency;
  const char* background;
};
static constexpr Colour kPriceRim{0.42f, 0.27f, 0.22f, 1};
static constexpr CurrencyLook kCurrencies[] = {
    {BUTTON_CURRENCY::COINS, "Background_Yel"},         {BUTTON_CURRENCY::CRYSTALS, "Background_Zi"},
    {BUTTON_CURRENCY::FRIEND, "Background_F"},          {BUTTON_CURRENCY::POWER, "Background_Power"},
    {BUTTON_CURRENCY::Fight, "Background_Fight"},       {BUTTON_CURRENCY::FamilyCoin, "Background_FamilyCoins"},
    {BUTTON_CURRENCY::FamilyXZ, "Background_FamilyXZ"},
};

PellixButtonCurrency* PellixButtonCurrency::addButton(Node* preObj, BUTTON_TYPE butType, BUTTON_CURRENCY butCurrcy,
                                                      const std::string& text, int x, int y, ClickCallback clickMethod,
                                                      bool) {
  static const char* const templates[] = {"Button/Button_Cucy_Small", "Button/Button_Cucy_Normal",
                                          "Button/Button_Cucy_Small186"};
  auto* button = PrefabLoader::add<PellixButtonCurrency>(preObj, templates[int(butType)], x, y);
  if (clickMethod) button->addEventMethod(std::move(clickMethod));
  button->setColor(butType, butCurrcy);
  button->setText(text);
  return button;
}

void PellixButtonCurrency::onCreate() {
  Node* inner = node->child("Button");
  label = inner->child<Label>("Label");
  label_Price = inner->child<Label>("labelPrice");
  preparePress(inner, false);
  ButtonSounds::addClick(node.get());
}

void PellixButtonCurrency::setPrice(float price) {
  const bool whole = butCurrcy != BUTTON_CURRENCY::CRYSTALS && butCurrcy != BUTTON_CURRENCY::FRIEND;
  label_Price->setText(whole ? UIUntils::toShortCount(toInt<int64_t>(price)) : general(price));
  label_Price->node->setPosition({-26, 0});
}

void PellixButtonCurrency::setColor(int currencyType) {
  if (currencyType >= 1 && currencyType <= 3) setColor(butType, BUTTON_CURRENCY(currencyType - 1));
}

void PellixButtonCurrency::setColor(BUTTON_TYPE newType, BUTTON_CURRENCY newCurrency) {
  butType = newType;
  butCurrcy = newCurrency;
  for (const CurrencyLook& one : kCurrencies) {
    auto* background = node->child("Button")->child<Sprite>(one.background);
    background->node->setActive(one.currency == butCurrcy);
    if (one.currency == butCurrcy) UIUntils::setToGray(background, false);
  }
  UIUntils::setLabelEffect(label.get(), 12, 28);
  lightLetters(label.get(), kPriceRim);
}

void PellixButtonCurrency::setGray() {
  UIUntils::setLabelEffect(label.get(), 41, 28);
  for (const CurrencyLook& one : kCurrencies) {
    auto* background = node->child("Button")->child<Sprite>(one.background);
    if (background->node->active()) background->setShader("Hidden/Unlit/Transparent Colored hui 2");
  }
}

}  // namespace game
