/*
 * Four packaged images are decoded both by decodePlainPng and by libpng, and the pixels have to
 * match byte for byte. Shortened or altered files have to give an empty result.
 */
#include "engine/draw/plain_png.h"

#include <gtest/gtest.h>
#include <png.h>

#include <cstring>

#include "engine/host/files.h"

namespace game {

TEST(PlainPng, DecodesLikeTheLibraryAndRefusesDamagedFiles) {
  for (const char* name : {"NUI/ui.png", "bg/family_kitchen.png", "bg/emblem_tea.png", "tex/blueprint_paper.png"}) {
    std::string file = Files::read(Files::packaged + name).value();
    png_image image{.version = PNG_IMAGE_VERSION};
    ASSERT_TRUE(png_image_begin_read_from_memory(&image, file.data(), file.size()));
    image.format = PNG_FORMAT_RGBA;
    Pixels expected(int(image.width), int(image.height));
    // The negative stride makes libpng store the bottom row first, the row order that
    // decodePlainPng is compared in.
    ASSERT_TRUE(png_image_finish_read(&image, nullptr, expected.data.data(), -expected.width * 4, nullptr));

    const Pixels read = decodePlainPng(file);
    ASSERT_EQ(read.data.size(), expected.data.size()) << name;
    EXPECT_EQ(std::memcmp(read.data.data(), expected.data.data(), read.data.size() * sizeof(Pixel)), 0) << name;
    EXPECT_TRUE(decodePlainPng(std::string_view(file).substr(0, file.size() - 20)).empty());
    // One flipped bit is enough; this comes last because it spoils the file for the checks above.
    file[file.size() / 2] ^= 1;
    EXPECT_TRUE(decodePlainPng(file).empty());
  }
}

}  // namespace game
