// One connection between game and server, from the first call to its end. It is used once; a new connection is a new
// link. Both sides hold one, and only their main threads touch it.
#pragma once
#include <memory>
#include <string>
#include <vector>

namespace game {

class Link {
 public:
  struct Event {
    enum Kind { opened, message, frame, damaged, written, notWritten, lost, closedByOther, notOpened } kind;
    std::string text;  // the message, its frame, or what went wrong
    bool isEnd() const { return kind >= lost; }
  };

  virtual ~Link() = default;  // closes it; what was sent before still leaves
  virtual bool isOpen() const = 0;
  virtual void send(std::string message) = 0;
  virtual std::vector<Event> events() = 0;     // what happened since the last call; its end comes once, as the last
  virtual size_t unsent() const { return 0; }  // bytes that the other side hasn't taken yet
  virtual size_t unread() const { return 0; }  // bytes that have come, up to those that the last call has fetched
};

}  // namespace game
