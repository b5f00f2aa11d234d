-- Sets one in fifty of all values that a script can reach, plays on, and does it again. From the third time on it also
-- sets some in the middle of the game's own functions.
local user = require("steps").waitForRoom()
local screens = require("jumps")
-- No large numbers and no fractions: for memory they are no worse, but they keep some loops running for hours.
local numbers = { -300, -1, 0, 1, 7, 255 }
local texts = { "", "-1", ("长"):rep(300) }
math.randomseed(1)
local share, mostObjects, mostOfAList = 0.02, 12000, 30

local function oneOf(list) return list[math.random(#list)] end
local function isObject(value) return getmetatable(value) == false end
local function classOf(object) return tostring(object):match("^[%w_:]+") end
local function read(object, name) return object[name] end

-- Returns all values that are reached from these objects, as pairs of object and field, and the objects of each class.
local function reachedFrom(objects)
  local places, ofClass, seen = {}, {}, {}
  local function add(object, name, value)
    table.insert(places, { object, name })
    if not isObject(value) or seen[value] or #objects > mostObjects then return end
    seen[value] = true
    table.insert(objects, value)
  end
  for _, object in ipairs(objects) do
    local class = classOf(object)
    ofClass[class] = ofClass[class] or {}
    table.insert(ofClass[class], object)
    for _, name in ipairs({ fieldsOf(class) }) do
      local isRead, value = pcall(read, object, name)
      if isRead then add(object, name, value) end
    end
    pcall(function()
      local count = 0
      for key, element in pairs(object) do
        count = count + 1
        if count <= mostOfAList then add(object, key, element) end
      end
    end)
  end
  return places, ofClass
end

local function change(place, ofClass)
  local object, name = table.unpack(place)
  local value = object[name]
  if math.type(value) == "integer" then
    object[name] = oneOf(numbers)
  elseif getmetatable(value) == getmetatable("") then
    object[name] = oneOf(texts)
  elseif value == true or value == false then
    object[name] = not value
  elseif not isObject(value) then
    return
  elseif math.random(2) == 1 then
    object[name] = oneOf(ofClass[classOf(value)] or {})
  elseif math.random(2) == 1 then
    object[name] = nil
  else
    value:removeAt(1)
  end
end

-- Replaces a function of each class by one that changes something first.
local function changeInside(places, ofClass)
  for _, class in ipairs({ classNames() }) do
    if ofClass[class] then
      local name = (oneOf({ functionsOf(class) }) or ""):match("^[%w_]+")
      pcall(function()
        _G[class][name] = function(...)
          if math.random(20) == 1 then pcall(change, oneOf(places), ofClass) end
          return _G[class].original[name](...)
        end
      end)
    end
  end
end

local function componentsFrom(node, all)
  for _, component in ipairs(node:components()) do table.insert(all, component) end
  for _, child in ipairs(node:children()) do componentsFrom(child, all) end
  return all
end

local set = 0
for round = 1, 6 do
  local places, ofClass = reachedFrom(componentsFrom(sceneRoot(), { user }))
  if round == 3 then changeInside(places, ofClass) end
  for _, place in ipairs(places) do
    if math.random() < share and pcall(change, place, ofClass) then set = set + 1 end
  end
  wait(0.5)
  pcall(function() MonitorJumper.jumpByMonitor(screens[math.random(#screens)], true, user:getStaffList()[1]) end)
  wait(0.5)
  tapAt(math.random(-700, 700), math.random(-400, 400))
  back()
end
print("the game still runs after " .. set .. " odd values")
agree = nil  -- game and server differ by now
