// Makes sound files: sound RECIPE.txt OUT.ogg. A recipe with several takes makes OUT_TAKE.ogg for each.
#include <vorbis/vorbisenc.h>

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <iterator>
#include <stdexcept>

#include "synth.h"

namespace game::sound {

namespace {

// Binary mode keeps the bytes unchanged, and the empty braces stand for the end iterator. The
// message leaves the path out because main puts it in front.
std::string readFile(const std::string& path) {
  std::ifstream in(path, std::ios::binary);
  if (!in) throw std::runtime_error("cannot be read");
  return {std::istreambuf_iterator<char>(in), {}};
}

// Encoder of one Ogg Vorbis file. What is the same on both sides takes one channel.
class OggWriter {
 public:
  // The constructor does the whole job, headers and sound. The set-up order matters: state_ is
  // built from info_, and block_ from state_.
  OggWriter(const std::string& path, const Sound& sound) : out_(path, std::ios::binary) {
    const int channels = sound.left == sound.right ? 1 : 2;
    if (!out_) throw std::runtime_error("cannot write " + path);
    vorbis_info_init(&info_);
    if (vorbis_encode_init_vbr(&info_, channels, sampleRate, 0.4f) != 0)
      throw std::runtime_error("the encoder refuses");
    vorbis_comment_init(&comment_);
    vorbis_analysis_init(&state_, &info_);
    vorbis_block_init(&state_, &block_);
    ogg_stream_init(&stream_, 1);  // always the same number, so that equal recipes give equal files
    ogg_packet first, second, third;
    vorbis_analysis_headerout(&state_, &comment_, &first, &second, &third);
    // A decoder needs these three headers before any sound. The flush below forces out even a
    // part-filled page, so the sound starts on a new one.
    for (ogg_packet* packet : {&first, &second, &third}) ogg_stream_packetin(&stream_, packet);
    while (ogg_stream_flush(&stream_, &page_) != 0) writePage();
    write(sound);
  }

  // Frees in reverse order: state_ still points to info_, which therefore goes last.
  ~OggWriter() {
    ogg_stream_clear(&stream_);
    vorbis_block_clear(&block_);
    vorbis_dsp_clear(&state_);
    vorbis_comment_clear(&comment_);
    vorbis_info_clear(&info_);
  }

  OggWriter(const OggWriter&) = delete;
  OggWriter& operator=(const OggWriter&) = delete;

 private:
  std::ofstream out_;
  vorbis_info info_;
  vorbis_comment comment_;
  vorbis_dsp_state state_;
  vorbis_block block_;
  ogg_stream_state stream_;
  ogg_page page_;

  void write(const Sound& sound) {
    constexpr size_t piece = 4096;
    // 10000 samples go in as 4096, 4096 and 1808.
    for (size_t at = 0; at < sound.left.size(); at += piece) {
      size_t count = std::min(piece, sound.left.size() - at);
      float** sides = vorbis_analysis_buffer(&state_, int(count));
      std::copy_n(sound.left.begin() + long(at), count, sides[0]);
      if (info_.channels == 2) std::copy_n(sound.right.begin() + long(at), count, sides[1]);
      vorbis_analysis_wrote(&state_, int(count));
      encode();
    }
    // A count of zero marks the end. The encoder then gives out the samples it held back and marks
    // the last packet, so that its page is written even if it isn't full.
    vorbis_analysis_wrote(&state_, 0);
    encode();
  }

  // Has to follow each vorbis_analysis_wrote. One piece may yield no block or several, because the
  // encoder waits until it has enough samples.
  void encode() {
    while (vorbis_analysis_blockout(&state_, &block_) == 1) {
      vorbis_analysis(&block_, nullptr);
      vorbis_bitrate_addblock(&block_);
      ogg_packet packet;
      while (vorbis_bitrate_flushpacket(&state_, &packet) != 0) {
        ogg_stream_packetin(&stream_, &packet);
        while (ogg_stream_pageout(&stream_, &page_) != 0) writePage();
      }
    }
  }

  void writePage() {
    out_.write(reinterpret_cast<const char*>(page_.header), page_.header_len);
    out_.write(reinterpret_cast<const char*>(page_.body), page_.body_len);
  }
};

}  // namespace

}  // namespace game::sound

int main(int count, char** words) {
  if (count != 3) {
    std::cerr << "sound RECIPE.txt OUT.ogg\n";
    return 2;
  }
  try {
    using namespace game::sound;
    const std::filesystem::path out = words[2];
    for (const Recipe& recipe : readRecipe(readFile(words[1]))) {
      const std::string ending = recipe.take.empty() ? "" : "_" + recipe.take;
      // play runs before the constructor opens the file, so a failure there leaves an existing
      // file untouched. The temporary dies with the statement, which closes the file before the
      // next take.
      OggWriter(out.parent_path() / (out.stem().string() + ending + ".ogg"), play(recipe));
    }
  } catch (const std::exception& problem) {
    std::cerr << words[1] << ": " << problem.what() << "\n";
    return 1;
  }
}
