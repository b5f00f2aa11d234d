// A tick a second for the whole run: keeps the login alive, the clock right and the day's counters fresh.
#pragma once
#include "requests/net_sender.h"

namespace game::NetSender {

inline int64_t pauseTime = 0;  // device time from which a pause counts as long
inline int64_t kickTime = 0;   // server time at which the server gives up on a silent player
inline int lastDayNum = 0;     // the server's day at the last heartbeat; 0 = none since the login

void startThread();
void stopThread();
void setPaused(bool paused);

void sendHeartBeat(callbackInt callInt);  // called only if the server answers well
void sendCommonInfo();
void renewKickTime();
void dayChange();

}  // namespace game::NetSender
