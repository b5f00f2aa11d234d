// The format of messages on the network: 4 bytes of length, then the gzipped message.
#pragma once
#include <optional>
#include <string>
#include <string_view>

namespace game {

constexpr size_t kLongestMessage = 8 << 20;  // bytes; anything longer is an error or an attack

std::string packFrame(std::string_view message, int effort = 6);
// Returns the message in a frame. Throws if the frame is damaged or the message longer than `longest`.
std::string unpackFrame(std::string_view frame, size_t longest = kLongestMessage);

// Puts frames together from the pieces that arrive.
class FrameCutter {
 public:
  explicit FrameCutter(size_t longest = kLongestMessage) : longest_(longest) {}
  void add(std::string_view piece) { waiting_.append(piece); }
  std::optional<std::string> next();  // the next complete frame, or none yet; throws if the stream is damaged

 private:
  size_t longest_;
  std::string waiting_;
  size_t used_ = 0;
};

}  // namespace game
