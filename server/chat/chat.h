// Lines of the public, family and system channels have one rising number; those of a private conversation count from 1.
// Games poll for what has a higher number than they hold.
//
//   const Ref<ChatRecordBean> line = lineBy(kGuideId, ChatRecordBean::CHANNEL_SYSTEM, 0, "……");
//   postLine(line);
#pragma once
#include "defs/rules/chat.h"
#include "model/beans/lists.h"
#include "server/answers.h"
#include "server/records/chat.h"

namespace game::server::chat {

using Line = ChatRecordBean;
using Lines = List<Ref<Line>>;

// ---- lines.cpp
extern const Shared<Line> lines;  // under their id; only a channel's newest are kept
Ref<Line> lineBy(int userId, int channel, int subChannel, const std::string& content, int type = Line::TYPE_USER_TEXT);
void postLine(const Ref<Line>& line);        // gives it its id; no questions are asked
Ref<Line> lastLineBeside(const Line& line);  // in the same channel or conversation
void forgetLinesIn(int channel, int subChannel, int guildId = 0);
bool mayRead(const Account& reader, const Line& line);

// What a player may post besides text. `line` has his name, its place and its filtered words; the step takes from
// `sent` what it can vouch for, or refuses. Kinds without a step are refused.
using LineStep = void (*)(Account& writer, const Line& sent, Line& line);
Served takeLines(int type, LineStep step);
Served onLinePosted(Steps<Account&, const Line&>::Step step);  // by a player; it has its id

// A player is about to be told what is new in this sub-channel. These steps must not refuse.
Served beforeReading(Steps<Account&, int, int>::Step step);  // channel, sub-channel
void letThingsBeSaid(Account& reader, int channel, int subChannel);

// ---- conversations.cpp
void postPrivateLine(const Ref<Line>& line);
void needToTalkTo(const Account& speaker, const Account& partner);  // in private
Ref<Line> lastPrivateLine(int userId, int otherId);

// ---- clips.cpp
void forgetClipOf(const Line& line);  // call it for each line that you remove; a written one has none

// ---- channels.cpp
int foundChannel(Account& founder, const std::string& name, const std::string& password);  // gives its id

// ---- offers.cpp
void offerGoods(int sellerId, Line& line);  // of his stall; plain text if there are none
void offerWork(const Account& owner, Line& line);

// ---- pieces.cpp
void askForPieces(Line& line, int girlId);

}  // namespace game::server::chat
