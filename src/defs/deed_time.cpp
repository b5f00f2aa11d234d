/*
 * Holds the time of the answer being taken over, 0 for none; an Answered restores the earlier
 * value when it ends, so they can nest.
 */
#include "defs/deed_time.h"

#include <utility>

#include "defs/server_time.h"

namespace game::ServerTime {

static int64_t answered = 0;

int64_t ofTheAnswer() { return answered; }
int64_t ofTheDeed() { return answered ? answered : now(); }

Answered::Answered(int64_t time) : before_(std::exchange(answered, time)) {}
Answered::~Answered() { answered = before_; }

}  // namespace game::ServerTime
