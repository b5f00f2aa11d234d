/*
 * Shows sprites inside a label by writing a wide blank for each token and laying a picture over
 * it. `setText` passes the text to `checkEmojiInfo`, which notes the index of each blank among the
 * quads that will be drawn. The next `onFill` starts `parseEmoji`, which waits for the frame and
 * then places the pictures by the finished quads. All labels share one table of tokens, filled
 * from the first atlas that a label brings.
 */
#include "ui/blocks/cells/emoji_label.h"

#include <algorithm>

#include "engine/core/log.h"
#include "engine/draw/picture.h"
#include "engine/host/resources.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"
#include "text/lan.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_untils.h"

namespace game {

// Counted in bytes. A sprite whose name isn't two bytes long gets into the table, but
// `checkEmojiInfo` never finds it.
static constexpr size_t kTokenLength = 3;
// In the order of `Lan::Emojistrs`.
static constexpr std::string_view kCurrencyTokens[] = {"@zs", "@jb", "@hg", "@js", "@yh", "@xz", "@jz"};

// ---- tokens

Ref<UIEmojiWrapper> UIEmojiWrapper::Instance() {
  // A pointer, so that no texture is destroyed after main().
  static auto* shared = new Ref<UIEmojiWrapper>(make<UIEmojiWrapper>());
  return *shared;
}

Ref<Atlas> UIEmojiWrapper::usualAtlas() { return load<Atlas>("NUI/emoji"); }

std::string UIEmojiWrapper::ReplaceEmoji(std::string source) {
  // The two lists are matched by index, so `Lan::Emojistrs` must not be longer than the list of
  // tokens.
  for (int i = 0; i < Lan::Emojistrs.size(); ++i)
    source = replaced(std::move(source), Lan::Emojistrs[i], kCurrencyTokens[i]);
  return source;
}

void UIEmojiWrapper::Init(const Ref<Atlas>& atlas) {
  if (hasAtlas) return;
  // `hasAtlas` stays false here, so a later label with an atlas can still fill the table.
  if (!atlas) return Log::write(Log::error, "[UIEmojiWrapper Atlas is null]");
  mAtlas = atlas;
  for (const std::string& name : atlas->names()) emojiName["@" + name] = name;
  hasAtlas = true;
}

// Each token obeys just one of the switches: "@zs" is a currency and depends on `currencyEnable`,
// whatever `emojiEnable` says.
bool UIEmojiWrapper::HasEmoji(const std::string& key, bool emojiEnable, bool currencyEnable) const {
  return emojiName.contains(key) && (isHaveCurrencyEmoji(key) ? currencyEnable : emojiEnable);
}

std::string UIEmojiWrapper::GetEmoji(const std::string& key) const {
  const auto found = emojiName.find(key);
  return found == emojiName.end() ? "" : found->second;
}

bool UIEmojiWrapper::isHaveCurrencyEmoji(const std::string& key) const {
  return std::ranges::find(kCurrencyTokens, key) != std::end(kCurrencyTokens);
}

// ---- the text

void UIEmojiLabel::setText(const std::string& str, bool emojiEnable, bool currencyEnable) {
  // `emojiText` is empty at first. Without the flag, a first call with an empty text would return
  // here and leave the label's previous text standing.
  if (wasGivenText_ && str == emojiText) return;
  wasGivenText_ = true;
  emojiText = UIUntils::removeUiSymbolsEffect(str, true);
  emoji_Enable = emojiEnable;
  currency_Enable = currencyEnable;
  isRefreshEmoji = false;
  markChanged();  // redraw, because other tokens can result in the same blanks
  if (emojiEnable || currencyEnable) {
    UIEmojiWrapper::Instance()->Init(altas);
    return checkEmojiInfo(emojiText);
  }
  // The next `onFill` still starts `parseEmoji`, which removes the old pictures and, with this
  // list empty, adds none.
  emojiReplacements.clear();
  Label::setText(emojiText);
}

static bool beginsMention(const std::string& text, size_t at) {
  // The mark counts only if it comes before the next "@". In "@zs @leo [575757]" it is at 8 and
  // the second "@" at 4, so "@zs" remains a token and "@leo" is a mention.
  const size_t end = text.find(UIEmojiLabel::endOfMention, at);
  return end != text.npos && end < text.find('@', at + 1);
}

void UIEmojiLabel::checkEmojiInfo(const std::string& content) {
  std::string shown;
  std::vector<std::string> tokens;  // one for each blank; empty if the text itself contains the blank
  for (size_t at = 0; at < content.size();) {
    const std::string token = content.substr(at, kTokenLength);
    if (token.size() == kTokenLength && UIEmojiWrapper::Instance()->HasEmoji(token, emoji_Enable, currency_Enable) &&
        !beginsMention(content, at)) {
      at += kTokenLength;
      append(shown, emSpace);
      tokens.push_back(token);
      continue;
    }
    const char32_t letter = nextCharacter(content, at);
    append(shown, letter);
    // Keeps `tokens` in step with the blanks, which the loop below counts without knowing where
    // they came from.
    if (letter == emSpace) tokens.emplace_back();
  }
  Label::setText(shown);

  emojiReplacements.clear();
  int quad = 0;
  size_t blank = 0;
  // For "a@zs" the letter takes quad 0 and the picture gets 1. In "a", line break, "@zs" it gets 1
  // as well, since a line break has no quad.
  for (const MarkedLetter& one : readMarks(shown, marks()).letters) {
    if (one.letter == emSpace) {
      const std::string& token = tokens[blank++];
      if (!token.empty()) emojiReplacements.add(make<EmoijData>(quad, token));
    }
    if (blank == tokens.size()) break;
    if (hasQuad(one.letter)) ++quad;
  }
}

// Must agree with what the label really draws. One letter judged wrongly shifts all pictures after
// it.
bool UIEmojiLabel::hasQuad(char32_t letter) const {
  return letter == emSpace || (letter != '\n' && font()->glyph(letter, {.size = fontSize()}).picture.sheet);
}

// ---- the pictures

void UIEmojiLabel::onFill(Geometry& quads) {
  Label::onFill(quads);
  if (!isRefreshEmoji) {
    // Further redraws of the same text keep the pictures; `setText` resets the flag.
    isRefreshEmoji = true;
    start(this, parseEmoji());
  }
}

Routine UIEmojiLabel::parseEmoji() {
  co_await frameDrawn();
  clearEmoji();
  for (const Ref<EmoijData>& tuple : emojiReplacements) addEmoji(tuple);
}

void UIEmojiLabel::clearEmoji() {
  if (!obj_Emoji) return;
  for (Node* picture : obj_Emoji->children()) destroyNow(picture);
}

void UIEmojiLabel::addEmoji(const Ref<EmoijData>& tuple) {
  if (!obj_Emoji) obj_Emoji = addChild(node.get(), "Emoji");
  const Node* original = PrefabLoader::getPrefab("Label_Emoji");
  // The position was worked out in advance, so it is checked against the quads that were really
  // drawn before it is used as an index.
  if (!tuple || !original || tuple->pos >= quads().quads()) return;
  const Ptr<Sprite> sprite = addChild(obj_Emoji.get(), original)->get<Sprite>();
  if (const std::string name = UIEmojiWrapper::Instance()->GetEmoji(tuple->emoji); !name.empty()) {
    sprite->setSprite(name);
    sprite->node->name = name;
  }
  sprite->setDepth(depth());
  sprite->pixelPerfect();

  const int size = printedFontSize();
  // The longer side becomes the font size plus 2 and the proportions are kept: at size 24, a
  // sprite of 52 x 26 is scaled by 0.5 to 26 x 13.
  const float fit = float(size + 2) / float(std::max(sprite->width(), sprite->height()));
  sprite->setSize(toInt(float(sprite->width()) * fit), toInt(float(sprite->height()) * fit));
  // Each quad has four vertices, so quad 3 begins at vertex 12.
  const Vec2 corner = quads().vertices[size_t(tuple->pos) * 4];
  // Lowers the picture a little, by about 2.6 at size 24.
  const float sunk = float(size) * 7 / 65;
  sprite->node->setPosition({corner.x + float(size / 2 + 1), corner.y + float(sprite->height() / 2) - sunk});
}

}  // namespace game
