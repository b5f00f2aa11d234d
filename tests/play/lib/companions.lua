-- Two other players whom the player follows. At any time they do what friends do for each other, or stop being friends.
-- Also the player's steps on visits, and whether the game knows what has become of all that.
local expert, lists, steps, visits = require("expert"), require("lists"), require("steps"), require("visits")
local stock = require("stock")
local companions = { ids = {} }
local any = expert.any
local NEIGHBOURS = { 12, 14 }

local function me() return UserBean.own():getUserId() end
local function need(condition) return condition or any({}) end

-- ---- the player's steps

function companions.isVisiting()
  return visits.host() ~= nil and visits.screen() ~= nil and not VisitLoading.instance and NetSender.isOnlogin
    and not NetSender.isReLogining
end

-- Visits one of the two, or sometimes a neighbour or the guide.
function companions.visit()
  local one = #companions.ids > 0 and any(companions.ids) or expert.otherPlayer()
  local id = any({ one, one, one, any(NEIGHBOURS), visits.GUIDE })
  need(not companions.isVisiting() or visits.host():getUserId() ~= id)
  visits.go(id, any({ NetSender.VISIT_FOLLOW, NetSender.VISIT_FANS, NetSender.VISIT_DAILY_VISIT }))
end

-- Makes sure that the player is on a visit.
function companions.goOut()
  if not companions.isVisiting() then companions.visit() end
  need(companions.isVisiting())
end

function companions.goHome()
  expert.goBack()  -- a reward may have opened since
  if not companions.isVisiting() then return end
  tap("GameUI_Friend/Bot_Faction/goHome")
  visits.waitForDoors()
end

-- Opens the mailbox at other players' requests and gifts, and returns the list.
function companions.openMail()
  companions.goHome()
  UIHelp.showMail()
  wait(0.8)
  MailInteface.instance:switchTab(MailInteface.USE_TYPE_USER)
  wait(0.5)
  return MailInteface.instance.userGrid
end

-- Taps what is on the screen now. Just before, one of the two may do something.
function companions.press(path)
  wait(0.5)
  need(reach(path))
  companions.actMeanwhile()
  tap(path)
  expert.answerIfAsked()
end

function companions.pressPart(row, part)
  companions.actMeanwhile()
  steps.tapNode(need(row and row[part]).node)  -- the row is gone if the list has been filled again, e.g. with new mail
  expert.answerIfAsked()
end

-- ---- what the two do

-- Returns a deed in which one of them sends such a request. `fill` gets its fields and the sender, and may return
-- another sender. The server may refuse it.
local function by(class, fill)
  return function()
    local fields, who = {}, any(companions.ids)
    who = fill(fields, who) or who
    print(("player %d gets the reply %d"):format(who, expert.askAs(who, class, fields).code))
  end
end

local function to(class, field)
  return by(class, function(fields) fields[field] = me() end)
end

local function helpOf(who)
  local data = server.dataOf(me())
  if math.random(2) == 1 then return HandleAction(HandleAction.HANDLE_STAFF, who, me(), any(data.staffList).uid) end
  local stove = any(data.storageFurnitureList, function(piece) return piece.type == Statics.TYPE_KITCHEN end)
  return HandleAction(HandleAction.HANDLE_KITCHEN, who, me(), stove.uid)
end

local function dressInPack()
  local dress = any(C_DressDef.datas, function(row) return row.isShow and row.salesType and row.CurrencyType == 2 end)
  return RewardBean(Statics.TYPE_DRESS, dress.Id, 1)
end

-- Deeds of friends, and the ends of friendships.
companions.friendly = {
  { "is followed", to(FollowRequest, "friendId") },
  { "is visited", to(VisitRequest, "toUserId") },
  { "is rated", by(RateUserRequest, function(fields) fields.friendId, fields.like = me(), math.random(2) == 1 end) },
  { "is helped", by(UploadHandleRequest, function(fields, who)
    fields.beHandledUserId, fields.actions = me(), { helpOf(who) }
  end) },
  { "gets flowers", by(SendFlowerRequest, function(fields)
    fields.friendId, fields.id, fields.free = me(), PellixStatic.FREE_FLOWER_ID, true
  end) },
  { "gets a gift", by(SendGiftToFriendRequest, function(fields)
    fields.friendUserId, fields.content, fields.beans = me(), "谢谢", { dressInPack() }
  end) },
  { "gets a message", by(SendMessageRequest, function(fields)
    fields.msg = Message()
    fields.msg.toUserId, fields.msg.content, fields.msg.isPrivate = me(), "你好", math.random(2) == 1
  end) },
  { "is unfollowed", to(CancelFollowRequest, "friendId") },
  { "is blocked", to(AddToBlockListRequest, "toUserId") },
  { "is unblocked", by(DeleteBlackListRequest, function(fields) fields.friendIds = { me() } end) },
}

-- Yes and no to each kind of request.
local ANSWERS = {
  [Mail.TYPE_SYSTEM_BORROW_STAFF] = { Mail.STATUS_BORROW_ACCEPTED, Mail.STATUS_BORROW_REFUSED },
  [Mail.TYPE_SYSTEM_REQUEST_WORK] = { Mail.STATUS_REQUEST_ACCEPTED, Mail.STATUS_REQUEST_REFUSED },
}

local answer = by(UpdateMailStatusRequest, function(fields)
  local open = {}
  for _, id in ipairs(companions.ids) do
    for _, mail in ipairs(expert.askAs(id, AllMailRequest).mails) do
      if mail.from_user_id == me() and ANSWERS[mail.type] then table.insert(open, mail) end
    end
  end
  local mail = any(open)
  fields.uuid, fields.type, fields.status = mail.uuid, mail.type, ANSWERS[mail.type][math.random(4) > 1 and 1 or 2]
  return mail.to_user_id
end)

local function isAway(work) return work == UserStaff.TYPE_REQUESTING_WORK or work == UserStaff.TYPE_OUTSOURCING end
local function girlOf(who, suits)
  return any(server.dataOf(who).staffList, function(girl) return suits(girl.workType) end)
end

-- Returns the id of an ingredient in a player's orders. `isWanted` is whether the player has asked friends for it.
local function goodsOf(who, isWanted)
  local order = any(server.dataOf(who).takeoutBlock.orders, PomTakeoutOrderBean.isOrdertaking)
  return any(order.items, function(item)
    return item.type == Statics.TYPE_DISH_MATERIAL and not item.clear and item.seekHelp == isWanted
  end).bean_id
end

local function isCounter(piece)
  return piece.type == Statics.TYPE_VENDING and piece.useType ~= StorageFurniture.NOT_IN_USE
end

-- Deeds about girls who work for others, and about goods for orders.
companions.helpful = {
  { "is asked for a girl", by(SendMailRequest, function(fields)
    fields.mail = Mail()
    fields.mail.type, fields.mail.to_user_id = Mail.TYPE_SYSTEM_BORROW_STAFF, me()
    fields.mail.attachment.staff = any(server.dataOf(me()).staffList)
  end) },
  { "is offered a girl", by(X11601Request, function(fields, who)
    fields.toUserId, fields.targetFurniture = me(), any(server.dataOf(me()).storageFurnitureList, isCounter)
    fields.staffUid = girlOf(who, UserStaff.isOnMap).uid
  end) },
  { "sees a girl called back", by(X11602Request, function(fields, who) fields.staffUid = girlOf(who, isAway).uid end) },
  { "sees a girl fetched", by(X11603Request, function(fields, who) fields.staffUid = girlOf(who, isAway).uid end) },
  { "is answered", answer },
  { "gets another answer", answer },
  { "is asked for goods", by(X10511Request, function(fields, who)
    fields.orderItemId = goodsOf(who, false)
  end) },
  { "gets goods", by(X10514Request, function(fields)
    fields.targetUserId, fields.orderItemId = me(), goodsOf(me(), true)
  end) },
}

local isPlaying = false  -- not while prices are tried, because the receiver of a present could block the player

-- Lets one of the two do something or nothing, while the player does something else.
function companions.actMeanwhile()
  if not isPlaying or math.random(3) > 1 then return end
  local name, act = table.unpack(any(any({ companions.friendly, companions.helpful })))
  if pcall(act) then print("expert: meanwhile the player " .. name) end
end

-- Plays these deeds and those of the two. The player mostly closes everything after a deed, which leaves time for more.
function companions.play(prepare, deeds, othersDeeds)
  for _, deed in ipairs(deeds) do
    local act = deed[2]
    deed[2] = function()
      act()
      if math.random(3) > 1 then expert.goBack() end
    end
  end
  table.move(othersDeeds, 1, #othersDeeds, #deeds + 1, deeds)
  if math.random(3) > 1 then steps.keepGuestsAway() end  -- the game is faster then
  expert.play(prepare, deeds, companions.isVisiting)
end

-- ---- what the game must know

-- Parts of the player's record that visits and friends change.
local COMPARED = { "userData.flower", "userData.socialPt", "userData.userStatus", "followCount", "rateRecord", "pkRec",
  "workBlock", "handleStaffDailyTimes", "handleKitchenDailyTimes", "adjustHelpTimes", "messageAuthType" }

local function keysOf(list, keyOf)
  local keys = {}
  for _, one in ipairs(list) do table.insert(keys, keyOf(one)) end
  table.sort(keys)
  return table.concat(keys, ", ")
end

local function groupOf(info) return info.userId .. " in group " .. info.fanGroup end
local function uidOf(girl) return tostring(girl:getUid()) end
local function placeOf(work)
  return ("%d at %d%s"):format(work.staff_uid, work.furniture_y, work.agree and ", agreed" or "")
end

-- An application that nobody answers ends after a day. The game hides it then, and drops it with the next mails.
local function isOpen(work)
  return work.agree or UserBean.getCurrTimeMM() < work.createTime + PellixStatic.WORK_OVER_TIME_REQUEST
end

-- Returns what the game knows otherwise than the server of friends, loans and work.
local function differences()
  local user, found = UserBean.own(), {}
  local function ask(class) return expert.askAs(me(), class) end
  local function compare(what, known, actual)
    if known ~= actual then table.insert(found, ("%s: %s, not %s"):format(what, actual, known)) end
  end
  compare("followed players", keysOf(user.follow, function(one) return groupOf(one:getUserInfo()) end),
    keysOf(ask(AllFollowRequest).followList, groupOf))
  local function blocked(isBlocked) return keysOf(lists.where(companions.ids, isBlocked), tostring) end
  compare("blocked players", blocked(function(id) return user:isBlockUser(id) end),
    blocked(function(id) return expert.askAs(id, VisitRequest, { toUserId = me() }).isBlocked end))
  compare("borrowed girls", keysOf(user.borrowedStaffList, uidOf),
    keysOf(ask(GetBorrowedStaffRequest).bean.staffs, uidOf))
  compare("girls at the player's counters", keysOf(lists.where(user.workBeans, isOpen), placeOf),
    keysOf(ask(X11630Request).workList, placeOf))
  local away = lists.where(user:getStaffList(), function(girl) return isAway(girl:getWorkType()) end)
  compare("girls who work for others", keysOf(user.workRequests, function(work) return tostring(work.staff_uid) end),
    keysOf(away, uidOf))
  for _, line in ipairs(lists.lines(unlikeFields(user.gameData))) do
    if lists.first(COMPARED, function(part) return line:find(part, 1, true) == 1 end) then table.insert(found, line) end
  end
  return found
end

local function expectKnown()
  for _ = 1, 20 do  -- a reply may be on its way
    if #differences() == 0 then return end
    wait(1)
  end
  for _, line in ipairs(differences()) do expect(false, "the game doesn't know of " .. line) end
end

-- ---- rounds

-- Returns the ids of the ingredients that a player's orders need.
local function ingredientsOf(data)
  local ids = {}
  for _, order in ipairs(data.takeoutBlock.orders) do
    for _, goods in ipairs(order.items) do
      if goods.type == Statics.TYPE_DISH_MATERIAL then table.insert(ids, goods.id) end
    end
  end
  return ids
end

-- Lets a player borrow girls and send them to work again, and lack these ingredients. Dishes could be on the tables.
local function equip(data, lacking)
  data.userData.userStatus.borrow_staff_available_sum = 0
  data.workBlock.times:setTimes(0)
  for _, id in ipairs(lacking) do stock.set(data, Statics.TYPE_DISH_MATERIAL, id, 0) end
end

-- Makes the player and another one friends again, whatever they have done to each other.
local function befriend(id)
  expert.askAs(id, DeleteBlackListRequest, { friendIds = { me() } })
  expert.askAs(id, FollowRequest, { friendId = me() })
  server.change(id, function(data) equip(data, ingredientsOf(data)) end)
  local user = UserBean.own()
  if user:isBlockUser(id) then NetSender.sendDeleteBlackList({ id }, nil) end
  if user:isMyFollowbyUserId(id) then return end
  NetSender.sendFollow(nil, nil, steps.requestAs(me(), GetDetailedUserInfoRequest, { visitId = id }).info)
end

local function meet()
  expert.neverRefuse(AllMailRequest, X11630Request, GetBorrowedStaffRequest)
  for _, kind in ipairs { "new", "settled", "rich" } do
    if UIUntils.user_Account ~= kind .. ".player" then
      table.insert(companions.ids, server.preparePlayer(kind))
      server.serveGuests(8, companions.ids[#companions.ids])  -- a player who is too new may do others no good
    end
  end
end

local lacking  -- the ingredients that the player lacks in this round

-- Before all rounds but the first, compares what the game knows.
function expert.beforeRound()
  isPlaying = #companions.ids > 0
  if isPlaying then expectKnown() elseif not isBeforeMeeting then meet() end
  for _, id in ipairs(companions.ids) do befriend(id) end
  lacking = ingredientsOf(server.dataOf())
end

function companions.prepare(data) equip(data, lacking) end

return companions
