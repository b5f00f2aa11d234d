/*
 * Checks how Particle2D reads a plist description and emits, moves and paints particles.
 * `description` merges a test's keys with defaults into XML, and `emitter` puts it with a picture
 * into the in-memory files and loads it into a new node. A test then runs whole frames with
 * onFrame, or stops the emitter, adds one particle and calls update and updatepaintnode itself, so
 * that its place can be worked out by hand.
 */
#include "anim/particles/particle_2d.h"

#include "engine/values/texts.h"
#include "tests/unit/animation_files.h"

namespace game {

struct Particle2DTest : AnimationFiles {
  using Keys = std::map<std::string, std::string>;

  // Ten particles a second that live for one second and don't move. `keys` replaces values; an empty value removes its
  // key.
  static std::string description(Keys keys) {
    // insert and emplace keep a key that is already there, so the caller's values win. These
    // defaults must precede the loops below, which would otherwise set the lifespan and both sizes
    // to 0.
    keys.insert({{"maxParticles", "10"},
                 {"particleLifespan", "1"},
                 {"duration", "-1"},
                 {"startParticleSize", "20"},
                 {"finishParticleSize", "-1"},
                 {"textureFileName", "spark.png"}});
    for (const std::string key : {"angle", "rotationStart", "rotationEnd", "speed", "maxRadius", "rotatePerSecond",
                                  "particleLifespan", "startParticleSize", "finishParticleSize"})
      keys.insert({{key, "0"}, {key + "Variance", "0"}});
    for (const std::string key : {"startColor", "startColorVariance", "finishColor", "finishColorVariance"})
      for (const char* channel : {"Red", "Green", "Blue", "Alpha"}) keys.emplace(key + channel, "0");
    for (const char* key : {"emitterType", "gravityx", "gravityy", "radialAcceleration", "radialAccelVariance",
                            "tangentialAcceleration", "tangentialAccelVariance", "minRadius"})
      keys.emplace(key, "0");
    std::string xml = "<plist><dict>";
    for (const auto& [key, value] : keys)
      if (!value.empty()) xml += "<key>" + key + "</key><string>" + value + "</string>\n";
    return xml + "</dict></plist>";
  }
  static Particle2D* emitter(const std::string& xml, const std::string& name = "effect") {
    files["Effect/spark.png"] = picture(20, 10);
    files[name] = xml;
    auto* made = addChild(nullptr, "car")->add<Particle2D>();
    made->initwithplist(name);
    return made;
  }
  static Vec2 middle(const Particle2D* one) {
    return (one->quads().vertices.at(0) + one->quads().vertices.at(2)) * 0.5f;
  }
};

// The counts fit steps of 0.03 s and a rate of maxParticles / particleLifespan. Ten a second gives
// 0.9 after three frames and 1.2 after the fourth, which shows the first particle. At 70 a second
// the sums are 2.1, 4.2, 6.3 and 8.4; the fourth step ends at 0.12 s, past the duration of 0.1 s,
// and still adds its two. A capacity of 2.9 counts as 2.
TEST_F(Particle2DTest, EmitsByRateCapacityAndDuration) {
  const struct {
    const char* name;
    Keys keys;
    std::vector<int> living;  // number of particles after each frame
  } cases[] = {
      {"one in 0.1 s", {}, {0, 0, 0, 1, 1, 1, 2}},
      {"the step past the duration still emits", {{"maxParticles", "70"}, {"duration", "0.1"}}, {2, 4, 6, 8, 8, 8}},
      {"the dead make room", {{"maxParticles", "2.9"}, {"particleLifespan", "0.07"}}, {0, 1, 2, 1, 1}},
      {"no life", {{"particleLifespan", "0"}}, {0, 0}},
      {"less than none", {{"particleLifespan", "-1"}}, {0, 0}},
      {"no room", {{"maxParticles", "0"}, {"particleLifespan", "0"}}, {0, 0}},
  };
  for (const auto& one : cases) {
    Particle2D* stars = emitter(description(one.keys));
    std::vector<int> living;
    while (living.size() < one.living.size()) stars->onFrame(), living.push_back(stars->quads().quads());
    EXPECT_EQ(living, one.living) << one.name;
  }
  EXPECT_TRUE(logged.empty());
}

TEST_F(Particle2DTest, KeepsColoursExactlyAndRestartsEmpty) {
  Particle2D* stars = emitter(description({}));
  const Pixel colours[] = {{0, 1, 2, 3}, {127, 128, 129, 130}, {252, 253, 254, 255}, {7, 70, 170, 7}};
  stars->setStartColor(colours[0]);
  stars->setStartColorVar(colours[1]);
  stars->setEndColor(colours[2]);
  stars->setEndColorVar(colours[3]);
  EXPECT_EQ(stars->getStartColor(), colours[0]);
  EXPECT_EQ(stars->getStartColorVar(), colours[1]);
  EXPECT_EQ(stars->getEndColor(), colours[2]);
  EXPECT_EQ(stars->getEndColorVar(), colours[3]);

  EXPECT_TRUE(stars->initWithTotalParticles(3));
  EXPECT_EQ(stars->getTotalParticles(), 3);
  stars->addParticles(2);
  stars->stopSystem();
  EXPECT_EQ(std::pair(stars->getParticleCount(), stars->isActive()), std::pair(2, false));
  // stopSystem keeps the two living particles, resetSystem drops them. At ten a second, 0.03 s
  // yields only 0.3 of a particle, so the count of 0 shows the emptying.
  stars->resetSystem();
  stars->update(0.03f);
  EXPECT_EQ(std::pair(stars->getParticleCount(), stars->isActive()), std::pair(0, true));
}

// Speed changes before place in each step. Thrown: the velocity becomes (100, -40), then (100,
// -80), which leads to (25, -10) and (50, -30). Radial and tangential pushes have no direction at
// the origin, so they act from the second step on: 25 + 0.25 * 140 = 60. Type 1 circles instead:
// after half its life the radius is down from 100 to 50 and the angle is 90 degrees.
TEST_F(Particle2DTest, MovesParticlesByEmitterType) {
  const struct {
    const char* name;
    Keys keys;
    Vec2 place;  // of the first particle, after two steps of 0.25 s
  } cases[] = {
      {"thrown", {{"speed", "100"}, {"gravityy", "-160"}}, {50, -30}},
      {"pushed out from the second step on",
       {{"speed", "100"}, {"angle", "90"}, {"radialAcceleration", "160"}},
       {0, 60}},
      {"pushed round", {{"speed", "100"}, {"tangentialAcceleration", "160"}}, {50, 10}},
      {"spirals in", {{"emitterType", "1"}, {"maxRadius", "100"}, {"rotatePerSecond", "180"}}, {0, -50}},
      {"keeps its circle", {{"emitterType", "1"}, {"maxRadius", "100"}, {"minRadius", "-1"}}, {-100, 0}},
  };
  for (const auto& one : cases) {
    Particle2D* stars = emitter(description(one.keys));
    // Stopped first, so that the updates emit nothing themselves and the first quad is the
    // particle added by hand.
    stars->stopSystem();
    stars->addParticles(1);
    stars->update(0.25f);
    stars->update(0.25f);
    stars->updatepaintnode();
    EXPECT_LT((middle(stars) - one.place).length(), 0.01f) << one.name;
  }
}

TEST_F(Particle2DTest, FadesShrinksAndLeavesFreeParticlesBehind) {
  Particle2D* stars =
      emitter(description({{"startColorRed", "3"}, {"startColorAlpha", "1"}, {"finishParticleSize", "0"}}));
  stars->stopSystem();
  stars->setOpacityModifyRGB(true);
  stars->addParticles(1);
  // Moved after the emission: a free particle stays where it was born, which is -70 as seen from
  // the node. RELATIVE then binds the same particle to the node.
  stars->node->setPosition({70, 0});
  stars->update(0.5f), stars->updatepaintnode();
  // Halfway through its life. Red 3 is limited to 1 before it fades to 0.5, and is then multiplied
  // by the alpha of 0.5.
  EXPECT_EQ(stars->quads().colours[0], (Colour{0.25f, 0, 0, 0.5f}));
  // 20 wide and 10 high, as the picture is twice as wide as high.
  EXPECT_EQ(stars->quads().vertices[0], (Vec2{-70 - 10, -5}));
  stars->setPositionType(Particle2D::RELATIVE);
  stars->updatepaintnode();
  EXPECT_EQ(middle(stars), Vec2());
}

TEST_F(Particle2DTest, LoadingAnotherFileDropsTheLivingParticles) {
  Particle2D* stars = emitter(description({}));
  // Only ten fit. If they outlived the change, they would exceed the new capacity of three.
  stars->addParticles(99);
  EXPECT_EQ(stars->getParticleCount(), 10);
  files["small"] = description({{"maxParticles", "3"}});
  stars->initwithplist("small");
  stars->onFrame();
  EXPECT_EQ(stars->getParticleCount(), 0);
}

TEST_F(Particle2DTest, ItsPictureMayBeEmbeddedInTheDescription) {
  const std::string packed =
      "H4sIAAAAAAACA+sM8HPn5ZLiYmBg4PX0cAkC0sxAzMQBJBh2yFseA1L8ni6O\n"
      "IRVzkn/8/2/PLMDMIP6B9XfzFD1nkBJPVz+XdU4JTQATrxonSAAAAA==";  // a picture of 3 x 2 pixels
  EXPECT_EQ(emitter(description({{"textureFileName", ""}, {"textureImageData", packed}}))->getTexture()->width(), 3);
}

TEST_F(Particle2DTest, ADamagedDescriptionIsLoggedOnce) {
  const std::string sound = description({});
  // The first text must occur in the logged message. An empty one always does, so the description
  // cut in half is only checked for its file name.
  const std::pair<std::string, std::string> cases[] = {
      {"", sound.substr(0, sound.size() / 2)},
      {"no property list", replaced(sound, "plist", "list")},
      {"twice", replaced(sound, "<key>gravityx", "<key>gravityy")},
      {"\"speed\" is missing", description({{"speed", ""}})},
      {"sourcePositiony", description({{"sourcePositionx", "1"}})},
      {"angle", description({{"angle", "steep"}})},
      {"speed", description({{"speed", "1e99"}})},
      {"emitterType", description({{"emitterType", "0.0"}})},
      {"no room", description({{"maxParticles", "2000000000"}})},
      {"gzip", description({{"textureFileName", ""}, {"textureImageData", "AAAA"}})},
  };
  for (const auto& [fault, xml] : cases) {
    SCOPED_TRACE(fault);
    logged.clear();
    // Each description gets a file name of its own, while the two cars of a case share theirs and
    // must cause one message together.
    const std::string name = "damaged" + std::to_string(std::hash<std::string>()(xml));
    for (int car = 0; car < 2; ++car) {
      Particle2D* stars = emitter(xml, name);
      for (int frame = 0; frame < 9; ++frame) stars->onFrame();
      EXPECT_EQ(stars->getParticleCount(), 0);
    }
    ASSERT_EQ(logged.size(), 1u);
    EXPECT_NE(logged[0].find(name), name.npos) << logged[0];
    EXPECT_NE(logged[0].find(fault), name.npos) << logged[0];
  }
}

}  // namespace game
