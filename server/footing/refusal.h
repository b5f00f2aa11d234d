// Saying no. A refusal ends the answer at once, and all that it has done so far is undone.
#pragma once
#include <optional>
#include <source_location>

#include "protocol/message.h"

namespace game::server {

struct Refusal : Failure {
  Refusal(int code, const std::source_location& place, std::string words = "")
      : Failure("refused with " + std::to_string(code) + " at " + place.file_name() + ":" +
                std::to_string(place.line())),
        code(code),
        words(std::move(words)) {}
  int code;
  std::string words;  // for the player, where the game has none for the code
};

using Here = std::source_location;  // for the log, which tells a developer why his request was refused

[[noreturn]] inline void refuse(int code, Here here = Here::current()) { throw Refusal(code, here); }
[[noreturn]] inline void refuse(const std::string& words, Here here = Here::current()) {
  throw Refusal(Response::FAILED, here, words);
}

inline void need(bool condition, int code = Response::ERROR_WRONG_PARAM, Here here = Here::current()) {
  if (!condition) refuse(code, here);
}

template <class T>
T& need(T* thing, int code = Response::ERROR_WRONG_PARAM, Here here = Here::current()) {
  if (!thing) refuse(code, here);
  return *thing;
}

template <class T>
T& need(const Ref<T>& record, int code = Response::ERROR_WRONG_PARAM, Here here = Here::current()) {
  return need(record.get(), code, here);
}

// The row at a place that a request names.
template <class Row>
Row& needRow(const List<Ref<Row>>& rows, int64_t place, int code = Response::ERROR_WRONG_PARAM,
             Here here = Here::current()) {
  need(place >= 0 && place < rows.size(), code, here);
  return *rows[place];
}

// Deeds of one request that don't depend on one another: each is booked or refused for itself, and the reply tells
// which were. A deed checks before it changes anything, for nothing puts back what a refused one has done.
class Batch {
 public:
  template <class Deed>
  bool book(const Deed& deed) {
    try {
      deed();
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
