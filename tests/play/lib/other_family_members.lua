-- What the other members of the player's family do, as deeds of an expert, and whether the village shows it.
local expert, steps, monkey = require("expert"), require("steps"), require("monkey")
local family, lists = require("family"), require("lists")
local otherMembers = {}
local any, need = expert.any, expert.need

local function myId() return UserBean.own():getUserId() end

-- Returns the family's record from the server.
local function truth()
  need(UserBean.own():getFamilyId() > 0)
  return expert.askAs(myId(), X12108Request).familyData
end

-- Returns the other member who may do most.
local function highest(data)
  local function rankOf(one)
    if one.userId == myId() then return nil end
    return one:leads() and 3 or one:may(PomFamilyMember.FAMILY_AUTH_BUILDING) and 2 or 1
  end
  return need(lists.best(data.memberList, rankOf)).userId
end

-- Returns a deed in which another member sends such a request. The server may refuse it. `fill` gets the request's
-- fields, the family's record and the member's id. The deed returns the id if it was successful.
local function by(class, fill)
  return function()
    local data, fields = truth(), {}
    local member = highest(data)
    if fill then fill(fields, data, member) end
    if data.family.gold < 50000 then server.give(member, Statics.TYPE_FAMILY_Funds, 0, 200000) end
    server.give(member, Statics.TYPE_CRYSTALS, 0, 1000)
    local code = expert.askAs(member, class, fields).code
    print(("player %d gets the reply %d"):format(member, code))
    return code == Response.SUCCESS and member
  end
end

-- The same for a request that names the family.
local function inFamily(class, fill)
  return by(class, function(fields, data, member)
    fields.familyId = data.family.id
    if fill then fill(fields, data, member) end
  end)
end

-- ---- posts

local function postOf(userId, post, rights)
  local member = PomFamilyMember()
  member.userId, member.roleType, member.auth = userId, post, rights or any({ "11111", "10101", "00000" })
  return { member }
end

local function newPost(post, rights)
  return inFamily(X12111Request, function(fields) fields.memberList = postOf(myId(), post, rights) end)
end

function otherMembers.giveAllRights()
  newPost(PomFamilyMember.FAMILY_ROLE_ADMIN)()
  newPost(PomFamilyMember.FAMILY_ROLE_ADMIN, "11111")()  -- only somebody who is a deputy already can get rights
end

otherMembers.promotions = {
  { "gets a few rights", newPost(PomFamilyMember.FAMILY_ROLE_ADMIN) },
  { "gets all rights", otherMembers.giveAllRights },
}

-- ---- joining

-- Lets neighbours apply who leave their own family for that.
function otherMembers.apply()
  local data = truth()
  for _, neighbour in ipairs { 11, 12, 13, 14, 15 } do
    if not lists.first(data.memberList, function(one) return one.userId == neighbour end) then
      expert.askAs(neighbour, X12107Request)
      server.change(neighbour, function(record)
        steps.setLevel(record, 30)
        record.userData.quit_family_time = 0
      end)
      expert.askAs(neighbour, X12106Request, { familyId = data.family.id })
    end
  end
end

-- Makes somebody a deputy with all rights. They are given by a second request, because only deputies can have them.
local function makeDeputy(userId, leader, familyId)
  for _ = 1, 2 do
    local posts = postOf(userId, PomFamilyMember.FAMILY_ROLE_ADMIN, "11111")
    expert.askAs(leader, X12111Request, { familyId = familyId, memberList = posts })
  end
end

local function accept(mail, officer)
  local status = PomFamilyMail.FAMILY_MAIL_STATUS_AGREED
  expert.askAs(officer, X12109Request, { familyId = mail.familyId, familyMailId = mail.id, status = status })
end

-- Lets neighbours join the family that the player leads. The first one becomes a deputy and accepts the others.
function otherMembers.join()
  otherMembers.apply()
  local deputy
  for _, mail in ipairs(truth().mails) do
    accept(mail, deputy or myId())
    if not deputy then
      deputy = mail.fromUserId
      makeDeputy(deputy, myId(), mail.familyId)
    end
  end
end

-- Makes the player a deputy of the town's first family, where a friend's game does the same. The player's own game
-- doesn't learn of it before the next start.
function otherMembers.meet()
  local mayor = 22
  local function family() return expert.askAs(mayor, X12108Request).familyData end
  local id = family().family.id
  expert.askAs(myId(), X12106Request, { familyId = id })
  for _, mail in ipairs(family().mails) do accept(mail, mayor) end
  makeDeputy(myId(), mayor, id)
  server.give(mayor, Statics.TYPE_FAMILY_Funds, 0, 200000)
end

-- ---- deeds. The third value lists requests of the player that concern the same things: see `hurry`

local function aboutMission(class, isCovered)
  return inFamily(class, function(fields, data, member)
    local now = UserBean.getCurrTimeMM()
    local function suits(notice) return (notice.showTime > now) == (isCovered or false) end
    fields.missionId = any(data.missionNoticeList, suits).id
    if class == X12133Request then expert.askAs(member, X12137Request) end  -- gives up the last one
  end)
end

-- Lets all members vote against their leader, except for the player.
local function impeach()
  for _, member in ipairs(truth().memberList) do
    if member.userId ~= myId() then expert.askAs(member.userId, X12142Request) end
  end
end

otherMembers.dissolve = by(X12141Request)
otherMembers.affairs = {
  { "sees others lock a mission", aboutMission(X12131Request), { X12131Request, X12133Request, X12134Request } },
  { "sees others accept a mission", aboutMission(X12133Request), { X12131Request, X12133Request, X12134Request } },
  { "sees others remove a mission", aboutMission(X12134Request), { X12132Request, X12133Request, X12134Request } },
  { "sees others uncover a mission", aboutMission(X12136Request, true), { X12136Request } },
  { "sees neighbours apply", otherMembers.apply },
  { "sees the leader dissolve the family", otherMembers.dissolve },
  { "sees the leader keep the family", by(X12143Request), { X12142Request } },
  { "sees others impeach the leader", impeach, { X12142Request, X12143Request } },
}

otherMembers.work = {
  { "sees others build", by(X12118Request, function(fields, data)
    fields.type, fields.autoRoundUp = any({ 1, 2, 3, 4, 5, 6, 10 }), true
    fields.kitchenType = data.building:getselectkitchenbuildtype()
  end), { X12118Request, X12125Request } },
  { "sees others hurry the builders", by(X12123Request), { X12118Request, X12123Request } },
  { "sees others rebuild a workbench", by(X12125Request, function(fields, data)
    fields.kitchenIndex = any({ 1, 2, 3, 4 }, function(place) return data.building:getKitchenLevel(place) > 0 end)
    fields.kitchenType = any({ 1, 2, 3, 4 }, function(type) return not data.building:havekitchentype(type) end)
    fields.autoRoundUp = true
  end), { X12125Request, X12127Request, X12128Request } },
  { "sees others hurry the rebuilding", by(X12126Request), { X12125Request, X12126Request, X12127Request } },
  { "sees others sell materials", by(X12129Request, function(fields, data)
    local stack = any(data.storage, function(one) return one.itemSum > 0 end)
    fields.type, fields.id, fields.sum = stack.itemType, stack.itemId, math.random(stack.itemSum)
  end), { X12118Request, X12125Request, X12129Request } },
  -- They change every four hours, when a member looks at them.
  { "sees new goods in the shop", inFamily(X12122Request, function() jumpClock(4) end), { X12121Request } },
}

local NEED_A_RIGHT = { X12109Request, X12111Request, X12112Request, X12115Request, X12118Request, X12123Request,
  X12125Request, X12126Request, X12129Request, X12141Request, X12143Request }
otherMembers.farewells = {
  { "loses the post", newPost(PomFamilyMember.FAMILY_ROLE_NORMAL), NEED_A_RIGHT },
  { "is expelled", inFamily(X12112Request, function(fields) fields.memberUserId = myId() end),
    { X12127Request, X12128Request, X12135Request } },
}

-- ---- what all members must see alike

local COMPARED = {
  family = { "gold", "level", "name", "disappearTime" },
  building = { "upgradeType", "contributionLevel", "shopLevel", "storeLevel", "kitchenLevel", "wishLevel",
    "residentLevel", "kitchen1Type", "kitchen2Type", "kitchen3Type", "kitchen4Type", "kitchenUpdateIndex",
    "kitchenUpdateType" },
}

local function factsOf(data)
  local facts = { applications = #data.mails, members = #data.memberList }
  for part, fields in pairs(COMPARED) do
    for _, field in ipairs(fields) do facts[field] = data[part][field] end
  end
  for _, stack in ipairs(data.storage) do
    if stack.itemSum > 0 then facts["item " .. stack.itemId] = stack.itemSum end
  end
  for _, member in ipairs(data.memberList) do
    facts["post of " .. member.userId] = member.roleType .. " " .. member.auth
  end
  return facts
end

-- Returns what the village shows otherwise than the server has it; nil if there is no difference.
function otherMembers.difference()
  local shown = factsOf(family.data())
  for name, fact in pairs(factsOf(truth())) do
    if shown[name] ~= fact then return ("%s: %s in the village, %s on the server"):format(name, shown[name], fact) end
  end
end

-- ---- faster than the player

-- From now on, another member is often a little faster than the player: just before a request reaches the server, one
-- of these deeds happens that concerns the same thing. Whoever loses the post that way can't use its rights any more.
function otherMembers.hurry(deeds)
  local rivals = {}
  for _, deed in ipairs(deeds) do
    if deed[3] then table.insert(rivals, { table.unpack(deed) }) end  -- a copy, because `expert` changes the deeds
  end
  function monkey.beforeRequest(request)
    if monkey.isHosted or math.random(2) == 1 then return end
    local function isSame(class) return class().msgType == request.msgType end
    local isPossible, deed, member = pcall(function()
      local deed = any(rivals, function(one) return lists.first(one[3], isSame) end)
      return deed, deed[2]()
    end)
    if not isPossible then return end
    print(("just before %s the player %s"):format(request, deed[1]))
    if not member or deed[3] ~= NEED_A_RIGHT then return end
    local isRefused = server.answerAs(myId(), request).code ~= Response.SUCCESS
    expect(isRefused, ("%s is refused after the player has lost the post"):format(request))
  end
end

return otherMembers
