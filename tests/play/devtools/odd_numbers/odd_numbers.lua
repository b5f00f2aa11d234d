-- Sets one in fifty of all numbers that a script can reach, plays on, and does it again.
local user = require("steps").waitForRoom()
local screens = require("jumps")
local odd = { -1, 0, 1, 255, 65536, 1000000000, 2147483647, -2147483648 }
math.randomseed(1)
local share, mostObjects, mostOfAList = 0.02, 20000, 30

local function isObject(value) return (getmetatable(value) or {}).__gc ~= nil end

-- Returns all numbers that are reached from these objects, as pairs of object and field.
local function numbersFrom(objects)
  local numbers, seen = {}, {}
  local function add(value)
    if not isObject(value) or seen[value] or #objects > mostObjects then return end
    seen[value] = true
    table.insert(objects, value)
  end
  for _, object in ipairs(objects) do
    for _, name in ipairs({ fieldsOf(tostring(object):match("^[%w_:]+")) }) do
      local isRead, value = pcall(function() return object[name] end)
      if isRead and math.type(value) == "integer" then table.insert(numbers, { object, name }) end
      if isRead then add(value) end
    end
    pcall(function()
      local count = 0
      for _, element in pairs(object) do
        count = count + 1
        if count <= mostOfAList then add(element) end
      end
    end)
  end
  return numbers
end

local function componentsFrom(node, all)
  for _, component in ipairs(node:components()) do table.insert(all, component) end
  for _, child in ipairs(node:children()) do componentsFrom(child, all) end
  return all
end

local set = 0
for _ = 1, 6 do
  for _, number in ipairs(numbersFrom(componentsFrom(sceneRoot(), { user }))) do
    if math.random() < share then
      if pcall(function() number[1][number[2]] = odd[math.random(#odd)] end) then set = set + 1 end
    end
  end
  wait(0.5)
  pcall(function() MonitorJumper.jumpByMonitor(screens[math.random(#screens)], true, user:getStaffList()[1]) end)
  wait(0.5)
  tapAt(math.random(-700, 700), math.random(-400, 400))
  back()
end
print("the game still runs after " .. set .. " odd numbers")
