#include "defs/booking_time.h"

#include <utility>

#include "defs/server_time.h"

namespace game::ServerTime {

static int64_t answered = 0;

int64_t bookingTime() { return answered; }
int64_t bookingTimeOrNow() { return answered ? answered : now(); }

ProcessingReply::ProcessingReply(int64_t time) : before_(std::exchange(answered, time)) {}
ProcessingReply::~ProcessingReply() { answered = before_; }

}  // namespace game::ServerTime
