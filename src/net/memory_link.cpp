/*
 * Joins two ends in one process through a shared MemoryLine. send() packs a message and queues it
 * for the other side with its time of arrival; events() unpacks what is due and reports how the
 * link stands. The line lives as long as either end, so one can still read after the other is
 * destroyed.
 */
#include "net/memory_link.h"

#include <deque>

#include "engine/core/core.h"
#include "engine/scene/clock.h"
#include "net/frame.h"

namespace game {

// What both ends of a link in memory share.
struct MemoryLine {
  struct Parcel {
    int64_t arrival;
    std::string frame;
  };
  // The index is the receiver's side: side 0 sends into toward[1] and reads toward[0].
  std::deque<Parcel> toward[2];
  bool closed[2] = {false, false};
  std::shared_ptr<NetworkFaults> faults = std::make_shared<NetworkFaults>();
};

class MemoryLink : public Link {
 public:
  MemoryLink(std::shared_ptr<MemoryLine> line, int side) : line_(std::move(line)), side_(side) {}
  ~MemoryLink() override { line_->closed[side_] = true; }

  bool isOpen() const override { return !ended_ && !line_->faults->cut; }

  void send(std::string message) override {
    const bool lost = !isOpen() || line_->faults->refuseAll;
    happened_.push_back({lost ? Event::notWritten : Event::written, lost ? "the link is down" : ""});
    // With loseAll the sender has already been told `written`; only refuseAll or a dead link gives
    // `notWritten`.
    if (lost || line_->faults->loseAll) return;
    constexpr int unpacked = 0;  // not compressed, because it stays in memory
    line_->toward[1 - side_].push_back({Clock::now() + line_->faults->delay, packFrame(message, unpacked)});
  }

  std::vector<Event> events() override {
    if (ended_) return {};
    if (!opened_) happened_.push_back({Event::opened, ""});
    opened_ = true;
    auto& arriving = line_->toward[side_];
    // Stops at the first frame that isn't due, so a later frame with a shorter delay can't
    // overtake it.
    while (!arriving.empty() && arriving.front().arrival <= Clock::now()) {
      happened_.push_back({Event::message, unpackFrame(arriving.front().frame)});
      arriving.pop_front();
    }
    // A cut ends the link at once, but a close by the other side waits until its queued frames are
    // fetched.
    ended_ = line_->faults->cut || (line_->closed[1 - side_] && arriving.empty());
    if (ended_) happened_.push_back({line_->faults->cut ? Event::lost : Event::closedByOther, "the link was cut"});
    return std::exchange(happened_, {});
  }

 private:
  std::shared_ptr<MemoryLine> line_;
  int side_;
  std::vector<Event> happened_;
  bool opened_ = false;
  bool ended_ = false;
};

LinkPair makeMemoryLink() {
  auto line = std::make_shared<MemoryLine>();
  return {std::make_unique<MemoryLink>(line, 0), std::make_unique<MemoryLink>(line, 1), line->faults};
}

}  // namespace game
