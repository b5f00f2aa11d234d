// One connection between game and server. It is used once: a new connection is a new link. Both sides have a `Link` of
// their own, and use it only in their main threads.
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

  virtual ~Link() = default;  // closes the connection; what was sent before is still delivered
  virtual bool isOpen() const = 0;
  virtual void send(std::string message) = 0;
  // What has happened since the last call; the end of the link comes once, as the last event.
  virtual std::vector<Event> events() = 0;
  virtual size_t unsent() const { return 0; }  // bytes that haven't been sent yet
  // Bytes that have been received, including those that the last events() has returned.
  virtual size_t unread() const { return 0; }
};

}  // namespace game
