#include "model/booking/mail.h"

#include "defs/booking_time.h"
#include "defs/numbers/monitors.h"
#include "model/beans/messages/mail.h"
#include "model/girls/user_staff.h"
#include "model/player/game_data.h"

namespace game {

static void noteLoan(Player& player, const UserStaff& asked, int borrowerId) {
  player.reportAction({Monitor::loansGranted});
  player.reportAction({Monitor::loansOfGirl, 1, asked.id});
  const Ref<UserStaff> girl = player.record().getStaff(asked.uid);
  if (!girl) return;  // she has left since the friend asked for her
  girl->borrowTime = ServerTime::bookingTimeOrNow();
  girl->borrowUserId = borrowerId;
}

void bookAnswer(Player& player, const Mail& request) {
  if (request.status == Mail::STATUS_BORROW_ACCEPTED)
    noteLoan(player, *request.attachment->staff, request.from_user_id);
  if (request.status == Mail::STATUS_REQUEST_ACCEPTED) player.reportAction({Monitor::workGranted});
}

void bookClaim(Player& player, Mail& mail) {
  mail.status = mail.statusAfterClaim();
  const auto& contents = mail.attachment->reward;
  if (mail.type == Mail::TYPE_USER_WISH_REWARD && !contents.empty()) player.record().removeMyWish(contents.first());
}

}  // namespace game
