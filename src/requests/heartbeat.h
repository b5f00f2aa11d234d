// A tick a second for the whole run: keeps the login alive, the clock right and the day's counters fresh, and fetches
// chat, mail and what pushes have announced.
#pragma once
#include "engine/scene/routine.h"
#include "requests/net_sender.h"

namespace game::NetSender {

inline bool isThreadRun = true;
inline int64_t pauseTime = 0;  // device time from which a pause counts as long
inline int64_t kickTime = 0;   // server time at which the server gives up on a silent player
inline int lastDayNum = 0;     // of the server's days, for which the player's record was last renewed; 0 = unknown

// ---- the ticks: a routine on the main thread, whatever its name
void startThread();
void stopThread();
Routine threadRun();
void setPaused(bool paused);

// ---- what they do
void sendHeartBeat(callbackInt callInt);  // called only if the server answers well
void sendCommonInfo();
// Of something that has ended by the game's clock, while the server says that this many ms are left. So that clock is
// wrong, by hours if the device's was: it is set anew, and the end is what the server says.
int64_t endAsTold(const Response& reply, int64_t timeLeft);
void renewKickTime();
void dayChange(int today);  // beside them: what `lastDayNum` and this day have between them begins anew
void syncMessage();         // new lines on the own message board

}  // namespace game::NetSender
