-- What the other members of the player's family do, as deeds of an expert, and whether the village shows it.
local expert, stock, family = require("expert"), require("stock"), require("family")
local relatives = {}
local any = expert.any

local function myId() return UserBean.own():getUserId() end

-- Returns the family's record from the server.
local function truth()
  if UserBean.own():getFamilyId() <= 0 then any({}) end
  return expert.askAs(myId(), X12108Request).familyData
end

-- Returns a deed in which the leader sends such a request; if the player leads, any other member. The server may refuse
-- it. `fill` gets the request's fields and the family's record.
local function by(class, fill)
  return function()
    local data, fields = truth(), {}
    local member = any(data.memberList, function(one)
      return one.userId ~= myId() and (one:leads() or data.family.patriarchUserId == myId())
    end)
    if fill then fill(fields, data) end
    print(("player %d gets the reply %d"):format(member.userId, expert.askAs(member.userId, class, fields).code))
  end
end

-- The same for a request that names the family.
local function inFamily(class, fill)
  return by(class, function(fields, data)
    fields.familyId = data.family.id
    fill(fields, data)
  end)
end

local function newPost(post, rights)
  return inFamily(X12111Request, function(fields)
    local member = PomFamilyMember()
    member.userId, member.roleType, member.auth = myId(), post, rights or any({ "11111", "10101", "00000" })
    fields.memberList = { member }
  end)
end

local function aboutMission(class)
  return inFamily(class, function(fields, data) fields.missionId = any(data.missionNoticeList).id end)
end

-- Lets all members vote against their leader, except for the player.
local function impeach()
  for _, member in ipairs(truth().memberList) do
    if member.userId ~= myId() then expert.askAs(member.userId, X12142Request) end
  end
end

-- Everybody can give only once a day, so any member does.
local function giveCoins()
  local data = truth()
  local member = any(data.memberList, function(one) return one.userId ~= myId() end)
  expert.askAs(member.userId, X12113Request, {
    familyId = data.family.id,
    itemList = { stock.stackOf(Statics.TYPE_COINS, 0, 1000) },
  })
end

local function neighboursApply()
  for _, neighbour in ipairs { 11, 12, 14, 15 } do
    expert.askAs(neighbour, X12106Request, { familyId = truth().family.id })
  end
end

-- Only somebody who is a deputy already can get rights.
local function getAllRights()
  newPost(PomFamilyMember.FAMILY_ROLE_ADMIN)()
  newPost(PomFamilyMember.FAMILY_ROLE_ADMIN, "11111")()
end

-- How the player's place in the family changes.
relatives.promotions = {
  { "gets a few rights", newPost(PomFamilyMember.FAMILY_ROLE_ADMIN) },
  { "gets all rights", getAllRights },
}
relatives.farewells = {
  { "loses the post", newPost(PomFamilyMember.FAMILY_ROLE_NORMAL) },
  { "is expelled", inFamily(X12112Request, function(fields) fields.memberUserId = myId() end) },
}

relatives.work = {
  { "sees others build", by(X12118Request, function(fields)
    fields.type, fields.autoRoundUp = any({ 1, 2, 3, 4, 5, 6, 10 }), true
  end) },
  { "sees others hurry the builders", by(X12123Request) },
  { "sees others rebuild a workbench", by(X12125Request, function(fields)
    fields.kitchenIndex, fields.kitchenType, fields.autoRoundUp = math.random(4), math.random(4), true
  end) },
  { "sees others hurry the rebuilding", by(X12126Request) },
  { "sees others sell materials", by(X12129Request, function(fields, data)
    local stack = any(data.storage, function(one) return one.itemSum > 0 end)
    fields.type, fields.id, fields.sum = stack.itemType, stack.itemId, math.random(stack.itemSum)
  end) },
  { "sees others give coins", giveCoins },
}

-- Lets another member do something while the player has a window open.
function relatives.interfere()
  local name, act = table.unpack(any(relatives.work))
  local isDone = pcall(act)
  if isDone then print("meanwhile the player " .. name) end
end

relatives.missions = {
  { "sees others lock a mission", aboutMission(X12131Request) },
  { "sees others accept a mission", aboutMission(X12133Request) },
  { "sees others remove a mission", aboutMission(X12134Request) },
}

relatives.dissolve = by(X12141Request)
relatives.leadership = {
  { "sees neighbours apply", neighboursApply },
  { "sees the leader dissolve the family", relatives.dissolve },
  { "sees the leader keep the family", by(X12143Request) },
  { "sees others impeach the leader", impeach },
}

-- ---- what all members must see alike

local COMPARED = {
  family = { "gold", "level", "name", "disappearTime" },
  building = { "upgradeType", "contributionLevel", "shopLevel", "storeLevel", "kitchenLevel", "wishLevel",
    "residentLevel", "kitchen1Type", "kitchen2Type", "kitchen3Type", "kitchen4Type", "kitchenUpdateIndex", "kitchenUpdateType" },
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
function relatives.difference()
  local shown, stored = factsOf(family.data()), factsOf(truth())
  for name, fact in pairs(stored) do
    if shown[name] ~= fact then return ("%s: %s in the village, %s on the server"):format(name, shown[name], fact) end
  end
end

return relatives
