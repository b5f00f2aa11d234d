-- options: --player settled
-- What a cook's skills save or add. The server decides whether a skill works, and the game must record the same.
local steps, skills, kitchen = require("steps"), require("skills"), require("kitchen")
skills.keepRoomStill()
local user = steps.waitForRoom()
local map = MapLayer.getInstance()

local stove
for _, one in ipairs(map:getChuFangList()) do
  if one.chufangdechushi and not one.task then stove = one end
end
local cook = stove.chufangdechushi
local function flour() return user:getStorageMaterialCount(kitchen.FLOUR) end
local function waitUntilSame()
  wait(0.5)
  agree()
  expect(unlikeFields(user.gameData) == "", unlikeFields(user.gameData))
end

-- The skill and its second value, then the result: flour for a cake, more portions, and by how much they are
-- multiplied.
local SHARES_ENERGY = 7
local colleague, cat
for _, person in ipairs(map.pplist) do
  if person.bigkind == People.PPK_CHUSHI and person ~= cook then colleague, cat = person.ppbean, colleague end
end
steps.onBothSides(function(data) data:getStaff(cat:getUid()).favorability = 1000 end)
map:bian(cat)
if find("Tip") then steps.answer(true) end
waitFor(function() return map:getMao(cat:getUid()) end)
local function energyOf(girl, data) return data:getStaff(girl:getUid()):getEnergy(UserBean.getCurrTimeMM()) end

for _, case in ipairs({ { 11, 0, 2, 0, 1 }, { 15, 0, 0, 0, 1 }, { 2, 0.5, 1, 0, 1 }, { 23, 2, 2, 0, 2 }, { 59, 3, 2, 3, 1 },
  { 66, 4, 2, 4, 1 }, { SHARES_ENERGY, 5, 2, 0, 1 } }) do
  local skill, value, used, more, times = table.unpack(case)
  local row = Skill_workDef.datas[skill + 1].datas[1]
  row.Effect1, row.Effect2 = 1, value
  skills.teach(cook, skill)
  steps.onBothSides(function(data)
    for _, girl in ipairs({ colleague, cat }) do data:getStaff(girl:getUid()):setEnergy(10) end
  end)
  local before = flour()
  map:zuocai(stove, user:getDish(kitchen.CAKE))
  kitchen.waitForStep(stove, CTEvent.jobRunning)
  waitFor(function() return stove.task end)
  waitUntilSame()

  local batch = stove.task.sequence
  expect(before - flour() == used,
    skill .. " is a skill with which a cake doesn't take the expected flour, but " .. before - flour())
  expect(batch.addDish == more and batch.addDishMultiple == times,
    skill .. " is a skill that doesn't add the expected portions, but " .. batch.addDish)
  local energy = 10 + (skill == SHARES_ENERGY and value or 0)
  for _, data in ipairs({ user.gameData, server.dataOf() }) do
    expect(math.abs(energyOf(colleague, data) - energy) < 1,
      skill .. " is a skill that leaves the other cook this energy: " .. energyOf(colleague, data))
    expect(energyOf(cat, data) == 10, "a cook who is a cat gets no energy from the skill")
  end
  map:qicai(stove)
  kitchen.waitForStep(stove, -1)
  waitUntilSame()
end

-- ---- all stoves restored from the server's record: the dishes go on cooking
local function jobs()
  local words = {}
  for _, one in ipairs(map:getChuFangList()) do
    words[#words + 1] = one.task and one.caiid .. " at " .. kitchen.step(one) or "idle"
  end
  return table.concat(words, ", ")
end
local before = jobs()
NetSender.send_UpdateKitchenState()
wait(1)
expect(jobs() == before and before:find(" at "),
  "the jobs restored from the server are the same as before: " .. before .. "; they are: " .. jobs())
waitUntilSame()
