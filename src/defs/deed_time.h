// When a deed was booked: while the game takes over what an answer says, the server's moment, however late it is heard
// of. What was done in a day's last second counts for that day.
#pragma once
#include <cstdint>

namespace game::ServerTime {

int64_t ofTheAnswer();  // 0, if none is being taken over
int64_t ofTheDeed();    // now, if none is

class Answered {  // for as long as it lasts
 public:
  explicit Answered(int64_t time);
  ~Answered();

 private:
  int64_t before_;
};

}  // namespace game::ServerTime
