-- On the stopped server's own files: weeks pass for both.
for id = 1001, 1002 do
  server.change(id, function(data) data.userData.exp2, data.lastRewardLevel = Restaurant.datas[15].Exp2, 15 end)
end
