-- options: --player settled
expectError("the saved mails are damaged")
local user = require("steps").waitForRoom()
expect(#user.systemMails == 2 and #user.borrowAndRequestMails == 1,
  "the mails come from the server when the file is damaged")
expect(user.borrowAndRequestMails[1].mail.status == Mail.STATUS_REWARD_OBTAINED, "a claimed gift is still claimed")
