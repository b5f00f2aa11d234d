// Lines in public, family and system channels are numbered together. Each private conversation has its own numbers.
// Games ask for lines with higher numbers than they already have.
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
extern const Shared<Line> lines;  // by id; each channel keeps only its newest lines
Ref<Line> lineBy(int userId, int channel, int subChannel, const std::string& content, int type = Line::TYPE_USER_TEXT);
void postLine(const Ref<Line>& line);                        // gives it its id; doesn't check whether it may be posted
Lines linesBeside(const Line& line, const Page& page = {});  // in the same channel or conversation, the newest first
void forgetLinesIn(int channel, int subChannel, int guildId = 0);
bool mayRead(const Account& reader, const Line& line);

// Registers a type of line that players may post. `line` already has the player's name, the channel and the filtered
// text. The step copies from `sent` what it can check, or refuses. Types without a step are refused.
using LineStep = void (*)(Account& writer, const Line& sent, Line& line);
Registered takeLines(int type, LineStep step);
Registered onLinePosted(Steps<Account&, const Line&>::Step step);  // runs after a player has posted a line

// Registers a step that runs before a player gets the new lines of a sub-channel, e.g. to let the town's characters
// write some. It must not refuse.
Registered beforeReading(Steps<Account&, int, int>::Step step);  // channel, sub-channel
void runReadingSteps(Account& reader, int channel, int subChannel);

// ---- conversations.cpp
void postPrivateLine(const Ref<Line>& line);
void needToTalkTo(const Account& speaker, const Account& partner);  // refuses if they may not chat in private
Lines linesBetween(int userId, int otherId, const Page& page);

// ---- clips.cpp
void forgetClipOf(const Line& line);  // called for each line that is removed; a written one has none

// ---- channels.cpp
int foundChannel(Account& founder, const std::string& name, const std::string& password);  // returns its id

// ---- offers.cpp
void offerGoods(int sellerId, Line& line);  // attaches the goods of the seller's stall; plain text if there are none
void offerWork(const Account& owner, Line& line);

// ---- pieces.cpp
void askForPieces(Line& line, int girlId);

}  // namespace game::server::chat
