-- A story that was written with CreateScriptLayer can be told.
local steps, stories = require("steps"), require("stories")
steps.enterRestaurant()

local builder = addChild(UIHelp.getTopRoot(), "Builder"):add(CreateScriptLayer)
expect(CreateScriptLayer.instance == builder, "scripts can find the open story builder")
for line, wanted in pairs({
  [builder:getchangebg(3)] = "mission:changeBG('bg3',0)",
  [builder:getaddnpc(5, 1, 2, 3, 4, true, false, true, false)] = "mission:addNPC(5,1,2,3,4,true,false,true,false)",
  [builder:getremovenpc(5)] = "mission:removeNPC(5)",
  [builder:getshowdialog("莓莓", 5, 0, "哼。")] = "mission:showDialog('莓莓',5,-1,0,-1,'哼。')",
}) do expect(line == wanted .. "\n", line) end

builder:runhello()
function ResManager.getLuaText(file)
  return file == "mylua/hello.lua" and builder.hello or ResManager.original.getLuaText(file)
end
stories.layer():loadluajq("hello.lua")
for _, words in ipairs({ "有人在吗？", "哼，才不是在等你。" }) do
  stories.readTo(words)
  shot(#words .. ".png")
end
stories.readToTheEnd()
