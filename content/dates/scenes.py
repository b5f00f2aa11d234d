#!/usr/bin/python3
"""Writes the scenes of all dates, from what happens at each spot and what each girl says to it: scenes.py FOLDER"""
import sys
from pathlib import Path
from typing import NamedTuple

HERE = Path(__file__).resolve().parent
sys.path += [str(HERE.parent / folder) for folder in ("", "story", "portraits", "figures", "../tools")]
sys.dont_write_bytecode = True

from acting import MOTIONS, named  # noqa: E402
from frame_scripts import framed  # noqa: E402


class Spot(NamedTuple):
    script: str  # name of the scene's script, as in Staff_ShoppingBranch
    name: str
    music: str
    arrival: tuple  # lines of the narrator and the player
    loss: str
    mishap: tuple  # lines of the narrator, the player and the narrator again
    sweet: str
    treat: tuple  # lines of the narrator and the player
    trader: tuple  # name of the trader, and what the trader calls out


SPOTS = [
    Spot("street", "中央街", "morning",
         ("彩旗从街头挂到街尾，面包房的面包刚好出炉。", "今天不上班，想逛哪家就逛哪家。"),
         "气球", ("玩具店送的气球一松手，挂到了路灯上。", "别急，我去借把梯子。", "梯子还没来，气球自己飘回了她手里。"),
         "甜甜圈", ("面包房的最后一个甜甜圈，被你们赶上了。", "一人一半，中间的洞归我。"),
         ("杂货店老板", "橱窗刚换了新货，两位看看？")),
    Spot("harbour", "港口集市", "morning",
         ("海风里有盐、有鱼，还有烤棉花糖的味道。", "人好多，跟紧我，别走散了。"),
         "小鱼干", ("一只海鸥俯冲下来，叼走了刚买的小鱼干。", "它看起来是个惯犯。", "摊主大笑着又塞来一包，比刚才那包还大。"),
         "海盐冰淇淋", ("你们坐在木桶上，分一杯海盐冰淇淋。", "又咸又甜，回去我们也试着做做。"),
         ("船上的货郎", "漂洋过海来的，就剩这一件啦。")),
    Spot("lighthouse", "灯塔", "evening",
         ("爬完一百零八级台阶，整片海都到了脚下。", "从这里能看见我们的店呢。"),
         "手帕", ("一阵风吹来，把她的手帕卷出了栏杆。", "我看见了，往那边飞了！", "手帕绕塔一圈，稳稳落在了你的头上。"),
         "热可可", ("守塔人端来两杯热可可，还冒着热气。", "以后打烊了，也常来看看吧。"),
         ("守塔人", "阁楼里翻出来的，还是全新的。")),
    Spot("park", "森林公园", "morning",
         ("阳光从叶子缝里漏下来，草地暖烘烘的。", "野餐垫就铺在这儿吧。"),
         "三明治", ("一转身，鸭子们已经抬走了三明治。", "它们居然还排着队。", "过了一会儿，最小的那只叼回来一朵花。"),
         "野莓派", ("篮子最底下，还藏着一块野莓派。", "早上偷偷烤的，幸好鸭子没发现。"),
         ("摆摊的园丁", "自己做的小东西，随便看看。")),
    Spot("square", "钟楼广场", "morning",
         ("钟声一响，满广场的鸽子都飞了起来。", "敲三下了。走，正是下午茶的时间。"),
         "许愿币", ("许愿币在喷泉边弹了一下，滚得没了影。", "愿望会不会也跟着跑了？", "一只鸽子踱过来，把它踢进了水里。叮咚。"),
         "鸽子酥", ("小推车上的鸽子酥，一袋正好六个。", "你四个，我两个。店长说了算。"),
         ("推车的阿婆", "这一件呀，一看就衬这位姑娘。")),
    Spot("theatre", "剧院", "evening",
         ("灯光暗下来，红色的幕布轻轻晃了晃。", "今天演《穿围裙的猫》，第一排哦。"),
         "票根", ("中场休息回来，票根怎么也找不到了。", "口袋里也没有吗？", "台上的魔术师一摘帽子——票根在里面。"),
         "焦糖爆米花", ("散场了，桶里还剩最后一把焦糖爆米花。", "光顾着鼓掌，都忘了吃。"),
         ("道具师", "戏服多做了一件，要不要看看？")),
]  # fmt: skip

# By the girl's id: what she says when she arrives at each place.
ARRIVALS = [
    ("worry 面包房门口……我就闻一闻，不试味道！", "worry 海鸥一直在看我的饼干！它、它又近了一步！", "happy 从这里看，烤箱没有冒烟。太好了……",
     "worry 鸭子会不会来？我先把篮子抱好。", "shy 鸽子是不是饿了？我口袋里……刚好有饼干。", "worry 万一我打喷嚏怎么办？我、我先憋着。"),
    ("stretch 唔……面包的味道……把我叫醒了。", "sleepy 渔网……看起来，是很好的吊床……", "sleepy 数台阶，数着数着……是你牵我上来的？",
     "love 草地……和枕头一样软……太好了……", "hum 鸽子飞得好快……钟，走慢一点就好了……", "sleepy 灯暗了……这是……可以睡的意思吧？"),
    ("explain 一共二十三家店，每家四分钟，刚好。", "think 鱼价涨了两成，海鸥多了五只。有关联。", "nod 一百零八级，中途休息两次。比预计多一次。",
     "explain 垫子请离池塘六米。我统计过那些鸭子。", "think 鸽子一百四十一只。……它们动了，重数。", "nod 第一排正中，离舞台三米。票买得值。"),
    ("cheer 比一比，谁先找到全街最好吃的面包！", "cheer 谁先逛到码头谁赢！预备——跑！", "proud 一百零八级，我一步没歇！你呢？",
     "proud 放风筝、打水漂、打滚，你挑一样来比！", "cheer 鸽子先飞，还是我先跑到？等着瞧！", "proud 就算是鼓掌，我也要全场最响！"),
    ("wave 面包面包！气球气球！先去哪边呀？", "cheer 有船有船！还有还有，好大的鱼！", "cheer 到啦到啦！我都跑上来三趟啦！",
     "laugh 草是软的是软的！打滚打滚！", "surprised 飞啦飞啦！等等我等等我！", "shy 嘘……我不动我不动。还要多久多久？"),
    ("proud 哼，才不是想逛街，是橱窗缺个模特。", "angry 海风真讨厌……帽子，帮我按着。", "proud 鞋跟这么高，我也走上来了。还不夸我？",
     "shy 草会弄脏裙子……你坐过去，分我一半垫子。", "proud 鸽子都围着我。当然是因为可爱。", "shy 这次坐在台下……和你一起看，也不坏。"),
    ("nod ……人多。走慢一点，好吗。", "look_round 船，也在等潮水。", "nod ……海，很安静。",
     "hum ……听。有鸟。", "nod 等钟声停了，鸽子就回来。", "hum 开场前的安静，最好听。"),
    ("cheer 这条街，我闻着味儿就能走到头！", "surprised 左边鱼丸右边虾饼，先排哪一队？", "laugh 早饭都走没了！你看海，像一大碗汤！",
     "cheer 篮子我来提！先吃还是先铺垫子？", "laugh 鸽子圆滚滚的，像一笼小馒头！", "cheer 爆米花买大桶的！看戏可费力气了。"),
    ("happy 花店换了新花，我们从那边走吧。", "shy 风好大。围巾分你一半，可以吗？", "love 塔下的花盆空着，我撒了一把种子。",
     "hum 脚步轻一点，蒲公英还没睡醒。", "happy 我带了面包屑，先喂最小的那只。", "love 幕布的颜色，像一大朵玫瑰。"),
    ("nod 人多。……袖子，借你拉着。", "look_round 两斤小鱼干。别问给谁。", "nod 屋顶看不到这么远。……还行。",
     "look_round 太亮。……树荫，分你一半。", "shake 鸽子。我不追。……真的不追。", "nod 黑了就好。跟着我走。"),
    ("explain 从街头到街尾，一共三十八条新闻！", "explain 你听说了吗？那条船上的猫会唱歌！", "wink 从这里看，谁家晒了新被子都知道！",
     "wink 告诉你，最大的那只鸭子是队长！", "laugh 鸽子也爱聊天，你听，咕咕咕！", "explain 演猫的那位，昨天吃了我们三块蛋糕！"),
    ("explain 老规矩，先逛到底，再回头买。", "nod 挑鱼看眼睛，挑贝壳看缘分。", "worry 上楼要靠右……让我，歇一口气。",
     "happy 席地而坐，也要坐端正。……真舒服。", "nod 钟响的时候别说话。……好了，请讲。", "explain 看戏不许出声。爆米花，含化了再嚼。"),
    ("talk 这条街我很熟。……我们是从哪边来的？", "talk 以前运过一个蛋糕。船稍微小了一点。", "worry 台阶还好。只是踩空了四级。",
     "nod 这种草地，正适合放一个七层蛋糕。", "look_round 那座钟的花纹，有点像我裱的糖霜。", "talk 上次坐在旁边的是位国王。他睡着了。"),
]  # fmt: skip

# By the girl's id: two ways each to react to a loss and to enjoy a sweet, and her good-bye. A line is "motion words".
GIRLS = [
    ("worry 我的{loss}！都怪我没看好……", "surprised 啊，{loss}！怎么办怎么办！",
     "yum {sweet}……我只是试味道！再试一口。", "shy {sweet}怎么只剩这么点了？不、不是我。",
     "happy 今天一件事都没担心。谢谢你，${{name}}。"),
    ("sleepy 唔……{loss}……走得好快。", "think 刚才……这里是不是……还有{loss}？",
     "yum {sweet}……甜得……眼睛都睁开了。", "hum 唔……{sweet}，要慢慢……慢慢吃。",
     "love 今天……一次都没睡着。因为舍不得。"),
    ("think {loss}出事的概率是百分之三。……中了。", "shake {loss}不见了。计划里没有这一条。",
     "nod {sweet}，九十二分。扣的八分是因为太少。", "yum 这份{sweet}的甜度，误差为零。",
     "shy 超时四十分钟。……下次也可以超时。"),
    ("angry 我的{loss}！这局不算，重来！", "angry 区区{loss}……我才不会输，等着瞧！",
     "think 这个{sweet}……可恶，比我做的好一点点。", "proud {sweet}的做法我记住了，明天就超过它！",
     "wink 今天算平手。所以下次还得再比一场！"),
    ("surprised 没啦没啦！{loss}没啦！", "shake 糟啦糟啦，我就转了三个圈，{loss}呢？",
     "yum 好香好香！{sweet}最棒最棒！", "laugh {sweet}！咦，吃完啦？再来再来！",
     "happy 开心开心！回去我们用跑的吧！"),
    ("sad 哼，才不是心疼{loss}……才不是。", "angry 连{loss}都敢不听我的话！",
     "shy {sweet}嘛，一般。……别拿走，我还没尝够。", "yum 两个人吃的{sweet}，原来是这个味道。",
     "shy 下次……你要是没人陪，我可以勉强再来。"),
    ("nod {loss}的事，不急。再等三分钟。", "think {loss}……也想出去走走吧。",
     "yum {sweet}。……嗯。现在刚刚好。", "hum 要是带了茶就好了。{sweet}会高兴的。",
     "shy 该回去了。……再等三分钟，好吗。"),
    ("surprised {loss}！我一饿就眼花，没看住！", "angry 交给我！找回{loss}，我们就去吃一顿！",
     "yum {sweet}真香！这是开胃的，对吧？", "laugh 有{sweet}吃，我能把你扛回店里！",
     "happy 今天真好！对了，晚饭吃什么？"),
    ("worry 那个，{loss}……请你回来，可以吗？", "sad {loss}不见了。我难过一小会儿，可以吗？",
     "yum {sweet}好甜。给大家也带一份吧。", "love 这口{sweet}最甜，给你留着。",
     "love 把今天写进日记里，可以吗？"),
    ("shake {loss}而已。……你没事就行。", "angry 啧。{loss}。你站着，别乱跑。",
     "shy {sweet}，太甜。……没说不要。", "nod 大的那份{sweet}给你。我不饿。",
     "shy 下周，也有空。就说一声。"),
    ("surprised 大新闻！{loss}当众出走！", "shake {loss}这件事，可不许说出去哦！",
     "yum 你听说了吗？这里的{sweet}有秘方！", "laugh {sweet}这么好吃，明天全镇都会知道！",
     "shy 今天的事，我谁也不告诉。独家的。"),
    ("explain 老规矩，{loss}要看好……咳，这次是我。", "shake 活到老学到老，{loss}也会长脚。",
     "yum 老规矩，{sweet}要小口小口地。……再来一口。", "nod 这{sweet}，让我想起从前。",
     "happy 添一条新规矩：每个月都出来一趟。"),
    ("surprised 啊，{loss}。……小场面，常有的事。", "shy {loss}在我手里，能待这么久已经不错了。",
     "nod {sweet}，我也略懂一点。写过三本书。", "yum 这{sweet}还可以。……我有点想哭。",
     "love 去过很多地方。今天，算是比较好的。最好的。"),
]  # fmt: skip


def line(speaker, words, girl=-1, motion=-1, voice=-1):
    return f"mission:showDialog({speaker},{girl},-1,{motion},{voice},'{words}')"


def told(words):
    return line("''", words)


def player(words):
    return line("'玩家'", words)


GLAD = "happy laugh wink cheer proud yum love".split()
TAKEN_ABACK = "shy surprised sad angry shake worry".split()


def her(said, spot, girl):
    motion, words = said.split(" ", 1)
    number = MOTIONS.index(named(motion.replace("_", " ")))
    voice = 2 if motion in GLAD else 3 if motion in TAKEN_ABACK else 1
    return line("mission.nowppbean:getName()", words.format(**spot._asdict()), girl, number, voice)


def scenes_of(girl, place):
    spot, lines = SPOTS[place], GIRLS[girl]
    losing, enjoying = (lines[2 * scene + (place + scene + 1) % 2] for scene in range(2))
    yield [
        f"mission:changeBG('bg{place}',0)",
        f"mission:playMusic('{spot.music}')",
        told(spot.arrival[0]),
        her(ARRIVALS[girl][place], spot, girl),
        player(spot.arrival[1]),
    ]
    yield [
        "mission:playSound('puff')",
        told(spot.mishap[0]),
        her(losing, spot, girl),
        player(spot.mishap[1]),
        told(spot.mishap[2]),
    ]
    yield [
        "mission:playSound('twinkle')",
        told(spot.treat[0]),
        player(spot.treat[1]),
        her(enjoying, spot, girl),
        her(lines[4], spot, girl),
    ]


def shop_scene(spot):
    trader, cry = spot.trader
    return [told("回去的路上，有人朝你们招了招手。"), line(f"'{trader}'", cry), "mission:showshop()", player("逛得差不多了，我们回店里吧。")]


def main(folder):
    def write(name, calls):
        body = "\n".join(["", *calls, "mission:hideDialog()", "mission:endScript(script)"])
        (folder / f"{name}.lua").write_text(framed(name, body))

    folder.mkdir(parents=True, exist_ok=True)
    for place, spot in enumerate(SPOTS):
        write(f"{spot.script}_x_4", shop_scene(spot))
        for girl in range(len(GIRLS)):
            for number, calls in enumerate(scenes_of(girl, place), 1):
                write(f"{spot.script}_{girl}_{number}", calls)


if __name__ == "__main__":
    main(Path(sys.argv[1]))
