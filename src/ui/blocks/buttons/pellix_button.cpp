#include "ui/blocks/buttons/pellix_button.h"

#include <algorithm>

#include "device/press_sound.h"
#include "device/sound_eventer.h"
#include "engine/values/numbers.h"
#include "player/user_bean.h"
#include "text/ctu_tools.h"
#include "ui/blocks/buttons/button_caption.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/buttons/price_tag.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_untils.h"

namespace game {

static constexpr float kPressedTone = 0.69f;
// Scale of the picture while the button is pressed. The touch area is enlarged by as much, so that it keeps its size.
static constexpr float kPressedScale = 0.9f;
static constexpr float kDimSeconds = 0.1f, kBrightenSeconds = 0.2f;

// ---- the press

void PellixButtonNode::preparePress(Node* animated, bool growsArea) {
  ani = animated->ensure<Animator>();
  ani->setEnabled(false);
  touch(node.get()).look.add(this, &PellixButtonNode::onEvent_Press);
  add_But_ClickColor(animated);
  if (node != animated) node->ensure<PressTo>()->target = animated;
  boxCollider = growsArea ? node->get<Collider>() : nullptr;
  if (boxCollider) sRect = boxCollider->size;
}

void PellixButtonNode::addEventMethod(ClickCallback clickMethod) {
  touch(node.get()).click.add(this, std::move(clickMethod));
}

void PellixButtonNode::onEvent_Press(Node*, bool state) {
  isPressDown = state;
  if (state)
    playPressDown();
  else
    playReleaseUp();
  const float scale = state ? kPressedScale : 1;
  if (boxCollider) boxCollider->size = {sRect.x / scale, sRect.y / scale, 1};
}

void PellixButtonNode::playPressDown() {
  ani->setEnabled(true);
  ani->setController("AnimatorController/ButtonPressController");
}
void PellixButtonNode::playReleaseUp() {
  ani->setEnabled(true);
  ani->setController("AnimatorController/ButtonReleaseController");
}

// Without this, a button that was hidden while it moved would come back half-way.
void PellixButtonNode::rest() {
  if (!ani) return;
  ani->setEnabled(false);
  ani->node->setScale(1);
}

// ---- the tint

static Colour toned(Colour colour, float tone) { return {colour.r * tone, colour.g * tone, colour.b * tone, 1}; }

void PellixButtonNode::add_But_ClickColor(Node* target) {
  touch(target).look.add(this, &PellixButtonNode::onEvent_but_Color);
  if (!tintTarget_) tintTarget_ = target;
}

void PellixButtonNode::onEvent_but_Color(Node*, bool state) {
  if (state && !darkened_) takeColours();
  darkened_ = state;
  for (int i = 0; i < spr.size(); ++i) {
    if (!spr[i]) continue;
    auto* words = spr[i]->node->get<ButtonCaption>();
    if (words && words->changedTo) sprColor[i] = toned(*words->changedTo, 1);
    aimTint(i);
    tweenColors[i]->reset();
    tweenColors[i]->play();
  }
}

// The colours are read at each press, because the screen may have changed them. For a widget that is still brightening,
// the colour at the end counts.
void PellixButtonNode::takeColours() {
  spr = {};
  sprColor = {};
  tweenColors = {};
  for (Widget* widget : tintTarget_->all<Widget>()) {
    const ColourTween* running = widget->node->get<ColourTween>();
    if (auto* words = widget->node->get<ButtonCaption>()) words->changedTo.reset();
    spr.add(widget);
    sprColor.add(toned(running && running->enabled() ? running->to : widget->colour(), 1));
    tweenColors.add(widget->node->ensure<ColourTween>());
  }
}

void PellixButtonNode::aimTint(int index) {
  const Colour dark = toned(sprColor[index], kPressedTone);
  ColourTween& tint = *tweenColors[index];
  tint.from = darkened_ ? Colour() : dark;
  tint.to = darkened_ ? dark : sprColor[index];
  tint.duration = darkened_ ? kDimSeconds : kBrightenSeconds;
}

void PellixButtonNode::keepColourOf(Widget* widget) {
  const int index = spr.indexOf(widget);
  if (index < 0) return;
  if (auto* words = widget->node->get<ButtonCaption>()) words->changedTo.reset();
  sprColor[index] = toned(widget->colour(), 1);
  aimTint(index);
}

// ---- the button with a caption

namespace {
struct ButtonScheme {
  Ptr<Sprite> PellixButton::* ground;
  const char* child;  // name of a child of "Button"
};
}  // namespace
static constexpr ButtonScheme kSchemes[] = {{&PellixButton::sprite_Yellor, "Yellor"},
                                            {&PellixButton::sprite_Red, "Red"},
                                            {&PellixButton::sprite_Gray, "Gray"},
                                            {&PellixButton::sprite_New, "newcolor"},
                                            {&PellixButton::sprite_Paper, "Paper"}};
static constexpr int kCaptionSize = 30, kSmallCaptionSize = 24;

PellixButton* PellixButton::addButton(Node* preObj, BUTTON_SIZE butSize, BUTTON_COLOR color, const std::string& text,
                                      int x, int y, ClickCallback clickMethod) {
  static const Array<std::string> templates = {"But_Small", "But_Small104", "But_Mid178", "But_Big237"};
  auto* button = PrefabLoader::add<PellixButton>(preObj, "Button/" + templates[int(butSize)], x, y);
  button->findParts();  // onCreate() hasn't been called yet if a parent is hidden
  if (clickMethod) button->addEventMethod(std::move(clickMethod));
  button->setText(text);
  button->setColor(color, butSize);
  return button;
}

void PellixButton::findParts() {
  const Node* inner = node->child("Button");
  for (const ButtonScheme& scheme : kSchemes) this->*scheme.ground = inner->child<Sprite>(scheme.child);
  label = inner->child<Label>("Label");
}

void PellixButton::onCreate() {
  findParts();
  preparePress(node->child("Button"), true);
  SoundEventer::add_But_ClickSound(node.get());
}

void PellixButton::addEventMethod(ClickCallback clickMethod) {
  touch(node.get()).click.set(this, std::move(clickMethod));
}

void PellixButton::setText(const std::string& text) {
  label->setText(text);
  CTUTools::tofan(node.get());
}

void PellixButton::setColor(BUTTON_COLOR newColor, BUTTON_SIZE newSize) {
  if (color == newColor) return;
  color = newColor;
  size = newSize;
  if (color >= BUTTON_COLOR::YELLOR && color <= BUTTON_COLOR::PAPER) {
    const ButtonScheme& chosen = kSchemes[int(color) - int(BUTTON_COLOR::YELLOR)];
    for (const ButtonScheme& scheme : kSchemes) (this->*scheme.ground)->node->setActive(&scheme == &chosen);
    label->setFontSize(size == BUTTON_SIZE::SMALL104 ? kSmallCaptionSize : kCaptionSize);
    label->node->get<ButtonCaption>()->follow();
    keepColourOf(label.get());
  } else if (size == BUTTON_SIZE::SMALL104) {
    label->setFontSize(kSmallCaptionSize);
  }
}

// ---- buttons without a caption

PellixButtonClose* PellixButtonClose::addButton(Node* preObj, int x, int y, ClickCallback clickMethod) {
  auto* button = PrefabLoader::add<PellixButtonClose>(preObj, "Button/CloseButton", x, y);
  if (clickMethod) button->addEventMethod(std::move(clickMethod));
  return button;
}

void PellixButtonClose::onCreate() {
  preparePress(node->child("CloseButton"), true);
  SoundEventer::add_But_ClickClose(node.get());
}

void PellixImgButton::onCreate() {
  preparePress(node.get(), true);
  // Unless its screen has chosen another sound.
  if (!node->get<PressSound>()) SoundEventer::add_But_ClickClose(node.get());
}

// ---- the button with a price

namespace {
struct CurrencyGround {
  BUTTON_CURRENCY currency;
  Ptr<Sprite> PellixButtonCurrency::* ground;
  const char* child;  // name of a child of "Button"
};
}  // namespace
static constexpr CurrencyGround kCurrencyGrounds[] = {
    {BUTTON_CURRENCY::COINS, &PellixButtonCurrency::sprite_Yel, "Background_Yel"},
    {BUTTON_CURRENCY::CRYSTALS, &PellixButtonCurrency::sprite_Zi, "Background_Zi"},
    {BUTTON_CURRENCY::FRIEND, &PellixButtonCurrency::sprite_Friend, "Background_F"},
    {BUTTON_CURRENCY::POWER, &PellixButtonCurrency::sprite_Power, "Background_Power"},
    {BUTTON_CURRENCY::FamilyCoin, &PellixButtonCurrency::sprite_FamilyCoins, "Background_FamilyCoins"},
    {BUTTON_CURRENCY::Fight, &PellixButtonCurrency::sprite_Fight, "Background_Fight"},
    {BUTTON_CURRENCY::FamilyXZ, &PellixButtonCurrency::sprite_FamilyXZ, "Background_FamilyXZ"},
};
static constexpr Colour kTooDear{0.82f, 0.294f, 0.337f, 1};
static constexpr float kSignWidth = 34, kSignGap = 5;

PellixButtonCurrency* PellixButtonCurrency::addButton(Node* preObj, BUTTON_TYPE butType, BUTTON_CURRENCY currency,
                                                      const std::string& text, int x, int y, ClickCallback clickMethod,
                                                      bool) {
  static const Array<std::string> templates = {"Small", "Normal", "Small186"};
  auto* button = PrefabLoader::add<PellixButtonCurrency>(preObj, "Button/Button_Cucy_" + templates[int(butType)], x, y);
  button->findParts();  // onCreate() hasn't been called yet if a parent is hidden
  if (clickMethod) button->addEventMethod(std::move(clickMethod));
  button->setColor(butType, currency);
  button->setText(text);
  return button;
}

void PellixButtonCurrency::findParts() {
  const Node* inner = node->child("Button");
  for (const CurrencyGround& one : kCurrencyGrounds) this->*one.ground = inner->child<Sprite>(one.child);
  label = inner->child<Label>("Label");
  label_Price = inner->child<Label>("labelPrice");
}

void PellixButtonCurrency::onCreate() {
  findParts();
  preparePress(node->child("Button"), false);
  SoundEventer::add_But_ClickSound(node.get());
}

// Draws all backgrounds with this picture. Returns false if they have it already, because rows call this in every
// frame.
static bool drawGrounds(const PellixButtonCurrency& button, const char* picture) {
  std::string& drawn = button.node->ensure<PriceTag>()->drawn;
  if (drawn == picture) return false;
  drawn = picture;
  if (auto* state = button.node->get<ButtonState>())
    state->setOriginal(picture);
  else
    for (const CurrencyGround& one : kCurrencyGrounds) (button.*one.ground)->setSprite(picture);
  for (const Ptr<Label>& words : {button.label, button.label_Price}) words->node->get<ButtonCaption>()->follow();
  return true;
}

// Centres the price together with the icon of its currency. The icon has the same place on all backgrounds.
static void centrePrice(const PellixButtonCurrency& button) {
  const float left = -(kSignWidth + kSignGap + button.label_Price->printedSize().x) / 2;
  button.label_Price->node->setPosition({left + kSignWidth + kSignGap, 0});
  for (const CurrencyGround& one : kCurrencyGrounds) {
    Node* sign = (button.*one.ground)->node->childAt(0);
    sign->setPosition({left + kSignWidth / 2, sign->position().y});
  }
}

void PellixButtonCurrency::setPrice(float price) {
  const bool whole = butCurrcy != BUTTON_CURRENCY::CRYSTALS && butCurrcy != BUTTON_CURRENCY::FRIEND;
  label_Price->setText(whole ? UIUntils::toShortCount(toInt<int64_t>(price)) : general(price));
  centrePrice(*this);
  PriceTag::of(this).price = price;
  PriceTag::of(this).compareWithMoney();
}

void PellixButtonCurrency::setPriceColor(Colour color) {
  label_Price->setColour(color);
  keepColourOf(label_Price.get());
}

void PellixButtonCurrency::setColor(int currencyType) {
  using namespace Statics;
  if (currencyType >= TYPE_COINS && currencyType <= TYPE_FRIENDSHIP)
    setColor(butType, BUTTON_CURRENCY(currencyType - TYPE_COINS));
}

void PellixButtonCurrency::setColor(BUTTON_TYPE newType, BUTTON_CURRENCY newCurrency) {
  butType = newType;
  butCurrcy = newCurrency;
  const auto chosen = std::ranges::find(kCurrencyGrounds, butCurrcy, &CurrencyGround::currency);
  if (chosen == std::end(kCurrencyGrounds)) return;
  for (const CurrencyGround& one : kCurrencyGrounds) (this->*one.ground)->node->setActive(&one == chosen);
  const bool isTooDear = PriceTag::of(this).isTooDear;
  if (!drawGrounds(*this, isTooDear ? "button_dear" : "button_yellow")) return;
  keepColourOf(label.get());
  setPriceColor(isTooDear ? kTooDear : label_Price->colour());
}

void PellixButtonCurrency::setGray() {
  if (!drawGrounds(*this, "button_grey")) return;
  keepColourOf(label.get());
  keepColourOf(label_Price.get());
}

// ---- whether the player can pay

void PriceTag::setTooDear(bool tooDear) {
  if (isTooDear == tooDear) return;
  isTooDear = tooDear;
  auto* button = node->get<PellixButtonCurrency>();
  if (drawn != "button_grey") button->setColor(button->butType, button->butCurrcy);
}

// Amounts of other currencies are known only to their screens, which call setTooDear() themselves.
void PriceTag::compareWithMoney() {
  const Ref<UserBean> user = UserBean::own();
  if (!user) return;
  switch (node->get<PellixButtonCurrency>()->butCurrcy) {
    case BUTTON_CURRENCY::COINS: return setTooDear(price > float(user->getCoins()));
    case BUTTON_CURRENCY::CRYSTALS: return setTooDear(price > float(user->getCrystals()));
    case BUTTON_CURRENCY::FRIEND: return setTooDear(price > float(user->getFriendshipValue()));
    default: return;
  }
}

}  // namespace game
