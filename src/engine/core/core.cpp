/*
 * Reports failures and manages the lifetime of records and things. Records are counted by their
 * holders, but wait in a list after the last one has gone until `freeUnusedRecords` frees them
 * together. Things are destroyed directly; each has a numbered place whose generation tells an
 * `AnyPtr` whether its thing is still the same.
 */
#include "engine/core/core.h"

#include <cxxabi.h>

#include <set>

#include "engine/core/log.h"

namespace game {

// ---- failures

static std::string className(const std::type_info& type) {
  // The demangled text is allocated with malloc, hence `free`. If demangling fails, the raw name
  // is used.
  int status = 0;
  char* text = abi::__cxa_demangle(type.name(), nullptr, nullptr, &status);
  std::string name = text ? text : type.name();
  std::free(text);
  return name.starts_with("game::") ? name.substr(6) : name;
}

void fail(const std::string& text) { throw Failure(text); }
void nullUsed(const std::type_info& wanted) { throw Failure("there is no " + className(wanted)); }
void nullPointerUsed() { throw Failure("something was used that isn't there"); }
void badIndex(long index, long count) {
  throw Failure("index " + std::to_string(index) + " of " + std::to_string(count));
}
void divisionByZero() { throw Failure("division by zero"); }
void changedWhileIterating() { throw Failure("a list was changed while it was walked"); }

void neverFree(const void* memory) {
  static auto* all = new std::vector<const void*>;
  all->push_back(memory);
}

// Per thread, because any thread may report a failure. Only the main thread has frames, so on the others a repeated
// failure is logged each time.
static thread_local std::set<std::string> failuresOfThisFrame, failuresOfLastFrame;

// A failure that repeats in every frame is logged once: if it occurs in frames 1, 2, 3 and 5, the
// log gets it in 1 and 5. It is remembered even when not logged, or it would reappear every other
// frame.
void report(std::string_view place, const std::exception& failure) {
  if (dynamic_cast<const KnownFailure*>(&failure)) return;
  const std::string line = std::string(place) + ": " + failure.what();
  if (!failuresOfLastFrame.contains(line)) Log::write(Log::exception, line);
  failuresOfThisFrame.insert(line);
}

void ageFailures() { failuresOfLastFrame = std::exchange(failuresOfThisFrame, {}); }

// ---- records

static std::vector<Record*>& waitingRecords() {
  static auto* list = new std::vector<Record*>;  // never deleted: static Refs release their records after main()
  return *list;
}

// A record can gain and lose holders repeatedly while it waits; the flag keeps it from being
// listed twice.
void Record::lastRefGone() {
  if (waiting_) return;
  waiting_ = true;
  waitingRecords().push_back(this);
}

void Record::stayForever() {
  holders_ = 1u << 31;  // Refs that come and go never make it 0
  neverFree(this);
}

void freeUnusedRecords() {
  if (InUse::any()) return;
  auto& list = waitingRecords();
  while (!list.empty()) {  // freeing a record can leave others without a holder
    Record* record = list.back();
    list.pop_back();
    // Cleared before the count is tested, so that a record which has found a new holder can be
    // listed again later.
    record->waiting_ = false;
    if (record->holders_ == 0) record->freeRecord();
  }
}

// ---- things

ThingPlace ThingPlace::all[capacity];
// Place 0 means "none", so numbering starts at 1.
static uint32_t firstFree = 0, usedPlaces = 1;

Thing::Thing() {
  if (firstFree) {
    place_ = firstFree;
    firstFree = ThingPlace::all[place_].nextFree;
  } else {
    if (usedPlaces == ThingPlace::capacity) fail("too many things");
    place_ = usedPlaces++;
    ThingPlace::all[place_].generation = 1;
  }
  ThingPlace::all[place_].thing = this;
}

// Raising the generation outdates existing pointers even when the place is reused: one made at
// place 5, generation 1, doesn't match the next thing there, which has generation 2. A second call
// does nothing, so the destructor may follow an earlier call.
void Thing::invalidatePtrs() {
  if (!place_) return;
  ThingPlace& place = ThingPlace::all[place_];
  place.thing = nullptr;
  ++place.generation;
  place.nextFree = firstFree;
  firstFree = std::exchange(place_, 0);
}

Thing::~Thing() { invalidatePtrs(); }

int ThingPlace::living() {
  return int(std::count_if(all + 1, all + usedPlaces, [](auto& place) { return place.thing != nullptr; }));
}

AnyPtr::AnyPtr(const Thing* thing) {
  if (!thing || !thing->place_) return;
  place = thing->place_;
  generation = ThingPlace::all[place].generation;
}

}  // namespace game
