// What stories, lessons and questions tell the server.
#pragma once
#include "api/callback.h"

namespace game {

struct RewardBean;
struct StaffStoryLockBean;

namespace NetSender {

void sendExecuteScript(const std::string& scriptName, int code,
                       std::function<void(const List<Ref<RewardBean>>&)> callObj);
void sendGetTeachItems(const std::string& desc, const std::string& items, callbackInt callInt);  // a lesson's present
// kanwan: "seen to the end", which earns its reward
void sendStaffStoryState(callbackInt callInt, const Ref<StaffStoryLockBean>& sslbean, bool kanwan);

// `did` counts the answers of the table's row from 1; dui: it is the right one.
void sendStaffQuestion(int qid, int did, callbackInt callInt, bool duiflag);
void sendCustomQuestion(int qid, int did, callbackInt callInt, bool duiflag);

}  // namespace NetSender

}  // namespace game
