// How messages lie on the wire: 4 bytes of length, then the gzipped message.
#pragma once
#include <optional>
#include <string>
#include <string_view>

namespace game {

constexpr size_t kLongestMessage = 8 << 20;  // more is no message but an accident or an attack

std::string packFrame(std::string_view message, int effort = 6);
// Throws if there is no sound message in it, or a longer one.
std::string unpackFrame(std::string_view frame, size_t longest = kLongestMessage);

// Puts frames together again from whatever pieces arrive.
class FrameCutter {
 public:
  explicit FrameCutter(size_t longest = kLongestMessage) : longest_(longest) {}
  void add(std::string_view piece) { waiting_.append(piece); }
  std::optional<std::string> next();  // the next whole frame; throws when the stream makes no sense any more

 private:
  size_t longest_;
  std::string waiting_;
  size_t used_ = 0;
};

}  // namespace game
