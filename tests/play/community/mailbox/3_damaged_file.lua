-- options: --player settled
expectError("the saved mails are damaged")
local user = require("steps").waitForRoom()
expect(#user.systemMails == 2 and #user.borrowAndRequestMails == 1, "the server has sent them again")
expect(user.borrowAndRequestMails[1].mail.status == Mail.STATUS_REWARD_OBTAINED, "a gift that was taken stays so")
agree()
