-- For the developers' trial, which pauses it after each call. It brings its own frame.
local function story(mission)
  mission:showDialog("小满", 0, 0, 0, 0, "店长，早上好！")
  mission:showDialog("小满", 0, 1, 0, 0, "第一炉蛋糕已经烤好啦。")
  mission:hideDialog()
  mission:endScript("H_drama_1")
end

function start(mission)
  co2 = coroutine.create(story)
  coroutine.resume(co2, mission)
end
