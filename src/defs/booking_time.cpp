/*
 * Keeps one booking time for the whole program; a ProcessingReply sets it and puts the earlier one
 * back when it ends, so they can nest.
 */
#include "defs/booking_time.h"

#include <utility>

#include "defs/server_time.h"

namespace game::ServerTime {

static int64_t bookedAt = 0;

int64_t bookingTime() { return bookedAt; }
int64_t bookingTimeOrNow() { return bookedAt ? bookedAt : now(); }

ProcessingReply::ProcessingReply(int64_t time) : before_(std::exchange(bookedAt, time)) {}
ProcessingReply::~ProcessingReply() { bookedAt = before_; }

}  // namespace game::ServerTime
