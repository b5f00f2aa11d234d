// Small pictures inside texts. In the text each is a token: "@" and the two letters of a sprite, "@zs" for crystals.
#pragma once
#include <map>

#include "engine/text/label.h"

namespace game {

// One picture of a label.
struct EmoijData : Record {
  EmoijData(int position, std::string name) : pos(position), emoji(std::move(name)) {}

  int pos = 0;        // its blank among the label's quads
  std::string emoji;  // the token
};

// The tokens that there are.
class UIEmojiWrapper : public Record {
 public:
  static Ref<UIEmojiWrapper> Instance();
  static Ref<Atlas> usualAtlas();
  static std::string ReplaceEmoji(std::string source);  // "@钻石" becomes "@zs"

  void Init(const Ref<Atlas>& atlas);  // the first one counts
  bool HasEmoji(const std::string& key, bool emojiEnable, bool currencyEnable) const;
  std::string GetEmoji(const std::string& key) const;  // the sprite's name, or ""
  const std::map<std::string, std::string>& getEmojis() const { return emojiName; }
  bool isHaveCurrencyEmoji(const std::string& key) const;

  bool hasAtlas = false;
  Ref<Atlas> mAtlas;
  std::map<std::string, std::string> emojiName;
};

// <emojilabel> in templates. It writes a wide blank for each token and lays the picture on it.
class UIEmojiLabel : public Label {
 public:
  static constexpr char32_t emSpace = U'\u2001';

  using Label::setText;  // shows tokens as they are written
  void setText(const std::string& str, bool emojiEnable, bool currencyEnable);
  void checkEmojiInfo(const std::string& content);

  Routine parseEmoji();  // at the end of the frame: new pictures for the old ones
  void addEmoji(const Ref<EmoijData>& tuple);
  void clearEmoji();

  void onFill(Geometry& quads) override;
  void onDestroy() override { clearEmoji(); }

  bool currency_Enable = false;
  bool emoji_Enable = true;
  Ref<Atlas> altas;
  std::string emojiText;        // as it was given, without marks of style
  bool isRefreshEmoji = false;  // its pictures are placed
  List<Ref<EmoijData>> emojiReplacements;
  Ptr<Node> obj_Emoji;  // holds them

 private:
  bool hasQuad(char32_t letter) const;
  bool wasGivenText_ = false;
};

}  // namespace game
