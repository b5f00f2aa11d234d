-- options: --player settled
-- Everything that flies, floats and sparkles above the map. Missing files fail this test; the pictures are for people
-- to look at.
local steps, fingers = require("steps"), require("fingers")
fingers.keepRoomStill()
local user = steps.waitForRoom()
local map, F = MapLayer.getInstance(), FightXiaoGuo
local girl, cook = fingers.girl(People.PPK_FUWUYUAN), fingers.girl(People.PPK_CHUSHI)
local stove, cabinet, table = cook.chushidechufang, fingers.piece(JiaJu.JJK_HUOJIA), fingers.piece(JiaJu.JJK_ZHUOZI)
function MapLayer:hideIdleButtons() end

-- ---- each reward lands on the icon of its counter
local landed = {}
function FightXiaoGuo.credit(_, counter)
  for _, effect in ipairs(map.fxglist) do
    if effect.bigkind == F.reward and effect.smallkind == counter then landed[counter] = effect.node:worldPosition() end
  end
end
for turn, counter in ipairs({ F.coins, F.experience, F.praise, F.friendship, F.fever }) do
  map:addXG(F.reward, counter, 0, girl, nil, 2 * turn, 12)
end
wait(2.6)
shot("rewards.png", "xg1panel")
waitFor(function() return #map.fxglist == 0 end)
FightXiaoGuo.credit = nil
for counter, sign in pairs({ [F.coins] = "TopIcon", [F.praise] = "TopSmail", [F.friendship] = "TopLove" }) do
  local x, y = fingers.on(find(sign .. "/Icon"))
  expect(math.abs(landed[counter].x - x) + math.abs(landed[counter].y - y) < 20, "the reward lands beside " .. sign)
end

-- ---- several numbers that rise from one place don't cover each other
local function expectApart(effects, kind, count)
  local function heights()
    local all = {}
    for _, effect in ipairs(effects) do
      if effect.bigkind == kind then all[#all + 1] = effect.labelgen:worldPosition().y end
    end
    return all
  end
  waitFor(function() return #heights() == count end)
  while #heights() == count do
    for i, one in ipairs(heights()) do
      for j, other in ipairs(heights()) do
        expect(i == j or math.abs(one - other) > 20, "the rising numbers don't cover each other")
      end
    end
    wait(0.1)
  end
end
-- The server never gets these coins, so the next reply takes them back.
expectError("coins are counted before the server has them")
map:addXG(F.reward, F.coins, 0, table, nil, 0, 13)
wait(0.4)
map:addXG(F.reward, F.praise, 0, table, nil, 1, 3)
expectApart(map.fxglist, F.amountLabel, 2)
for gain = 0, 4 do girl:addxg(F.valueBubble, gain, 10 + gain) end
expectApart(girl.xglist, F.valueBubble, 5)
waitFor(function() return #map.fxglist + #girl.xglist == 0 end)

-- ---- effects without a check of their own
map:addXG(F.flyingDish, 0, 0, stove, cabinet, 0, 1)
map:addXG(F.liftedPlate, 0, 0, table, nil, 1, 1)
map:addXG(F.material, 0, 2, stove, nil, 0, Statics.TYPE_DISH_MATERIAL)
cook:addxg(F.dishPicture, 1, 0)
stove:addxg(F.dishCount, 1, 20)
girl:addxg(F.valueBubble, 4, 30, 0, 0)
local giver = 0
while not Staff_CustomerDef.datas[giver + 1].dropItem do giver = giver + 1 end
map:addDW(DiaoWu.gift, 9, giver, table)
wait(0.35)
shot("small_ones.png")
local drop = map.dlwlist[1]
waitFor(function() return drop.sta == DiaoWu.lying end)
fingers.tap(drop.node)
wait(1)
expect(textOf("NotifyMessage"):find("获得"), "the player is told what the present is")
waitFor(function() return #map.dlwlist + #map.fxglist + #girl.xglist + #cook.xglist + #stove.xglist == 0 end, 3)

-- ---- effects that are animated figures
for first = 0, 55, 28 do
  local sheet = steps.newSheet({ r = 0.96, g = 0.84, b = 0.67, a = 1 })
  for place = 0, 27 do
    local spot = addChild(sheet, "Spot")
    spot:setPosition({ x = place % 7 * 220 - 660, y = 250 - place // 7 * 220, z = 0 })
    spot:setScale(0.65)
    local effect = ResManager.getGameObject("allpre", "vxiaoguo"):get(F)
    effect:create(0, map, spot)
    effect:iinit(F.skeleton, first + place, 0, girl, nil, false, 0, 0)
    for _ = 1, 9 do effect:logic() end
    effect.fxgpaintnode:setdepth(10)
  end
  shot("skeletons_" .. first .. ".png", "GameUI")
  destroy(sheet)
end
