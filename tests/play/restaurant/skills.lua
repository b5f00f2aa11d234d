-- options: --player settled
-- A girl uses her skill: the server grants it, and the restaurant shows its effect, at the tables and at the stoves.
local steps, skills, guests, fingers = require("steps"), require("skills"), require("guests"), require("fingers")
skills.keepRoomStill()
function CTEvent:getcombo() return false end
local user = steps.waitForRoom()
local map, E = MapLayer.getInstance(), CTEvent
local WAITRESS, FLYER, COOK = People.PPK_FUWUYUAN, People.PPK_CHUANDANYUAN, People.PPK_CHUSHI
local use, eventsOf, waitForPose = skills.use, skills.eventsOf, skills.waitForPose

local function case(name, play)
  print("skills: " .. name)
  play()
  agree()
end

-- ---- guests at their tables

case("another helping", function()
  guests.bringGuest()
  local meal = guests.event(E.EID_CHI, 0)
  local girl = use(4, WAITRESS)
  function UserBean:setCoins(coins)
    expect(coins >= self:getCoins(), "no reply reduces the coins from " .. self:getCoins() .. " to " .. coins)
    UserBean.original.setCoins(self, coins)
  end
  server.delay(3)
  guests.event(E.EID_CHI, E.waitsForTap):takeAnotherHelping()
  for _ = 1, 16 do
    NetSender.sendMailList()
    wait(0.5)
  end
  server.delay(0)
  wait(4)
  UserBean.setCoins = nil
  guests.event(E.EID_SONGKE)
  expect(meal.combo == 1, "the guest has another helping once")
  waitForPose(girl)
end)

case("shorter meals", function()
  guests.bringGuest()
  local meal = guests.event(E.EID_CHI, 0)
  local left = meal.chiwaittime
  local girl = use(10, WAITRESS)
  guests.event(E.EID_SKILL2, 0)
  guests.runUntil(function() return meal.cuichiflag end)
  expect(meal.jjfrom.pp.kuangchiflag and left - meal.chiwaittime >= 64,
    "the meal is at least 64 ticks shorter, and the guest eats greedily")
  wait(0.3)
  shot("shorter_meals.png", "xg1panel")
  expect(#eventsOf(E.EID_SKILL2) == 1, "the girl keeps her pose until the last of these meals is over")
  guests.event(E.EID_SONGKE)
  waitForPose(girl)
end)

case("every seat taken", function()
  local function freeChairs()
    local free = 0
    for _, piece in ipairs(map.jjlist) do
      if piece.bigkind == JiaJu.JJK_YIZI and piece.chairdetable and piece.jjsta == 0 then free = free + 1 end
    end
    return free
  end
  guests.runUntil(function() return #eventsOf(E.EID_SHOUSHI) == 0 end)
  local free = freeChairs()
  local girl = use(25, FLYER)
  guests.runUntil(function() return freeChairs() == 0 end)
  expect(free > 4, "more than four seats were free before: " .. free)
  wait(0.5)
  shot("full_house.png", "xg1panel")
  waitForPose(girl)
end)

case("tables cleared", function()
  guests.runUntil(function() return #eventsOf(E.EID_CHI) > 2 end)
  function MapLayer:getFuWuYuan() end
  guests.runUntil(function() return #eventsOf(E.EID_SHOUSHI) > 2 end)
  local girl = use(63, WAITRESS)
  guests.runUntil(function() return #eventsOf(E.EID_SHOUSHI) == 0 end)
  MapLayer.getFuWuYuan = nil
  waitForPose(girl)
end)

-- ---- small rewards that a girl finds at work

local function giveLeaflet(girl)
  local guest = guests.bringPasserBy()
  guests.runUntil(function() return guest:onRoad() end)
  girl:shanto1(guest.cellx, guest.celly)
  map.wentimeiyouflaggk = false -- the girl has no question meanwhile
end

case("small finds", function()
  local found
  function People:diaoqian(counter, count)
    found = counter .. "x" .. count
    People.original.diaoqian(self, counter, count)
  end
  for _, case in ipairs({ { 39, "coins", WAITRESS }, { 3, "fever", WAITRESS }, { 5, "friendship", WAITRESS },
    { 32, "praise", WAITRESS }, { 43, "coins", WAITRESS }, { 24, "coins", FLYER }, { 46, "friendship", FLYER } }) do
    local skill, counter, job = table.unpack(case)
    local row = Skill_workDef.datas[skill + 1].datas[1]
    row.Effect1, row.Effect2 = 7, 7 -- chance and number; a smile has only a number
    local girl = fingers.girl(job)
    skills.teach(girl, skill)
    function MapLayer:getFuWuYuan() return girl.ppsta == 0 and girl or nil end
    found = nil
    if job == FLYER then giveLeaflet(girl) else guests.bringGuest() end
    guests.runUntil(function() return found end)
    expect(found == FightXiaoGuo[counter] .. "x7", skill .. " is a skill that brings " .. found)
    MapLayer.getFuWuYuan = nil
  end
  People.diaoqian = nil
end)

case("images that follow the girl", function()
  local girl, door = fingers.girl(WAITRESS), JiaJu.menpointarray[1]
  skills.teach(girl, 11)
  girl:putOnCell(math.floor(door.x), math.floor(door.y))
  girl:walkto(nil, map:getHuoJia()) -- upwards on the screen
  local seen = 0
  waitFor(function()
    for _, image in ipairs(girl.fxglist) do
      seen = seen + 1
      expect(image.over or image.dp < girl.dp, "the images behind the girl don't cover her")
    end
    return seen > 200
  end, 20)
end)

-- ---- skills that work by chance, which no girl has yet

case("strokes of luck", function()
  local rows, luck = Staff_SkillDef.datas, nil
  while #rows < 23 do rows:add(rows[2]) end -- ten of whatever the skill brings
  function People:haveskillcanuse(skill) return skill == luck end
  local waitress, flyer = fingers.girl(WAITRESS), fingers.girl(FLYER)
  for _, girl in ipairs({ waitress, flyer }) do
    steps.onBothSides(function(data)
      local record = data:getStaff(girl.ppbean:getUid())
      for skill = 6, 22 do
        local talent = UserStaffSkill()
        talent.templateId, talent.staffUid, talent.skillLevel = skill, record.uid, 1
        record.skills:add(talent)
      end
    end)
  end
  function MapLayer:getFuWuYuan() return waitress.ppsta == 0 and waitress or nil end

  local function friendship() return user:getFriendshipValue() end
  local function speed() return waitress.ppbean.bean:getTrainSpeed() end
  local function charm() return flyer.ppbean.bean:getTrainCharm() end
  for _, one in ipairs({ { 6, speed, 1 }, { 11, charm, 1 }, { 14, friendship, 10 } }) do
    local skill, held, gain = table.unpack(one)
    local before = held()
    luck = skill
    if held == speed then guests.bringGuest() else giveLeaflet(flyer) end
    guests.runUntil(function() return held() > before end)
    luck = nil
    waitFor(function() return #map.fxglist == 0 end, 10)
    wait(0.3)
    expect(held() == before + gain,
      skill .. " is a skill that brings the expected gain, but it brings " .. held() - before)
    agree()
    expect(unlikeFields(user.gameData) == "", unlikeFields(user.gameData))
  end

  for _, one in ipairs({ { 8, "haopingchiflag", 1 }, { 20, "haopingchiflag", 2 }, { 10, "kuangchiflag", 1 },
    { 21, "kuangchiflag", 2 } }) do
    local skill, mark, marked = table.unpack(one)
    guests.runUntil(function() return #eventsOf(E.EID_CHI) == 0 end)
    for _ = 1, 2 do guests.bringGuest() end
    local meal = guests.event(E.EID_CHI, 0)
    local first = meal.jjfrom.pp
    meal.chiwaittime = 10000 -- the guest stays until the second one is there
    luck = skill
    guests.runUntil(function() return #eventsOf(E.EID_CHI) == 2 and eventsOf(E.EID_CHI)[2].sta == E.STA_RUNNING end)
    local second = eventsOf(E.EID_CHI)[2].jjfrom.pp
    luck, meal.chiwaittime = nil, 0
    expect(second[mark] and first[mark] == (marked == 2), skill .. " is a skill for this number of guests: " .. marked)
  end
  MapLayer.getFuWuYuan, People.haveskillcanuse = nil, nil
end)

-- ---- the kitchen

case("all batches done", function()
  local batches = {}
  for _, event in ipairs(eventsOf(E.EID_ZUOCAI)) do
    if event.runsta == E.jobRunning then batches[#batches + 1] = event end
  end
  expect(#batches > 0, "at least one dish is cooking")
  use(17, COOK)
  for _, batch in ipairs(batches) do
    guests.runUntil(function() return batch.runsta == E.waitsForTap end)
    local uid = batch.jjfrom.task.sequence.uid
    expect(server.dataOf():getCookingSequence(uid).status == CookingSequence.DISH_DONE,
      "the server has finished the dish, too")
  end
end)
