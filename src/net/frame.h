// How messages lie on the wire: 4 bytes of length, then the gzipped message.
#pragma once
#include <optional>
#include <string>
#include <string_view>

namespace game {

constexpr size_t kLongestMessage = 64 << 20;  // more is no message but an accident or an attack

std::string packFrame(std::string_view message, int effort = 6);
std::string unpackFrame(std::string_view frame);  // throws if there is no sound message in it

// Puts frames together again from whatever pieces arrive.
class FrameCutter {
 public:
  void add(std::string_view piece) { waiting_.append(piece); }
  std::optional<std::string> next();  // the next whole frame; throws when the stream makes no sense any more

 private:
  std::string waiting_;
  size_t used_ = 0;
};

}  // namespace game
