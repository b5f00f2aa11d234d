// The files of a layered character, one a line: model, motion, expression, physics, pose, settings. The character is
// then played.
#include "engine/layered/puppeteers.h"
#include "tests/fuzz/fuzzing.h"

// Takes six texts from the input line by line, in a fixed order, and plays the character built
// from the first. In each step motion and expression come first, then physics and pose, and
// update() closes the step. The settings are on the last line, so they are read after the play,
// and their hit areas are looked up on the finished puppet.
void game::decode(std::string_view bytes) {
  const auto nextFile = [&] {
    const std::string_view line = bytes.substr(0, bytes.find('\n'));
    // From "ab", a line break and "cd", the first call removes 3 bytes and the second min(3, 2) =
    // 2. Later calls return empty lines, so a missing file is read as an empty text.
    bytes.remove_prefix(std::min(line.size() + 1, bytes.size()));
    return line;
  };
  const auto puppet = make<Puppet>(LayeredData::read(nextFile()));
  MotionQueue motions;
  motions.start(LayeredMotion::read(nextFile()), MotionQueue::force);
  ExpressionQueue expressions;
  expressions.start(LayeredExpression::read(nextFile()));
  const auto physics = LayeredPhysics::read(nextFile());
  const auto pose = LayeredPose::read(nextFile());
  // Four steps of 0.1 go beyond the 0.3 that the sample's motion lasts, so its end is reached too.
  for (int frame = 0; frame < 4; ++frame) {
    motions.advance(*puppet, 0.1f);
    expressions.advance(*puppet, 0.1f);
    swing(*puppet, *physics, 0.1f);
    showOneOfEach(*puppet, *pose);
    puppet->update();
  }
  const auto settings = LayeredSettings::read(nextFile());
  for (const LayeredEntry& area : settings->hit_areas) puppet->boxOf(area.id);
}

std::map<std::string, std::string> game::samples() {
  // The pieces of the model join without a line break, because a break would end the file there.
  // The last piece opens with the break before the motion.
  return {{"small", R"({"canvas":[100,80],"params":{"A":[-1,1,0],"B":[0,1,1]},)"
                    R"("joints":[{"id":"a","at":[50,40],"moves":{"A":[[-1,-9,0,0,1,1],[1,9,2,2,1,2]]}},)"
                    R"({"id":"b","parent":"a","at":[0,5],"mirrored":true}],)"
                    R"("parts":[{"id":"p","joint":"b","sheet":1,"opacity":0.5,"mesh":[0,0,0,0,9,0,1,0,9,9,1,1],)"
                    R"("quads":[0,1,2,2],"bends":{"B":[[0,0,0,1,1,2,2]]},"fades":{"B":[[0,0],[1,1]]}}]})"
                    R"(
{"time":0.3,"curves":{"A":[[0],[0.1,1],[0.3]]},"parts":{"p":[[0,1],[0.2,0]]}}
{"add":{"A":0.5},"times":{"B":0.5},"set":{"B":0}}
[{"from":"A","to":"B","stiff":40,"damp":4,"scale":1}]
[["p","q"]]
{"model":"m","textures":["t"],"motions":{"g":[{"file":"f"}]},"hit_areas":[{"name":"n","id":"p"}],"init_param":[{"id":"A","val":1}]}
)"}};
}
