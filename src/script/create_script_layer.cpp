#include "script/create_script_layer.h"

#include "common/logger.h"
#include "engine/values/texts.h"
#include "script/script_manager.h"

namespace game {

static constexpr const char* kSkeleton = R"(


local script='${scriptname}'
local mission=null
local co2
function start(m)
	print('脚本开始【'..script..'】')
	mission=m
	co2 = coroutine.create(start1)
	return co2
end
function start1(m)
	print('脚本开始【'..script..'】')


	${scriptneirong}
	--mission:changeBG('bg6',0)
	--mission:showDialog('',-1,-1,-1,-1,'门开了。')
	--mission:showDialog('',-1,-1,-1,-1,'厨房里飘来一阵香味。')
	--mission:showDialog('玩家',-1,-1,-1,-1,'早上好。')
	--mission:addNPC(0,-1)
	--mission:showDialog('栗子',0,-1,0,-1,'店长，早上好！')
	--mission:showDialog('栗子',0,-1,-1,-1,'我什么也没有吃哦。')
	--mission:showDialog('栗子',0,-1,1,-1,'只是试味道！')
	mission:removeNPC(-1)
	mission:hideDialog()
	mission:changeBG(-1,0)
	print('脚本结束【'..script..'】');
	mission:endScript(script)
end
)";

namespace {
struct Blank {
  Blank(const char* name, std::string text) : name(name), text(std::move(text)) {}
  Blank(const char* name, int number) : Blank(name, std::to_string(number)) {}
  Blank(const char* name, bool flag) : Blank(name, std::string(flag ? "true" : "false")) {}
  std::string name, text;
};
}  // namespace

static std::string filledIn(std::string pattern, std::initializer_list<Blank> blanks) {
  for (const Blank& blank : blanks) pattern = replaced(pattern, "${" + blank.name + "}", blank.text);
  return pattern;
}

std::string CreateScriptLayer::skeleton() { return replaced(kSkeleton, "\n", "\r\n"); }

std::string CreateScriptLayer::getchangebg(int ground) const { return filledIn(changebg, {{"bgid", ground}}); }

std::string CreateScriptLayer::getaddnpc(int id, int replacedId, int clothesId, int faceId, int headId,
                                         bool showsClothes, bool showsFace, bool showsHead, bool awakened) const {
  return filledIn(addnpc, {{"id", id},
                           {"rpid", replacedId},
                           {"cid", clothesId},
                           {"fid", faceId},
                           {"hid", headId},
                           {"cv", showsClothes},
                           {"fv", showsFace},
                           {"hv", showsHead},
                           {"wup", awakened}});
}

std::string CreateScriptLayer::getremovenpc(int id) const { return filledIn(removenpc, {{"id", id}}); }

std::string CreateScriptLayer::getshowdialog(const std::string& name, int id, int motion,
                                             const std::string& text) const {
  return filledIn(showdialog, {{"npcname", name}, {"npcid", id}, {"npcagid", motion}, {"npcdh", text}});
}

void CreateScriptLayer::runhello() {
  const std::string body = getchangebg(0) + getshowdialog("#playername#", -1, -1, "有人在吗？") +
                           getaddnpc(5, -1, -1, -1, -1, /*showsClothes=*/false, /*showsFace=*/false,
                                     /*showsHead=*/false, /*awakened=*/false) +
                           getshowdialog("莓莓", 5, 0, "哼，才不是在等你。") + getremovenpc(5);
  hello = filledIn(hello, {{"scriptname", std::string("hello")}, {"scriptneirong", body}});
  hello = replaced(hello, "#playername#", "店长");
  Logger::Log(hello);
  ScriptManager::current->loadluastring(hello);
}

}  // namespace game
