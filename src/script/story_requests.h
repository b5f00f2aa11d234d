// Requests of stories, lessons and questions.
#pragma once
#include "api/callback.h"

namespace game {

struct RewardBean;
struct StaffStoryLockBean;

namespace NetSender {

void sendExecuteScript(const std::string& scriptName, int code,
                       std::function<void(const List<Ref<RewardBean>>&)> callObj);
// Fetches the present of a lesson. `callInt` gets X11401Response::ERROR_GET if the player already has it.
void sendGetTeachItems(const std::string& desc, const std::string& items, callbackInt callInt);
// Reports that a story was read. Its reward is only given for reading to the end.
void sendStaffStoryState(callbackInt callInt, const Ref<StaffStoryLockBean>& story, bool readToEnd);

// `answerId` counts the answers of the table's row from 1.
void sendStaffQuestion(int questionId, int answerId, callbackInt callInt, bool isRight);
void sendCustomQuestion(int questionId, int answerId, callbackInt callInt, bool isRight);

}  // namespace NetSender

}  // namespace game
