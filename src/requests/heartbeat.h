// Ticks once a second as long as the game runs. Keeps the login alive, the clock right and the daily counters up to
// date, and fetches chat, mail and what pushes have announced.
#pragma once
#include "engine/scene/routine.h"
#include "requests/net_sender.h"

namespace game::NetSender {

inline bool isThreadRun = true;
inline int64_t pauseTime = 0;  // a paused game returns to the cover half an hour after this device time
inline int64_t kickTime = 0;   // server time at which the server logs out a player who has sent nothing
inline int lastDayNum = 0;  // number of the server's day for which the player's record was last updated; 0 for unknown
inline bool isDayNew = false;  // whether the next heartbeat brings what else has changed since midnight

// ---- the ticks. They come from a routine on the main thread, not from a thread of their own.
void startThread();
void stopThread();
Routine threadRun();
void setPaused(bool paused);

// ---- what the ticks do
void sendHeartBeat(callbackInt callInt);  // `callInt` is only called on success
void sendCommonInfo();
// Returns the end of something, according to the server. Call this if the end has passed by the game's clock, but the
// server says that `timeLeft` ms are left. The game's clock must be wrong then, so it is also set anew.
int64_t endFromReply(const Response& reply, int64_t timeLeft);
void renewKickTime();
// Renews what is limited by days, weeks or months, if a new one has begun since `lastDayNum`. Called before each reply
// is processed, with the day in which the server has booked it. So what the player does right after midnight counts for
// the new day, even if no heartbeat has told of that yet.
void renewAllowances(int today);
void dayChange(int today);  // the same, and fetches what can't be calculated
void syncMessage();         // fetches new lines of the player's message board

}  // namespace game::NetSender
