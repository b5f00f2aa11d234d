// An event and its handlers: calls that run when something is pressed, clicked or finished.
#pragma once
#include <array>
#include <cstring>
#include <functional>
#include <vector>

#include "engine/core/core.h"

namespace game {

using HandlerId = std::array<uint64_t, 3>;  // identifies a handler: owner and method, or a token

// Names a call in the log, e.g. "handler of Shop at Shop/Bottom". The owner is a node, a component or none.
std::string placeOfCall(const char* kind, const AnyPtr& owner);

template <class... A>
class Handlers {
 public:
  using Call = std::function<void(A...)>;

  // Adds a method of a thing. It is skipped once the thing is destroyed. Added twice, it runs twice.
  template <class T, class Base>
  void add(T* owner, void (Base::*method)(A...), bool once = false) {
    addEntry({AnyPtr(owner), idOf(owner, method), once, [owner, method](A... a) { (owner->*method)(a...); }});
  }
  // Adds any call. It is skipped once its owner is destroyed.
  void add(const Thing* owner, Call call, bool once = false) {
    addEntry({AnyPtr(owner), {reinterpret_cast<uint64_t>(owner), 0, 0}, once, std::move(call)});
  }
  // Adds any call without an owner; remove() takes the token that this returns.
  uint64_t add(Call call, bool once = false) {
    static uint64_t tokens = 0;
    addEntry({{}, {0, 0, ++tokens}, once, std::move(call)});
    return tokens;
  }
  template <class... B>
  void set(B&&... b) {  // replaces all handlers
    clear();
    add(std::forward<B>(b)...);
  }
  template <class T, class Base>
  void remove(T* owner, void (Base::*method)(A...)) {
    removeId(idOf(owner, method));
  }
  void remove(uint64_t token) { removeId({0, 0, token}); }
  void clear() { entries_.clear(); }
  bool empty() const { return entries_.empty(); }
  int size() const { return int(entries_.size()); }

  // Calls all handlers. Those that are added meanwhile wait for the next time. If one fails, the others still run.
  void operator()(A... a) {
    const auto running = entries_;
    std::erase_if(entries_, [](const Entry& entry) { return entry.once; });
    for (const Entry& entry : running) {
      if (entry.isGone()) continue;
      guarded([&] { return placeOfCall("handler", entry.owner); }, [&] { entry.call(a...); });
    }
  }

 private:
  struct Entry {
    AnyPtr owner;
    HandlerId id;
    bool once;
    Call call;
    bool isGone() const { return owner.place && !owner; }
  };
  // Removes handlers of destroyed owners before the list grows: some events, such as the window's, outlive all screens
  // that listen to them.
  void addEntry(Entry entry) {
    if (entries_.size() == entries_.capacity()) std::erase_if(entries_, [](const Entry& old) { return old.isGone(); });
    entries_.push_back(std::move(entry));
  }
  template <class T, class Method>
  static HandlerId idOf(T* owner, Method method) {
    HandlerId id{reinterpret_cast<uint64_t>(static_cast<const Thing*>(owner)), 0, 0};
    static_assert(sizeof method <= 16);
    std::memcpy(&id[1], &method, sizeof method);
    return id;
  }
  void removeId(const HandlerId& id) {
    const auto found =
        std::ranges::find_if(entries_, [&](const Entry& entry) { return entry.id == id && !entry.isGone(); });
    if (found != entries_.end()) entries_.erase(found);
  }
  std::vector<Entry> entries_;
};

}  // namespace game
