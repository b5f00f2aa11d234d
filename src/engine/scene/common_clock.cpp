#include "engine/scene/common_clock.h"

#include <fcntl.h>
#include <sys/mman.h>
#include <unistd.h>

#include <algorithm>
#include <array>
#include <atomic>
#include <chrono>
#include <csignal>
#include <thread>

#include "engine/core/failure.h"
#include "engine/scene/clock.h"

namespace game {

struct CommonClock::Participant {
  std::atomic<int> process;
  std::atomic<int64_t> moment;
  // Whether a running process uses this entry. One that was killed doesn't count, so nobody waits for it.
  bool isTaken() const { return process && kill(process, 0) == 0; }
  // Returns false if the entry is taken, or if another game that starts at the same time was faster.
  bool take() {
    int before = process;
    return !isTaken() && process.compare_exchange_strong(before, getpid());
  }
};
struct CommonClock::SharedState {
  std::atomic<int64_t> now;
  Participant server;
  std::array<Participant, 8> games;
};

static constexpr size_t kFileSize = 4096;

static void pause(std::chrono::microseconds length) { std::this_thread::sleep_for(length); }

CommonClock::CommonClock(const std::string& file) {
  const int opened = open(file.c_str(), O_RDWR | O_CLOEXEC);
  void* shared = opened < 0 ? MAP_FAILED : mmap(nullptr, kFileSize, PROT_READ | PROT_WRITE, MAP_SHARED, opened, 0);
  if (opened >= 0) close(opened);
  if (shared == MAP_FAILED) fail("the common clock can't be read: " + file);
  shared_ = static_cast<SharedState*>(shared);
}
CommonClock::~CommonClock() {
  if (own_) own_->process = 0;
  munmap(shared_, kFileSize);
}

int64_t CommonClock::now() const { return shared_->now; }

void CommonClock::waitForServer(int64_t moment) {
  // How many ms a game may be ahead of the server; with less, they would mostly wait for each other.
  constexpr int64_t ahead = 500;
  if (!own_) {
    own_ = std::ranges::find_if(shared_->games, &Participant::take);
    if (own_ == shared_->games.end()) fail("there are too many games at this clock");
  }
  own_->moment = moment;
  while (shared_->now < moment - ahead) {
    if (!shared_->server.isTaken()) return pause(std::chrono::microseconds(1'000'000 / kFramesPerSecond));
    pause(std::chrono::microseconds(20));
  }
}

void CommonClock::advance() {
  shared_->now = Clock::now();
  shared_->server.process = getpid();
  int64_t last = INT64_MAX;
  for (const Participant& participant : shared_->games)
    if (participant.isTaken()) last = std::min<int64_t>(last, participant.moment);
  if (last != INT64_MAX && last > Clock::now()) return Clock::jump(last - Clock::now());
  pause(std::chrono::microseconds(20));
}

}  // namespace game
