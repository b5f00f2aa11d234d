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
// Reading it to the end earns its reward.
void sendStaffStoryState(callbackInt callInt, const Ref<StaffStoryLockBean>& story, bool readToEnd);

// `answerId` counts the answers of the table's row from 1.
void sendStaffQuestion(int questionId, int answerId, callbackInt callInt, bool isRight);
void sendCustomQuestion(int questionId, int answerId, callbackInt callInt, bool isRight);

}  // namespace NetSender

}  // namespace game
