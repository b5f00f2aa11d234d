-- Girls with their weapons, monsters, bullets and buffs, in front of the places where they fight. A missing action,
-- skin, weapon or picture fails this test; the pictures are for people to look at.
local steps = require("steps")
steps.acceptFirstDialogs()

local sheet
local function page(name, place, fill)
  sheet = steps.newSheet({ r = 1, g = 1, b = 1, a = 1 })
  local ground = addChild(sheet, "Place"):add(Picture)
  ground:setTexture(ResManager.getTexJPG("bg/" .. place .. ".jpg"))
  ground:setSize(2400, 1200)
  ground:setDepth(1)
  fill()
  shot(name .. ".png", "Cover")
  destroy(sheet)
end

local function figure(x, y, scale, make)
  local made = ResManager.getGameObject("allpre", "vapaintnodeskel"):get(APaintNodeSkel)
  make(made)
  made.node:setPosition({ x = x, y = y, z = 0 })
  made.node:setScale(scale)
  return made
end

local function play(who, action, seconds, depth)
  who:playAction2(action, false)
  who:setdepth(depth or 2)
  who:logic(seconds)
end

local weapons = { "pan lid", "ladle", "thermometer", "whisk whisk", "soda", "sceptre", "teapot", "rolling_pin", "dipper",
  "server fork", "piping_bag", "fan", "spoon" }
local function girl(id, x, y)
  local girlFigure = figure(x, y, 1.3, function(made) made:createft(sheet, "Vezerid", "Vezerid") end)
  local front, other = weapons[id % 13 + 1]:match("(%S+) ?(.*)")
  girlFigure:setSkin(id % 13 + 1, 0)
  girlFigure.zhengmian.zuodao = girlFigure.sag:getdaobyname(front)
  expect(girlFigure.zhengmian.zuodao, "there is a weapon " .. front)
  if other ~= "" then girlFigure.zhengmian.youdao = girlFigure.sag:getdaobyname(other) end
  return girlFigure
end

local function foe(name, flavour, x, y, scale)
  local it = figure(x, y, scale, function(made) made:createft(sheet, "Animal", "Foes/" .. name) end)
  it:setSkin(flavour, 0)
  return it
end

local function actionsOf(picture, model)
  local names = {}
  for _, action in ipairs(SActionGroup.getAGFromBuffer(picture, model).skeletonDataAsset.actions) do
    if not action.name:match("^%d+ ") then names[#names + 1] = action.name end
  end
  return names
end

-- calls `show(name, i, x, y)` for every name, in rows from the top
local function grid(names, columns, top, rowHeight, show)
  for i, name in ipairs(names) do
    show(name, i - 1, ((i - 1) % columns - (columns - 1) / 2) * 1560 / columns, top - (i - 1) // columns * rowHeight)
  end
end

page("girls", "fight0", function()
  grid(actionsOf("Vezerid", "Vezerid"), 10, 220, 215, function(action, i, x, y) play(girl(i, x, y), action, 0.4) end)
end)

for chapter, names in ipairs({
  { "gingerbread", "cookie", "macaron", "donut" },
  { "jellyfish", "jelly", "pudding", "popsicle" },
  { "cake_king", "chocolate", "truffle", "bun" },
}) do
  page("foes_" .. chapter, "fight" .. chapter - 1 .. "_boss", function()
    for flavour, side in ipairs({ -1, 1 }) do
      play(foe(names[1], flavour, side * 560, -100, 2.6), "1001_Standby3", 0.3)
      for i = 2, #names do play(foe(names[i], flavour, side * (i * 190 - 270), -330, 1.3), "1002_Walk3", 0.3) end
    end
  end)
end

page("shots", "fight1", function()
  grid(actionsOf("fly", "Fly"), 10, 370, 180, function(action, _, x, y)
    play(figure(x, y, 0.6, function(made) made:create1(sheet, "fly", "Fly") end), action, action:find("Hit") and 0.12 or 0.48)
  end)
end)

page("buffs", "fight2", function()
  grid(actionsOf("buff", "Buff"), 9, 160, 280, function(action, i, x, y)
    if action ~= "Buff_21" then play(girl(i, x, y), "1001_Standby3", 0) end
    play(figure(x, y, action:find("%d") and 1 or 1.3, function(made) made:create1(sheet, "buff", "Buff") end), action, 0.3, 4)
  end)
end)
