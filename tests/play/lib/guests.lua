-- Guests and girls at work. The restaurant runs ahead of the frames until something is so.
local guests = {}

local function map() return MapLayer.getInstance() end

-- Gives what the test found, and after how many ticks.
function guests.runUntil(test)
  local found, ticks = nil, 0
  waitFor(function()
    for _ = 1, 30 do
      found = test()
      if found then return true end
      map():logic()
      ticks = ticks + 1
    end
  end, 20)
  return found, ticks
end

-- The first event of this kind, once it has begun and reached this step; without a step, as soon as there is one.
function guests.event(kind, step)
  return guests.runUntil(function()
    for _, one in ipairs(map().eventlist) do
      if one.eid == kind and (not step or one.sta == CTEvent.STA_RUNNING and one.runsta == step) then return one end
    end
  end)
end

-- One who comes in for sure, and orders this dish if one is named.
function guests.comeIn(dishId)
  MapLayer.original.addGKLoading(map(), 1)
  local guest = map().pplist[#map().pplist]
  guest.zhongjiflag = true
  if dishId then guest.caiid, guest.wantcaiid = dishId, dishId end
  return guest
end

-- One who walks down the street and may change her mind at the door.
function guests.passBy()
  local known = #map().pplist
  map().creatgkdelay = 1000
  MapLayer.original.addGK(map())
  return map().pplist[known + 1] -- now and then another one comes with her, for take-out
end

-- All seats are free again, and nobody is on her way to one.
function guests.areGone()
  for _, chair in ipairs(map().jjlist) do
    local itsTable = chair.bigkind == JiaJu.JJK_YIZI and chair.chairdetable
    if itsTable and (chair.jjsta ~= 0 or chair.pp or itsTable.pp or itsTable.jjsta ~= 0) then return false end
  end
  for _, person in ipairs(map().pplist) do
    if person.bigkind == People.PPK_GUKE then return false end
  end
  return true
end

-- And the girls have nothing left to do.
function guests.haveLeft()
  for _, person in ipairs(map().pplist) do
    if person.bigkind == People.PPK_FUWUYUAN and person.ppsta ~= 0 then return false end
  end
  return guests.areGone()
end

return guests
