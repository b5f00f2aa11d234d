#include "community/chat/bullets/bullets.h"

#include "api/feedback.h"
#include "common/tool.h"
#include "defs/rows/label_styles.h"
#include "engine/scene/clock.h"
#include "engine/values/texts.h"
#include "model/beans/lists.h"
#include "player/user_bean.h"
#include "restaurant/scene/map_layer.h"
#include "text/lan.h"
#include "text/names/goals.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/resources/adaptive_screen.h"
#include "ui/core/layers.h"
#include "ui/core/ui_help.h"

namespace game {

static constexpr int kBulletSize = 48, kBulletLines = 25, kBulletLanes = 16, kFramesASecond = 31;
static float speedOfBullet(float width) { return std::max(5.0f, width / 80); }

DanMuManager* UIHelp::showBulletScreen() {
  auto* layer = open<DanMuManager>("Visit/BulletScreen", false);
  layer->node->get<Panel>()->setDepth(underButtons);
  return layer;
}

void Chat::startBullets(const List<Ref<Message>>& messages, bool isOwn) {
  if (DanMuManager::instance) DanMuManager::instance->closeDialog(nullptr);
  const auto shown = rowsWith(messages, [](auto& one) { return !hidesWordsOf(one.fromUserId); });
  if (!shown.empty()) UIHelp::showBulletScreen()->init(shown, isOwn);
}

void Chat::showBullets(bool shown) {
  if (DanMuManager::instance) DanMuManager::instance->node->setActive(shown);
}

void Chat::addBullet(const Ref<Message>& message) { DanMuManager::add(message); }

// ---- one comment

// Returns the text in one line, shortened: messages on the board can have several lines, and some are long letters.
static std::string inOneLine(const std::string& content) {
  constexpr int kLongest = 40;
  const std::string line = replaced(replaced(content, "\r", ""), "\n", " ");
  return length16(line) > kLongest ? cut16(line, 0, kLongest) + "…" : line;
}

// Returns the colour of the outline. Comments pass over light and dark places, so each needs one to stay legible.
static Colour rimFor(Colour letters) {
  constexpr Colour kCocoa{0x4A / 255.f, 0x2C / 255.f, 0x22 / 255.f, 1}, kCream{1, 0xFA / 255.f, 0xF0 / 255.f, 1};
  const float brightness = 0.3f * letters.r + 0.59f * letters.g + 0.11f * letters.b;
  return brightness > 0.45f ? kCocoa : kCream;
}

// `color` comes from other players, so an unknown number becomes the first colour.
void DanMu::setLabelEffect(Label* label, int fontsize, int /* style */, int color) {
  const int known = color >= 0 && color < colorDef.size() ? color : 0;
  const Colour letters = FontEffectDef::strToHexColor(colorDef[known]);
  label->setFontSize(fontsize);
  label->setFit(LabelFit::grow);
  label->setColour(letters);
  label->setEffect(LabelEffect::outline);
  label->setEffectColour(rimFor(letters));
  label->setGradient(false);
}

DanMu* DanMu::set(const Ref<Message>& msg, int onLine) {
  constexpr float kLineHeight = 50, kAboveButtons = 100;
  line = onLine;
  content = msg->content;
  style = msg->style;
  color = msg->color;
  dead = false;
  setLabelEffect(label.get(), kBulletSize, style, color);
  const std::string words = inOneLine(content);
  label->setText((msg->isPrivate ? "[ff5f6a]" : "") + (containsRect ? "[u]" + words + "[/u]" : words));
  width = float(label->width());
  speed = speedOfBullet(width);
  startTime = Clock::now();

  const Rect& zone = DanMuManager::zoneRect;
  const float offset = kLineHeight * float(line);
  if (style == ROLL) node->setPosition({zone.width + width / 2, zone.height - offset});
  if (style == TOP) node->setPosition({0, zone.height - offset});
  if (style == BOTTOM) node->setPosition({0, zone.y + kAboveButtons + offset});
  return this;
}

int DanMu::deadTime() const { return int(right() * kFramesASecond / speed); }

void DanMu::onFrame() {
  if (dead) return;
  if (style == ROLL) node->setPosition(node->position() - Vec3{speed, 0, 0});
  dead = style == ROLL ? right() < DanMuManager::zoneRect.x : Clock::now() - startTime > life;
}

// ---- the layer with all comments

void DanMuManager::onCreate() {
  instance = this;
  restaurant_ = MapLayer::shown();
  AdaptiveUI::adjustAdapter(bulletPrent.get(), AdaptiveType::TYPE_TOP);
  const float taller = float(2 * AdaptiveUI::pixel_OffsetY) / bulletPrent->scale().y;
  atBottom->setPosition({0, -taller});
  DanMu::setLabelEffect(label_Test.get(), kBulletSize, 0, 0);
}

void DanMuManager::init(const List<Ref<Message>>& messageList, bool isOwn) {
  constexpr int kAllRollWithin = 30'000, kAllStandWithin = 10'000;  // ms
  ownCafe = isOwn;
  clear();
  messageCache.clear();
  int64_t due = Clock::now();
  for (const auto& message : messageList) {
    if (message->isPrivate && !ownCafe) continue;
    messageCache.add(message->copy());
    due += (message->style == DanMu::ROLL ? kAllRollWithin : kAllStandWithin) / (messageList.size() + 1);
    messageCache.last()->time = due;
  }
}

// Adds a copy, because its `time` is set to now. The board keeps showing when the original was written.
void DanMuManager::add(const Ref<Message>& msg) {
  DanMuManager* layer = instance ? instance.get() : UIHelp::showBulletScreen();
  layer->messageCache.add(msg->copy());
  layer->messageCache.last()->time = Clock::now();
}

void DanMuManager::onFrame() {
  DialogBehaviour::onFrame();
  // Under a window the comments go on moving, but invisibly.
  node->get<Panel>()->setAlpha(UIHelp::isWindowOpen() ? 0 : 1);
  startNextDue();
  for (const Ptr<DanMu>& comment : danmus.copy()) {
    if (!comment->dead) continue;
    danmus.remove(comment);
    destroy(comment->node.get());
  }
  if ((messageCache.empty() && danmus.empty()) || restaurant_.get() != MapLayer::shown()) closeDialog(nullptr);
}

void DanMuManager::startNextDue() {
  const int64_t now = Clock::now();
  const Ref<Message> message = firstRow(messageCache, [=](auto& waiting) { return waiting.time < now; });
  if (!message) return;
  const int line = ownCafe ? Tool::getRandomInt(2, 12) : getLine(message->content, message->style);
  DanMu* comment = addChild((message->style == DanMu::BOTTOM ? atBottom : bulletPrent).get(), item.get())->get<DanMu>();
  comment->node->setScale(item->scale());
  comment->node->setActive(true);
  comment->containsRect = message->fromUserId == UserBean::own()->getUserId();
  danmus.add(comment->set(message, line));
  messageCache.remove(message);
}

std::optional<int> DanMuManager::emptiestLine(int style) const {
  constexpr int kMostOnALine = 3;
  std::array<int, kBulletLines> standing{};
  for (const Ptr<DanMu>& comment : danmus)
    if (comment->style == style) ++standing.at(comment->line);
  const auto emptiest = std::ranges::min_element(standing);
  return *emptiest < kMostOnALine ? std::optional(int(emptiest - standing.begin())) : std::nullopt;
}

// Returns a lane where the earlier comments have left a gap and where the new one won't catch up with them; none if
// there isn't one.
std::optional<int> DanMuManager::freeLane(float width) const {
  constexpr float kGap = 300;
  const int travel = int(kGap * kFramesASecond / speedOfBullet(width));
  std::array<bool, kBulletLanes> isBusy{};
  for (const Ptr<DanMu>& comment : danmus)
    if (comment->style == DanMu::ROLL && (comment->right() + kGap > zoneRect.width || comment->deadTime() > travel))
      isBusy.at(comment->line) = true;
  const auto free = std::ranges::find(isBusy, false);
  return free != isBusy.end() ? std::optional(int(free - isBusy.begin())) : std::nullopt;
}

int DanMuManager::getLine(const std::string& content, int style) {
  label_Test->setText(inOneLine(content));
  std::optional<int> line;
  if (style == DanMu::ROLL) line = freeLane(float(label_Test->width()));
  if (style == DanMu::TOP || style == DanMu::BOTTOM) line = emptiestLine(style);
  return line ? *line : Tool::getRandom(kBulletLanes);
}

void DanMuManager::clear() {
  for (const Ptr<DanMu>& comment : danmus) destroy(comment->node.get());
  danmus.clear();
}

void DanMuManager::closeDialog(Node* obj) {
  DialogBehaviour::closeDialog(obj);
  if (instance.get() == this) instance = nullptr;
}

// ---- the style of the player's own comments

void UIHelp::showBulletSetDialog() {
  if (UserBean::own()->couldUseAdventBullet())
    open<BulletScreenSetDialog>("Visit/BulletScreenSetDialog");
  else
    showToast(filled(textOf(VipText::opensWithVip), UserBean::own()->useAdventBulletLevel()));
}

static void switchOnOnly(const Array<Ptr<Toggle>>& toggles, int index) {
  for (int i = 0; i < toggles.size(); ++i) toggles[i]->setValue(i == index);
}

static int firstSwitchedOn(const Array<Ptr<Toggle>>& toggles) {
  for (int i = 0; i < toggles.size(); ++i)
    if (toggles[i]->value()) return i;
  return 0;
}

void BulletScreenSetDialog::onCreate() {
  setShowAnim(true);
  PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, Lan::but_confirm, 0, -203,
                          [this](Node* button) { onEvent_close(button); });
}

void BulletScreenSetDialog::initToggle() {
  setMode(UserBean::own()->getDanMuStyle());
  setColor(UserBean::own()->getDanMuColor());
}

void BulletScreenSetDialog::setMode(int index) { switchOnOnly(toggle_bullet_mode, index); }
void BulletScreenSetDialog::setColor(int index) { switchOnOnly(toggle_bullet_Color, index); }
int BulletScreenSetDialog::getMode() const { return firstSwitchedOn(toggle_bullet_mode); }
int BulletScreenSetDialog::getColor() const { return firstSwitchedOn(toggle_bullet_Color); }

void BulletScreenSetDialog::closeDilaogEvent() { UserBean::own()->setDanMuSettings(getMode(), getColor()); }

}  // namespace game
