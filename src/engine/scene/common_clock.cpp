#include "engine/scene/common_clock.h"

#include <fcntl.h>
#include <sys/mman.h>
#include <unistd.h>

#include <algorithm>
#include <array>
#include <atomic>
#include <chrono>
#include <thread>

#include "engine/closed/file_access.h"
#include "engine/core/failure.h"
#include "engine/scene/clock.h"

namespace game {

static constexpr int kMostGames = 8, kServer = kMostGames;

struct CommonClock::SharedState {
  std::atomic<int64_t> now;
  std::array<std::atomic<int64_t>, kMostGames> moments;  // the time that each game has reached
};

static constexpr size_t kFileSize = 4096;

static void pause(std::chrono::microseconds length) { std::this_thread::sleep_for(length); }

CommonClock::CommonClock(const std::string& file) : file_(open(FileAccess::toWrite(file).c_str(), O_RDWR | O_CLOEXEC)) {
  void* shared = file_ < 0 ? MAP_FAILED : mmap(nullptr, kFileSize, PROT_READ | PROT_WRITE, MAP_SHARED, file_, 0);
  if (shared == MAP_FAILED) fail("the common clock can't be read: " + file);
  shared_ = static_cast<SharedState*>(shared);
}
CommonClock::~CommonClock() {
  munmap(shared_, kFileSize);
  close(file_);
}

static struct flock lockOf(int place) {
  struct flock lock{};
  lock.l_type = F_WRLCK;
  lock.l_whence = SEEK_SET;
  lock.l_start = place;
  lock.l_len = 1;
  return lock;
}

bool CommonClock::take(int place) const {
  struct flock lock = lockOf(place);
  return fcntl(file_, F_OFD_SETLK, &lock) == 0;
}

bool CommonClock::isTaken(int place) const {
  struct flock lock = lockOf(place);
  return fcntl(file_, F_OFD_GETLK, &lock) == 0 && lock.l_type != F_UNLCK;
}

int64_t CommonClock::now() const { return shared_->now; }

void CommonClock::waitForServer(int64_t moment) {
  // How many ms a game may be ahead of the server; with less, they would mostly wait for each other.
  constexpr int64_t ahead = 500;
  for (int place = 0; own_ < 0 && place < kMostGames; ++place)
    if (take(place)) own_ = place;
  if (own_ < 0) fail("there are too many games at this clock");
  shared_->moments[size_t(own_)] = moment;
  while (shared_->now < moment - ahead) {
    if (!isTaken(kServer)) return pause(std::chrono::microseconds(1'000'000 / kFramesPerSecond));
    pause(std::chrono::microseconds(1000));
  }
}

void CommonClock::advance() {
  shared_->now = Clock::now();
  take(kServer);
  int64_t last = INT64_MAX;
  for (int game = 0; game < kMostGames; ++game)
    if (isTaken(game)) last = std::min<int64_t>(last, shared_->moments[size_t(game)]);
  if (last != INT64_MAX && last > Clock::now()) return Clock::jump(last - Clock::now());
  pause(std::chrono::microseconds(1000));
}

}  // namespace game
