#include "ui/core/ui_untils.h"

#include <optional>

#include "anim/paint_node.h"
#include "common/installation.h"
#include "common/tool.h"
#include "defs/reward_bean.h"
#include "defs/rows/label_styles.h"
#include "engine/core/log.h"
#include "engine/draw/picture.h"
#include "engine/template/template.h"
#include "engine/text/label.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"
#include "model/beans/lists.h"
#include "text/lan.h"
#include "ui/blocks/buttons/button_caption.h"
#include "ui/blocks/cells/emoji_label.h"
#include "ui/core/ui_launcher.h"

namespace game {

namespace UIUntils {

// ---- label styles

static Colour opaque(int r, int g, int b) { return {float(r) / 255, float(g) / 255, float(b) / 255, 1}; }

// Some styles are only a colour, whatever the table says. Some of these have no row in the table.
static std::optional<Colour> fixedColour(int style, bool hasRow) {
  switch (style) {
    case 450: return opaque(138, 70, 29);
    case 451: return opaque(57, 57, 57);
    case 1300: return hasRow ? opaque(138, 70, 29) : opaque(81, 146, 110);
  }
  static const std::map<int, Colour> withRow = {
      {3, opaque(15, 65, 100)}, {4, opaque(127, 66, 75)}, {12, opaque(117, 56, 68)}};
  static const std::map<int, Colour> withoutRow = {{captionStyle, opaque(129, 97, 97)},
                                                   {lockedCaptionStyle, opaque(144, 144, 144)}};
  const auto& colours = hasRow ? withRow : withoutRow;
  return colours.contains(style) ? std::optional(colours.at(style)) : std::nullopt;
}

static void useRow(Label* label, const PellixFontType& row) {
  label->setColour(row.base_Color);
  const bool outline = row.outPix > 0;
  const bool shadow = !outline && row.shadowPix >= 1;
  const float distance = outline ? row.outPix : float(row.shadowPix);
  if (outline)
    label->setEffect(LabelEffect::outline);
  else
    label->setEffect(shadow ? LabelEffect::shadow : LabelEffect::none);
  label->setEffectColour(outline ? row.out_Color : row.shadow_Color);
  label->setEffectDistance({distance, distance});
  const Colour white;
  label->setGradient(row.shader_ColorUp != white || row.shader_ColorDown != white);
  label->setGradientTop(row.shader_ColorUp);
  label->setGradientBottom(row.shader_ColorDown);
}

void setLabelEffect(Label* label, int typeID, int newSize) {
  const auto& styles = FontEffectDef::typeList;
  const bool hasRow = typeID >= 1 && typeID <= styles.size();
  label->setFont(Font::standard());
  if (hasRow || newSize >= 1) label->setFontSize(newSize >= 1 ? newSize : styles[typeID - 1]->size);
  const std::optional<Colour> fixed = fixedColour(typeID, hasRow);
  if (!fixed) return hasRow ? useRow(label, *styles[typeID - 1]) : Log::write(Log::error, "设置Label的格式错误");
  label->setColour(*fixed);
  if (typeID == captionStyle || typeID == lockedCaptionStyle) label->setEffect(LabelEffect::none);
}

void setLabelEffect(Label* label, int typeID, LabelFit overflow) {
  label->setFit(overflow);
  setLabelEffect(label, typeID);
}

void setActive(Node* obj, bool flag) {
  if (obj && obj->active() != flag) obj->setActive(flag);
}

// ---- counts and times as text

List<Ref<RewardBean>> getAllRewards(const List<Ref<RewardBean>>& rewardList) {
  List<Ref<RewardBean>> joined;
  for (const Ref<RewardBean>& item : rewardList) {
    const int known =
        firstIndexWith(joined, [&](RewardBean& one) { return one.type == item->type && one.id == item->id; });
    if (known >= 0)
      joined[known]->addSum(item->getSum());
    else
      joined.add(make<RewardBean>(item->type, item->id, item->getSum()));
  }
  return joined;
}

std::string toShortCount(int64_t count) {
  if (count >= 1'000'000) return std::to_string(count / 1'000'000) + "m";
  if (count >= 10'000) return std::to_string(count / 1'000) + "k";
  return std::to_string(count);
}

std::string levelText(int level) { return (PellixStatic::isSarftVerstion ? "等级." : "Lv.") + std::to_string(level); }
std::string vipText(int level) { return (PellixStatic::isSarftVerstion ? "会员 " : "VIP ") + std::to_string(level); }

std::string timeText(int64_t left) {
  const int days = Tool::mmToDay(left);
  const int64_t hours = TimeSpan(left, true).hours;
  if (days > 0) return filled("{0}天", days) + (hours > 0 ? filled("{0}小时", hours) : "");
  return hours > 0 ? Tool::mmToTimeHHMMSS(left, true) : Tool::mmToTimeMMSS(left);
}

std::string withoutColours(std::string text, std::initializer_list<size_t> lengths) {
  for (const size_t digits : lengths)
    for (size_t at = text.find('['); at != text.npos; at = text.find('[', at)) {
      const size_t end = text.find_first_not_of("0123456789abcdefABCDEF", at + 1);
      if (end == at + 1 + digits && text[end] == ']')
        text.erase(at, digits + 2);
      else
        ++at;
    }
  return text;
}

std::string removeUiSymbolsEffect(std::string str, bool isAllowEnter) {
  for (const char* mark : {"[b]", "[/b]", "[i]", "[/i]", "[u]", "[/u]", "[s]", "[/s]", "[c]", "[/c]"})
    str = replaced(std::move(str), mark, "");
  return isAllowEnter ? str : replaced(replaced(std::move(str), "\n", ""), "\r", "");
}

// ---- grey

void setToGray(Component* widget, bool isGray) {
  constexpr int greyStyle = 20;
  const std::string& shader = isGray ? UILauncher::grayShader : UILauncher::normalShader;
  if (auto* sprite = dynamic_cast<Sprite*>(widget)) return sprite->setColour(isGray ? kGrey : Colour());
  if (auto* label = dynamic_cast<Label*>(widget))
    return isGray ? setLabelEffect(label, greyStyle, label->fontSize()) : label->setColour({});
  if (auto* picture = dynamic_cast<Picture*>(widget)) return picture->setShader(shader);
  if (auto* paintNode = dynamic_cast<PaintNode*>(widget)) return paintNode->setShader(shader);
  Log::write(Log::normal, "未提供此控件的置灰效果.");
}

void setToGrayParent(Node* parent, const List<Ptr<Node>>& listExclude, bool isGray) {
  const auto grey = [&](const auto& widgets) {
    for (Component* widget : widgets)
      if (!listExclude.contains(widget->node)) setToGray(widget, isGray);
  };
  grey(parent->all<Label>());
  grey(parent->all<Sprite>());
  grey(parent->all<Picture>());
  grey(parent->all<PaintNode>());
}

void setToDark(const List<Ptr<Component>>& widgets, bool isDark) {
  for (const Ptr<Component>& one : widgets)
    if (Widget* widget = one.as<Widget>().get()) widget->setColour(isDark ? kGrey : Colour());
}

}  // namespace UIUntils

void startInterface() {
  element("emojilabel", [](Node& node) { node.add<UIEmojiLabel>()->altas = UIEmojiWrapper::usualAtlas(); });
  attribute<Label>("style", [](Label& label, const std::string& text) {
    const int size = label.fontSize();
    if (text == "button") {
      label.node->ensure<ButtonCaption>();
      if (size == Label().fontSize()) label.setFontSize(26);
      return;
    }
    UIUntils::setLabelEffect(&label, parseInt(text), size == Label().fontSize() ? -1 : size);
  });
}

}  // namespace game
