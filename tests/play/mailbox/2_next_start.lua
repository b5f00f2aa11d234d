-- options: --player settled
-- What was kept is back without being announced. Then the file is cut short.
local steps, mailbox = require("steps"), require("mailbox")
local announced = false
function Banners.showNotifyNoIcon() announced = true end
local user = steps.waitForRoom()
expect(#user.systemMails == 2 and #user.borrowAndRequestMails == 1 and not announced, "from the device")
expect(user.borrowAndRequestMails[1].mail:getExtraInfo("sendBack", "") == "true", "with its notes")
expect(not find("mail/Tip"), "and read")

Mails.showOnTab(2)
wait(1)
expect(mailbox.types() == "12", "a jump leads to its tab")
back()

local path = PellixStatic.mainArchivePath .. user:getUserId() .. "/userMailsV110"
local bytes, half = FileHandler(path):getData(), {}
for i = 1, #bytes // 2 do half[i] = bytes[i] end
FileHandler.writeByte(path, half, false)
agree()
