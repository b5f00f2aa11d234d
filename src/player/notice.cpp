// Reads the pieces of a notice: texts and pictures.
#include "api/mail.h"
#include "engine/draw/texture.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"
#include "model/beans/lists.h"
#include "model/beans/server.h"

namespace game {

static const std::string kWrittenBreak = "\\n";

static void setOfBlock(const Ref<CommonContent>& block, const std::string& key, const std::string& value) {
  static const std::pair<const char*, float Rect::*> measures[] = {
      {"x", &Rect::x}, {"y", &Rect::y}, {"w", &Rect::width}, {"h", &Rect::height}};
  for (const auto& [name, measure] : measures)
    if (key == name) block->rect.*measure = float(parseFloat(value));
  if (key == "type" && value == "img") block->type = CommonContent::TYPE_IMG;
  if (key == "type" && value == "txt") block->type = CommonContent::TYPE_TXT;
  if (key == "txtContent") block->content = replaced(value, kWrittenBreak, "\n");
  if (key == "scale") block->scale = value;
  if (key == "imgUrl") Notices::loadPicture(block, value);
}

static Ref<CommonContent> blockOfTag(std::string_view tag) {
  const auto block = make<CommonContent>();
  for (const std::string& item : split(tag, ","))
    if (const auto parts = split(item, "="); parts.size() >= 2) setOfBlock(block, trimmed(parts[0]), parts[1]);
  return block;
}

void NoticeBean::parse(int language) {
  contents.clear();
  const std::string text = replaced(replaced(getContent(language), "\r\n", kWrittenBreak), "\n\r", kWrittenBreak);
  for (const std::string& line : split(text, "\n"))
    for (size_t from = line.find('<'); from != line.npos;) {
      const size_t to = line.find('>', from);
      if (to == line.npos) break;
      contents.add(blockOfTag(line.substr(from + 1, to - from - 1)));
      from = line.find('<', to);
    }
  setLoaded(true);
}

bool NoticeBean::loadFinished() const {
  return allWith(contents, [](auto& block) { return block.isLoaded(); });
}

}  // namespace game
