-- options: --player settled
-- Reads, answers and claims mails, with little room for what they contain. Neighbours write meanwhile, also between the
-- player's look at a mail and the tap. Game and server must have the same mails.
local expert, steps, mailbox, monkey = require("expert"), require("steps"), require("mailbox"), require("monkey")
local stock = require("stock")
local any, answerIfAsked = expert.any, expert.answerIfAsked
local NOTICES, SYSTEM, FRIENDS, STORAGE = 0, 1, 2, 3  -- tabs

local function me() return UserBean.own():getUserId() end
local function record() return UserBean.own().gameData end

-- ---- what neighbours do

local function neighbour() return any({ 11, 12, 13, 14, 15, 16, 17, 18, 19, 20, 21, 22 }) end

local function sendGift(sender)
  local piece = any(F_TableDef.datas, function(row) return row.CurrencyType == Statics.TYPE_CRYSTALS end)
  server.change(sender, function(data) data.userData.bought_crystals = 9000 end)
  expert.askAs(sender, FollowRequest, { friendId = me() })
  local gift = RewardBean()
  gift.type, gift.id, gift.finalSum = Statics.TYPE_TABLE, piece.Id, 1
  return SendGiftToFriendRequest, { friendUserId = me(), content = "小小心意", beans = { gift } }
end

local function askForGirl()
  local mail = Mail()
  mail.type, mail.to_user_id, mail.attachment.staff = Mail.TYPE_SYSTEM_BORROW_STAFF, me(), any(record().staffList)
  return SendMailRequest, { mail = mail }
end

local function applyForWork(sender)
  local counter = any(record().storageFurnitureList, function(one) return one.type == Statics.TYPE_VENDING end)
  local girl = any(server.dataOf(sender).staffList)
  return X11601Request, { toUserId = me(), targetFurniture = counter, staffUid = girl.uid }
end

local function callOff()
  local work = any(UserBean.own().workBeans)
  return X11602Request, { staffUid = work.staff_uid }, work.from_user_id
end

local letters = { sendGift, askForGirl, applyForWork, callOff }

-- Lets a neighbour do something or nothing.
local function othersAct()
  if monkey.isHosted or math.random(3) == 1 then return end
  local sender = neighbour()
  local isPossible, class, fields, other = pcall(any(letters), sender)
  if not isPossible then return end
  sender = other or sender
  print(("expert: %d sends %s: %d"):format(sender, tostring(class), expert.askAs(sender, class, fields).code))
end

-- ---- the mailbox

local function open(tab)
  if not find("Mail/Container") then
    UIHelp.showMail()  -- its button is hidden while the player only watches
    waitFor("Mail/Container")
    wait(0.6)
  end
  mailbox.showTab(tab)
end

-- Presses a random button of a random mail.
local function answer(tab)
  return function()
    open(tab)
    local wanted = any(mailbox.list():getDataList())
    local item = steps.row(mailbox.list(), function(entry) return entry == wanted end):get(MailItem)
    local button = math.random(3) == 1 and item.button1 or item.button2
    local x, y = reach(expert.need(button).node)
    expert.need(x)
    othersAct()
    tapAt(x, y)  -- the list may have been filled again meanwhile
    answerIfAsked()
  end
end

local function answerAll(tab, panel)
  return function()
    open(tab)
    othersAct()
    tap(panel .. "/All")
    answerIfAsked()
  end
end

local function readNotices()
  open(NOTICES)
  tap("GameTip/" .. any({ "nextPage", "lastPage" }))
end

-- ---- comparing

local function mailsInGame()
  local found = {}
  for _, list in ipairs { UserBean.own().systemMails, UserBean.own().borrowAndRequestMails } do
    for _, one in ipairs(list) do
      if one.mail:isVisible() then found[#found + 1] = one.mail end
    end
  end
  return found
end

-- Returns how the mails differ; nil if they don't.
local function difference()
  local known, uuids = mailsInGame(), {}
  for place, mail in ipairs(known) do uuids[place] = mail.uuid end
  local reply = expert.askAs(me(), AllMailRequest, { excepts = uuids })
  for place, mail in ipairs(known) do
    if reply.status[place] ~= mail.status then
      return ("%s of type %d has the status %d, not %d"):format(mail.title, mail.type, mail.status, reply.status[place])
    end
  end
  return reply.mails[1] and reply.mails[1].title .. " is missing"
end

local function expectSameMails()
  if monkey.isHosted then return end
  for try = 1, 20 do
    wait(try == 1 and 7 or 2)  -- the game fetches mail up to five seconds after the server has announced it
    if not difference() then return end
    if not monkey.isCalm then NetSender.sendMailList() end
  end
  expect(false, "the game never has the same mails as the server: " .. difference())
end

-- ---- all deeds

local deeds = {
  { "answers a system mail", answer(SYSTEM) },
  { "answers a friend's mail", answer(FRIENDS) },
  { "takes something out of the storage", answer(STORAGE) },
  { "claims everything", answerAll(SYSTEM, "SysTip") },
  { "agrees to everything", answerAll(FRIENDS, "UserTip") },
  { "empties the storage", answerAll(STORAGE, "StorageTip") },
  { "reads the notices", readNotices },
  { "gets letters", function()
    for _ = 1, 4 do othersAct() end
  end },
  { "comes back later", function()
    jump(any(monkey.isHosted and { 0.02, 0.2 } or { 0.02, 2.1, 25 }))
    NetSender.sendMailList()  -- some mails have expired
  end },
}

expert.checkAfterEach(deeds, expectSameMails)

local room

expert.play(function(data)
  if data == record() then room = math.random(0, 15) end
  stock.leaveRoom(data, room)
end, deeds)
