#include "ui/core/ui_untils.h"

#include "defs/label_styles.h"
#include "engine/core/log.h"
#include "engine/draw/picture.h"
#include "engine/template/template.h"
#include "engine/text/label.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"
#include "ui/blocks/cells/emoji_label.h"

namespace game {

namespace UIUntils {

// ---- label styles

static Colour opaque(int r, int g, int b) { return {float(r) / 255, float(g) / 255, float(b) / 255, 1}; }

// These styles have a colour of their own, whatever the table says.
static const Colour* fixedColour(int style) {
  static const std::map<int, Colour> colours = {{3, opaque(15, 65, 100)},    {4, opaque(127, 66, 75)},
                                                {12, opaque(117, 56, 68)},   {450, opaque(138, 70, 29)},
                                                {451, opaque(57, 57, 57)},   {1300, opaque(81, 146, 110)},
                                                {3000, opaque(129, 97, 97)}, {4100, opaque(144, 144, 144)}};
  const auto found = colours.find(style);
  return found == colours.end() ? nullptr : &found->second;
}

static void useRow(Label* label, const PellixFontType& row) {
  label->setColour(row.base_Color);
  const bool outline = row.outPix > 0, shadow = !outline && row.shadowPix >= 1;
  const float distance = outline ? row.outPix : float(row.shadowPix);
  label->setEffect(outline ? LabelEffect::outline : shadow ? LabelEffect::shadow : LabelEffect::none);
  label->setEffectColour(outline ? row.out_Color : row.shadow_Color);
  label->setEffectDistance({distance, distance});
  const Colour white;
  label->setGradient(row.shader_ColorUp != white || row.shader_ColorDown != white);
  label->setGradientTop(row.shader_ColorUp);
  label->setGradientBottom(row.shader_ColorDown);
}

void setLabelEffect(Label* label, int typeID, int newSize) {
  const auto& styles = FontEffectDef::typeList;
  const bool known = typeID >= 1 && typeID <= styles.size();
  const Colour* fixed = fixedColour(typeID);
  if (known || newSize >= 1) label->setFontSize(newSize >= 1 ? newSize : styles[typeID - 1]->size);
  if (known) useRow(label, *styles[typeID - 1]);
  if (fixed) label->setColour(*fixed);
  if (!known && (typeID == 3000 || typeID == 4100)) label->setEffect(LabelEffect::none);
  if (!known && !fixed) Log::write(Log::error, "设置Label的格式错误");
}

// ---- counts

std::string toShortCount(int64_t count) {
  if (count >= 1'000'000) return std::to_string(count / 1'000'000) + "m";
  if (count >= 10'000) return std::to_string(count / 1'000) + "k";
  return std::to_string(count);
}

std::string removeUiSymbolsEffect(std::string str, bool isAllowEnter) {
  for (const char* mark : {"[b]", "[/b]", "[i]", "[/i]", "[u]", "[/u]", "[s]", "[/s]", "[c]", "[/c]"})
    str = replaced(std::move(str), mark, "");
  return isAllowEnter ? str : replaced(replaced(std::move(str), "\n", ""), "\r", "");
}

// ---- grey

void setToGray(Component* widget, bool isGray) {
  const Colour tone = isGray ? Colour{kGrey, kGrey, kGrey, 1} : Colour();
  if (auto* sprite = dynamic_cast<Sprite*>(widget)) {
    sprite->setColour(tone);
    sprite->setShader("Unlit/Transparent Colored");
  } else if (auto* label = dynamic_cast<Label*>(widget)) {
    if (isGray) return setLabelEffect(label, 20, label->fontSize());
    label->setColour({});
  } else if (auto* picture = dynamic_cast<Picture*>(widget)) {
    picture->setShader(isGray ? "Hidden/Unlit/Transparent Colored hui 2" : "Unlit/Transparent Colored");
  } else {
    Log::write(Log::normal, "未提供此控件的置灰效果.");
  }
}

void setToGrayParent(Node* parent, const List<Ptr<Node>>& listExclude, bool isGray) {
  for (Widget* widget : parent->all<Widget>())
    if (!listExclude.contains(widget->node)) setToGray(widget, isGray);
}

void setToDark(const List<Ptr<Component>>& widgets, bool isDrak) {
  for (const Ptr<Component>& one : widgets)
    if (Widget* widget = one.as<Widget>().get()) widget->setColour(isDrak ? Colour{kGrey, kGrey, kGrey, 1} : Colour());
}

}  // namespace UIUntils

void startInterface() {
  element("emojilabel", [](Node& node) { node.add<UIEmojiLabel>()->altas = UIEmojiWrapper::usualAtlas(); });
  attribute<Label>("style", [](Label& label, const std::string& text) {
    const int size = label.fontSize();
    UIUntils::setLabelEffect(&label, parseInt(text), size == Label().fontSize() ? -1 : size);
  });
}

}  // namespace game
