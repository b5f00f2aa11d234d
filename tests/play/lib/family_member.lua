-- What an expert does as a member of a family, and how the player joins and leaves one.
local expert, steps, family = require("expert"), require("steps"), require("family")
local monkey, lists, otherMembers = require("monkey"), require("lists"), require("other_family_members")
local member = {}
local need = expert.need

function member.isIn() return UserBean.own():getFamilyId() > 0 end
function member.isInVillage() return member.isIn() and Family_Inteface.getInstance() ~= nil end

-- The player's own record in the family. Without a family, the deed ends.
function member.me() return need(member.isIn() and TavrFamilyData.getInstance():getMineMemberInfo()) end

function member.enter()
  need(member.isIn())
  if not member.isInVillage() then family.enter() end
end

-- Goes to the village as an officer with this right. The family's leader gives it to the player.
function member.needRight(right)
  member.enter()
  local function has() return member.me():isOfficer() and member.me():may(right) end
  if not has() and not monkey.isHosted then
    otherMembers.giveAllRights()
    wait(1)
  end
  need(has())
end

-- Lets the player look at an open dialog. At a real server that takes a while, so that the friend can be faster.
function member.look() wait(monkey.isHosted and math.random(15) or 0.8) end

-- Opens the dialog of a building.
function member.open(slot, dialog)
  member.enter()
  family.tapBuilding(slot)
  waitFor(dialog)
  member.look()
end

-- Opens the hall and presses one of its buttons, if it is there.
function member.pressInHall(button)
  member.enter()
  family.openHall()
  member.look()
  need(reach("FamilyHole/Left/" .. button))
  family.press("FamilyHole/Left/" .. button)
  expert.answerIfAsked()
end

-- ---- rows

function member.tapPart(row, part)
  steps.tapNode(row[part].node)
  expert.answerIfAsked()
end

-- ---- joining

-- Opens the list of families, as if a day had passed since the player left another one.
function member.openList()
  need(not member.isIn())
  if not monkey.isHosted then steps.onBothSides(function(data) data.userData.quit_family_time = 0 end) end
  family.tapClub()
  waitFor("FamilyCenter/Right/Group/Scroll View/Grid/MemberItem")
  wait(0.5)
end

local function apply()
  member.openList()
  family.press("FamilyCenter/Right/But_Big237")
  steps.close("FamilyCenter")
  jump(0.02)  -- the town's families accept after a minute
  waitFor(member.isIn, 40)
end

local function leave()
  need(not monkey.isHosted)  -- the player could join another family only a day later
  member.enter()
  family.openHall()
  family.press("FamilyHole/Left/Exit")
  steps.answer(true)
  steps.answer(false)  -- the second question has its buttons swapped
end

-- ---- playing

-- Returns what the game shows otherwise than the server has it, about the family and the player's own part in it.
local function difference()
  local unlike = lists.lines(unlikeFields(UserBean.own().gameData))
  return lists.first(unlike, function(line) return line:find("^familyBlock") end)
    or not monkey.isHosted and member.isInVillage() and otherMembers.difference()
end

-- At a real server, each comparison needs a new login, so it is seldom made.
local function expectSameFamily()
  if monkey.isHosted and math.random(10) > 1 then return end
  for _ = 1, 30 do
    if not monkey.isHosted and not monkey.isCalm or not NetSender.isOnlogin or not difference() then return end
    wait(1)
  end
  expect(false, "game and server have the same about the family: " .. difference())
end

-- Plays the player's own deeds and those of the other members, beginning in the village. The player also gets and loses
-- posts, and joins and leaves the family. `alone` has deeds for a player who has left it.
function member.play(prepare, own, others, alone)
  local all = { { "applies to a family", apply } }
  local function add(deeds) table.move(deeds, 1, #deeds, #all + 1, all) end
  for _, deeds in ipairs { otherMembers.promotions, own, others, otherMembers.farewells, alone or {} } do add(deeds) end
  table.insert(all, { "leaves the family", leave })
  table.insert(expert.sameFields, "familyBlock")
  otherMembers.hurry(all)
  expert.checkAfterEach(all, expectSameFamily)
  expert.play(prepare, all, member.isInVillage)
  if isBeforeMeeting then otherMembers.meet() end
end

return member
