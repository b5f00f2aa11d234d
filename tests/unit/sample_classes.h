// Small classes for the tests of tables, scripts and patches.
#pragma once
#include <array>
#include <map>

#include "engine/core/core.h"
#include "engine/core/part.h"
#include "engine/scene/node.h"

namespace game {

// 300 doesn't fit into one byte, so reading or writing a mood with the wrong width changes it.
enum class Mood : int16_t { calm = 1, hungry = 300 };

struct Spot {
  float x = 0;
  float y = 0;
};

struct Area {  // too large to be passed in registers
  int64_t width = 1;
  int64_t height = 2;
  int64_t depth = 3;
};

class Ticket {  // derives from neither Record nor Thing
 public:
  Ticket() = default;
  Ticket(int price, bool reduced) : price_(reduced ? price / 2 : price) {}
  int price() const { return price_; }
  // Returns the old price and leaves 0: a default ticket gives 8, and a second call gives 0.
  int delete_() { return std::exchange(price_, 0); }
  // Stub is private, so callers can't name the element type and have to take the result with auto.
  static const auto& sold() { return stubs(); }

 private:
  struct Stub {
    int price;
  };
  static const std::vector<Stub>& stubs() {
    static const std::vector<Stub> all;
    return all;
  }
  int price_ = 8;
};

struct Animal : Record {
  static constexpr int kLegs = 4;
  static const std::array<std::string, 2> sounds;  // only declared here
  static inline Ref<Animal> leader;

  int age = 3;
  std::string name = "none";
  Mood mood = Mood::calm;
  Spot spot;
  std::function<int(int)> trick;

  virtual std::string greet(const std::string& other) const { return name + " greets " + other; }
  static int rank(int age) { return age / 10; }
  int rank() const { return rank(age); }
  // With the default age 3, calm gives 3 and hungry gives 9. A new Mood needs its own case here.
  int appetite() const {
    switch (mood) {
      case Mood::calm: return age;
      case Mood::hungry: return 3 * age;
    }
  }
  int older(int years) { return age += years; }
  int depth(int n) { return n <= 1 ? 1 : n * depth(n - 1); }
};

struct Cat : Animal {
  // Hides Animal::age but doesn't replace it. A new cat has both: the inherited rank() and
  // appetite() use the 3 of the base, while share() uses this 7.
  numl age = 7;  // the same name as in the base class
  Ref<Animal> prey;
  List<Ref<Cat>> kittens;
  List<bool> naps;

  std::string greet(const std::string& other) const override { return "meow " + other; }
  // Adds `by` times the factor to the stored spot and returns a copy: from (0, 0), by (1, 2) with
  // factor 2 gives (2, 4).
  Spot move(Spot by, float factor) { return spot = {spot.x + by.x * factor, spot.y + by.y * factor}; }
  int64_t sum(Area area, int more) const { return area.width + area.height + area.depth + more; }
  // The text tells which overload was chosen: an int argument gives "id", an int64_t gives "uid".
  std::string find(int id) const { return "id"; }
  std::string find(int64_t uid) const { return "uid"; }
  std::string say(std::string what = "purr", int times = 2) const { return what + std::to_string(times); }
  int share(int guests) const { return int(age) / guests; }
  int secret() const { return secrets(); }
  TextOrNone owner() const { return prey ? "somebody" : ""; }
  bool hunts(const Ref<Animal>& other) const { return other == prey; }
  List<Ref<Cat>> family() { return kittens; }

 protected:
  int secrets() const { return secrets_; }
  int secrets_ = 9;
};

struct Collar {
  int bells = 1;
  std::string name = "collar";
  static inline int sold = 2;
  static int sell(int more) { return sold += more; }
  int ring(int times = 1) { return bells += times; }
};

// Both bases have a `name`, so the plain name is ambiguous in a Dog; write Animal::name or
// Collar::name.
struct Dog : Animal, Collar {  // has a second base class, with a member named like one of the first
  static constexpr std::array steps = {3, 1, 2};
  static constexpr float weights[] = {0.5f, 2};
  static constexpr std::array<Area, 1> yards = {};
  static inline std::array<std::array<int, 2>, 2> walks = {};

  Area basket;
  // Starts with one default hole, not an empty list. newestHole() needs at least one, and dig() on
  // a new dog barks once and returns 3.
  std::vector<Area> holes = {{}};
  int meals[2] = {};

  Area& newestHole() { return holes.back(); }
  int meal(int day) const { return meals[day]; }
  int64_t dig(const std::function<void()>& bark) const {  // returns how deep all holes are together
    int64_t depth = 0;
    for (const Area& hole : holes) bark(), depth += hole.depth;
    return depth;
  }
  void measure(Area& area) const { area.width = 10; }
};

struct Puppy : Dog {};

struct Parrot : Animal {
  explicit Parrot(const std::string& word, int years = 20) { name = word, age = years; }
  // Copies name and age out of `heard`, which must not be null.
  explicit Parrot(Ref<Animal> heard) : Parrot(heard->name, heard->age) {}
};

struct Badge {  // scripts can't create one
  explicit Badge(int number) : number(number) {}
  int number;
};

struct Lock : Part {
  static inline int keys = 1;
  // With 2 bolts the first open() leaves 1 and fails, and the second leaves 0 and succeeds.
  // force() takes away exactly what is left, so it succeeds.
  bool open(int turns = 1) { return (bolts -= turns) <= 0; }
  bool force() { return open(bolts); }
  int bolts = 2;
};

struct Cage : Thing {
  std::string name = "cage";
  Ptr<Cage> next;
  Handlers<Cage*, int> opened;
  Lock lock;
  std::vector<Cage*> row() { return {this}; }
};

struct Stall {
  const Area* plot = nullptr;
};

class Keeper;  // has no table

namespace Zoo {
// visitors, cages and the static members above are shared by the whole program, so a change made
// by one test stays for the next in the same run.
inline int visitors = 5;
inline const Ticket freeTicket(0, true);
inline std::map<std::string, int> cages = {{"lion", 3}, {"owl", 1}};
inline const std::map<std::string, int>& allCages() { return cages; }
inline void forEachCage(const std::function<void(const std::string&)>& visit) {
  for (auto& [name, count] : cages) visit(name);
}

// Overloads that call each other.
inline int feed(const List<int>& portions, int extra, const std::string& food) {
  return portions.size() + extra + int(food.size());
}
inline int feed(const List<int>& portions, const std::string& food) { return feed(portions, 0, food); }
// Passes through both other overloads: feed("hay") becomes feed({1}, 0, "hay"), which is 1 + 0 + 3
// = 4.
inline int feed(const std::string& food) { return feed({1}, food); }
inline void findLeader(Ref<Animal>& found, int& tries) { found = Animal::leader, ++tries; }
inline std::unique_ptr<int> pack(std::unique_ptr<int> gift) { return gift; }
inline std::vector<std::optional<int>> prizes(std::vector<std::optional<int>> all) { return all; }
using Pair = std::array<Ref<Animal>, 2>;
inline Pair pair(Pair both) { return both; }
inline Badge badge(int number) { return Badge(number); }
// Returns one of its arguments by reference, `b` if they are equally long, so the result must not
// outlive them.
inline const std::string& longer(const std::string& a, const std::string& b) { return a.size() > b.size() ? a : b; }
inline std::string_view initial(std::string_view name) { return name.substr(0, 1); }
inline const char* sign(const char* text) { return text; }
inline const std::vector<Area>& plots(const std::vector<Area>& all) { return all; }
// The stall only points to the caller's plot, which has to live as long as the stall is used.
inline std::vector<Stall> stalls(const Area& plot) { return {{&plot}}; }
inline std::vector<const Area*> choose(const Area& plot) { return {&plot}; }
inline Keeper& relieve(Keeper& keeper) { return keeper; }
inline std::string nameOf(const Class& type) { return type.name; }
inline const Class* star = nullptr;
inline const Class* kindOf(const Class* type) { return type->base; }
inline int price(const Ticket& ticket) { return ticket.price(); }
inline int welcome(int count) { return visitors += count; }
// The node is taken by value so that the routine holds its own Ptr while it waits for the next
// frame.
inline Routine count(Ptr<Node> node) {
  co_await frames(1);
  node->tag += "1";
}
}  // namespace Zoo

}  // namespace game
