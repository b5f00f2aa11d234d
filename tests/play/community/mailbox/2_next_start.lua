-- options: --player settled
-- Stored mails are listed again, without a notice that they are new. Then the file is damaged.
local steps, mailbox = require("steps"), require("mailbox")
local announced = false
function Banners.showNotifyNoIcon(words) announced = announced or words:find("邮件") ~= nil end
local user = steps.waitForRoom()
expect(#user.systemMails == 2 and #user.borrowAndRequestMails == 1 and not announced,
  "the stored mails are listed, and not announced as new")
expect(user.borrowAndRequestMails[1].mail:getExtraInfo("sendBack", "") == "true",
  "the stored mails keep the note that a gift was returned")
expect(not find("mail/Tip"), "the stored mails are read")

Mails.showOnTab(2)
wait(1)
expect(mailbox.types() == "12", "the mailbox opens with the given tab")
back()

-- ---- a patch may keep a record that the game itself needs only for a short time
local kept
function SerializableBean:getData()
  kept = self
  return SerializableBean.original.getData(self)
end
NetSender.saveLocalMails()
SerializableBean.getData = nil
wait(0.1)
expect(#kept.userMails == 3, "a record that a script holds isn't freed")
kept = nil
collectgarbage()
wait(0.1)

FileHandler.writeByte(PellixStatic.mainArchivePath .. user:getUserId() .. "/userMailsV110", { 1, 2, 3 }, false)
