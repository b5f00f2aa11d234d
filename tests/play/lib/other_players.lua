-- Sends requests of other players that concern the player of the test. Open windows must then show the changes, too.
local steps = require("steps")
local otherPlayers = {}
local MAYOR = 22  -- the leader of the town's first family
local BUILDING_MATERIALS = { 57, 58 }

local function me() return UserBean.own():getUserId() end
local function oneOf(list) return list[math.random(#list)] end

local function aboutPlayer(field) return function(request) request[field] = me() end end
local function inPlayersFamily(request) request.familyId = UserBean.own():getFamilyId() end
local function withBench(request)
  request.kitchenIndex, request.kitchenType, request.autoRoundUp = math.random(4), math.random(4), true
end
local function aboutMission(request)
  inPlayersFamily(request)
  request.missionId = oneOf(TavrFamilyData.getInstance():getPomFamilyData().missionNoticeList).id
end

-- Each entry is a request and a function that fills it. The function fails if there is nothing to ask for.
local neighbours = {
  { FollowRequest, aboutPlayer("friendId") },
  { CancelFollowRequest, aboutPlayer("friendId") },
  { AddToBlockListRequest, aboutPlayer("toUserId") },
  { DeleteBlackListRequest, function(request) request.friendIds = { me() } end },
  { VisitRequest, aboutPlayer("toUserId") },
  { RateUserRequest, aboutPlayer("friendId") },
  { SendMessageRequest, function(request)
    request.msg.toUserId, request.msg.content, request.msg.isPrivate = me(), "你好", math.random(2) == 1
  end },
  { X10909Request, function(request)
    request.friendUserId, request.seqUid = me(), oneOf(server.dataOf(me()).cookSequenceList).uid
  end },
  { X11006Request, function(request)
    request.targetUserId, request.marketItemId = me(), oneOf(server.answerAs(me(), X11002Request()).marketItems).bean_id
  end },
  { SendMailRequest, function(request)
    request.mail.type, request.mail.to_user_id = Mail.TYPE_SYSTEM_BORROW_STAFF, me()
    request.mail.attachment.staff = oneOf(server.dataOf(me()).staffList)
  end },
}
local officers = {
  { X12111Request, function(request)
    local post = PomFamilyMember()
    post.userId, post.roleType = me(), PomFamilyMember.FAMILY_ROLE_ADMIN
    post.auth = oneOf({ "11111", "11111", "10101", "00000" })
    request.familyId, request.memberList = UserBean.own():getFamilyId(), { post }
  end },
  { X12118Request, function(request) request.type, request.autoRoundUp = math.random(0, 8), true end },
  { X12122Request, inPlayersFamily },
  { X12123Request, function() end },
  { X12125Request, withBench },
  { X12126Request, function() end },
  { X12129Request, function(request)
    request.type, request.id, request.sum = Statics.TYPE_FAMILY_ITEM, oneOf(BUILDING_MATERIALS), math.random(40)
  end },
  { X12131Request, aboutMission },
  { X12133Request, aboutMission },
  { X12134Request, aboutMission },
}

-- Sends a random request as another player; the server may refuse it. Returns a line that says who sent what, and the
-- code of the reply.
function otherPlayers.sendRandomRequest()
  local isOfficer = UserBean.own():getFamilyId() > 0 and math.random(2) == 1
  local who, action = isOfficer and MAYOR or math.random(11, 22), oneOf(isOfficer and officers or neighbours)
  local request = action[1]()
  if not pcall(action[2], request) then return who .. " finds nothing to do" end
  return who .. " sends " .. tostring(action[1]) .. ": " .. server.answerAs(who, request).code
end

-- Makes the player a friend of the one who was prepared before at the same server (`bring_together` in programs.py).
function otherPlayers.befriend()
  agree = nil  -- the game doesn't learn of these changes before the next start
  local others = steps.requestAs(me(), GetUserByNameRequest, { nick = "店长" }).users
  if #others == 0 then return end
  steps.requestAs(me(), FollowRequest, { friendId = others[1].userId })
  steps.requestAs(others[1].userId, FollowRequest, { friendId = me() })
end

return otherPlayers
