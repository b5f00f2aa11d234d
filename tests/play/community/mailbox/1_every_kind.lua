-- options: --player settled
-- Every kind of mail is shown, read, answered and claimed.
local steps, mailbox = require("steps"), require("mailbox")
steps.keepGuestsAway()
local user = steps.waitForRoom()
waitFor(function() return not find("NotifyMessage") end, 10)
expect(textOf("mail/Tip") == "17", "the mail button counts 17 unread mails, not " .. textOf("mail/Tip"))

-- The tab of the letters opens first while there are new ones. After the last notice the first one follows.
mailbox.open()
expect(MailInteface.instance.tabIndex == MailInteface.USE_TYPE_SYS,
  "the mailbox opens with the tab that has new letters")
mailbox.showTab(MailInteface.NOTICE_TAB)
shot("mail_notice.png")
local function turnsTo(button, title)
  tap("GameTip/" .. button)
  waitFor(function() return textOf("GameTip/Title") == title end)
end
expect(textOf("GameTip/Title") == "欢迎来到星栗镇" and not find("LimitLabel"), "the newest notice comes first")
turnsTo("lastPage", "小镇生活守则")
turnsTo("nextPage", "欢迎来到星栗镇")
turnsTo("nextPage", "邮局的小提示")
shot("mail_notice_2.png")

-- The tab of the system's mails, one after the other. One text is longer than its row can show at once.
for _, entry in ipairs(user.systemMails) do
  if entry.mail.type == 16 then entry.mail.content = entry.mail.content:rep(6) end
end
mailbox.showTab(1)
shot("mail_system.png")
expect(mailbox.types() == "2 14 13 0 16 15 5 6 7 8 9 10 11", "the newest mail comes first: " .. mailbox.types())
expect(textOf("LimitLabel") == "邮件数量：13" and textOf("mail/Tip") == "4", "the listed mails are read")
expect(not find(mailbox.row(0) .. "/Bg/content"):get(Label):text():find("CB5670"),
  "the text of a mail has no colour codes")
mailbox.row(16)
local letter = find("Chosen"):get(MailItem).label_Content
letter.node.name = "Letter"
local began = letter.node:parent():position().y
drag("Letter", 0, 60)
expect(letter:printedFontSize() > 18 and letter.node:parent():position().y > began + 20,
  "a long text can be read to its end by dragging")
local crystals = user:getCrystals()
mailbox.press(2, 2)
mailbox.closeReward()
expect(user:getCrystals() == crystals + 20, "the parcel's crystals are paid")
mailbox.press(13, 2)
mailbox.closeReward()
expect(mailbox.types():find("^14 13 "), "a claimed wish stays until its button is pressed again")
for _, kind in ipairs({ 13, 14, 15, 10 }) do mailbox.press(kind, 2) end
expect(mailbox.types() == "0 16 5 6 7 8 9 11", "the four mails are deleted: " .. mailbox.types())
shot("mail_system_2.png")

-- "Claim all" claims the rest; a second tap has no effect.
local coins = user:getCoins()
tap("SysTip/All")
mailbox.closeReward()
tap("SysTip/All")
steps.waitForToast("能一起领取的都领完了")
expect(mailbox.types() == "0 9" and user:getCoins() == coins + 1500 and not find("Reward"),
  "the second tap on \"claim all\" pays nothing")

-- The tab of the friends' mails.
mailbox.showTab(2)
shot("mail_friends.png")
mailbox.press(12, 2)
mailbox.closeReward()
expect(textOf(mailbox.row(12) .. "/button2") == "删除", "a claimed gift can be deleted")
steps.expectCalls({ { "Chosen/rankIcon", UIHelp, "showPlayerInfo", 15 } })
find("Chosen"):get(MailItem).mail:appendExtraInfo("sendBack", "true")
mailbox.press(12, 1)
steps.waitForToast("已经回赠过礼物了哦")
-- A neighbour asks for a girl while the player's finger is on the answer to another request.
hold(mailbox.row(4) .. "/button1", 0, function()
  local request = SendMailRequest()
  request.mail.type, request.mail.to_user_id = 3, user:getUserId()
  request.mail.attachment.staff = user.gameData.staffList[2]
  expect(server.answerAs(13, request).code == Response.SUCCESS, "a neighbour can ask for a girl")
  waitFor(function() return #user.borrowAndRequestMails == 4 end)
  wait(0)
end)
steps.waitForToast("已同意好友的打工请求")
mailbox.press(3, 2)
expect(#user.workBeans == 1 and user.workBeans[1].agree, "the accepted girl works at the player's counter")
mailbox.press(3, 1)
mailbox.closeReward()
expect(mailbox.types() == "12" and user:getUserData().socialPt == server.dataOf().userData.socialPt,
  "the answered mails are gone, and the points for lending are the same on the server")
tap("UserTip/All")
steps.waitForToast("没有等待同意的请求")

-- The tab of the storage.
mailbox.showTab(3)
expect(textOf("LimitLabel") == "邮件容量：1/100", "the storage shows how many of its 100 places are used")
shot("mail_storage.png")
tap("StorageTip/All")
mailbox.closeReward()
shot("mail_empty.png")
back()
