// Refusing a request. A refusal ends the answer at once, and everything that the answer has changed is undone.
#pragma once
#include <optional>
#include <source_location>

#include "protocol/message.h"

namespace game::server {

// Why a request is refused: a code that the game knows, or else a text that the player is shown.
struct Reason {
  Reason(int code) : code(code) {}
  Reason(const char* words) : words(words) {}
  Reason(const std::string& words) : words(words) {}
  Reason(int code, const char* words) : code(code), words(words) {}
  int code = Response::FAILED;
  std::string_view words;  // valid only while the request is refused
};

using Here = std::source_location;  // for the log, so that a developer can see which line has refused a request

struct Refusal : Failure {
  Refusal(const Reason& why, const Here& place)
      : Failure("refused with " + std::to_string(why.code) + " at " + place.file_name() + ":" +
                std::to_string(place.line())),
        code(why.code),
        words(why.words) {}
  int code;
  std::string words;
};

[[noreturn]] inline void refuse(const Reason& why, Here here = Here::current()) { throw Refusal(why, here); }

// Refuses unless the condition is true. The default reason is for requests that only a modified game sends. What can
// happen to an honest player, e.g. because somebody else was quicker, needs a text, and so a `need` of its own.
inline void need(bool condition, const Reason& why = Response::ERROR_WRONG_PARAM, Here here = Here::current()) {
  if (!condition) refuse(why, here);
}

template <class T>
T& need(T* thing, const Reason& why = Response::ERROR_WRONG_PARAM, Here here = Here::current()) {
  if (!thing) refuse(why, here);
  return *thing;
}

template <class T>
T& need(const Ref<T>& record, const Reason& why = Response::ERROR_WRONG_PARAM, Here here = Here::current()) {
  return need(record.get(), why, here);
}

// For what a player can do or get only once: marks it as done, and refuses if it is already marked.
inline void markOnce(bool& mark, const Reason& why = Response::ERROR_WRONG_PARAM, Here here = Here::current()) {
  need(!mark, why, here);
  mark = true;
}

// Refuses if a value has changed since the player read it and agreed, e.g. a level, a price or a time. Another player
// or the player's other device may have changed it. -1 comes from games and scripts that don't send it.
inline void needAsRead(int64_t read, int64_t now, const Reason& why, Here here = Here::current()) {
  need(read == -1 || read == now, why, here);
}

// Refuses if the player would pay more than agreed to, e.g. because the card that was to pay is used up. -1 as above.
inline void needPriceAsRead(int64_t read, int64_t now, const Reason& why, Here here = Here::current()) {
  need(read == -1 || now <= read, why, here);
}

// Returns the row at an index from a request. Refuses if there is none.
template <class Row>
Row& needRow(const List<Ref<Row>>& rows, int64_t place, const Reason& why = Response::ERROR_WRONG_PARAM,
             Here here = Here::current()) {
  need(place >= 0 && place < rows.size(), why, here);
  return *rows[place];
}

// Several independent actions in one request. Each is booked or refused by itself, and the reply says which were
// booked. An action must check everything before it changes anything, because what a refused one has changed isn't
// undone.
class Batch {
 public:
  template <class Action>
  bool book(const Action& action) {
    try {
      action();
      return hasBooked_ = true;
    } catch (const Refusal& refusal) {
      if (!firstRefusal_) firstRefusal_ = refusal;
      return false;
    }
  }
  void needOneBooked() const {
    if (!hasBooked_ && firstRefusal_) throw *firstRefusal_;
  }

 private:
  bool hasBooked_ = false;
  std::optional<Refusal> firstRefusal_;
};

}  // namespace game::server
