// The time that counts for what a player has done. While the game processes a reply, this is when the server booked it,
// however late the reply arrives. So what was done in the last second of a day counts for that day.
#pragma once
#include <cstdint>

namespace game::ServerTime {

int64_t bookingTime();       // when the server booked the reply that is being processed; 0 if there is none
int64_t bookingTimeOrNow();  // the same; without a reply, the present time

class ProcessingReply {  // while such an object exists, the reply of this time is being processed
 public:
  explicit ProcessingReply(int64_t time);
  ~ProcessingReply();

 private:
  int64_t before_;
};

}  // namespace game::ServerTime
