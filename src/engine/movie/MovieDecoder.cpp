/*
 * Decodes movies with the FFmpeg libraries, which read through callbacks on a C++ stream. Opening
 * a movie calls the source twice, once for a video track and once for an audio track, so that each
 * reads at its own place. The sound is decoded whole while opening; the pictures come in batches
 * from NextFrames, which converts each frame to a bitmap and gives it a time span. The track, the
 * converter and the time reached are kept between batches, so the calls must follow one another.
 */
#include "engine/movie/MovieDecoder.h"

extern "C" {
#include <libavcodec/avcodec.h>
#include <libavformat/avformat.h>
#include <libavutil/pixdesc.h>
#include <libswresample/swresample.h>
#include <libswscale/swscale.h>
}

#include <cstring>
#include <istream>
#include <mutex>

#include "engine/Owned.h"
#include "engine/draw/PictureHeader.h"
#include "engine/sound/Sound.h"

namespace vextor {
namespace {

// No playlists: they would have the library open whatever they name.
constexpr char containers[] = "mov,matroska,webm,ogg,avi,mpeg,mpegts";
constexpr int mostStreams = 8;  // what belongs to each may be packed, and take megabytes
constexpr int64_t mostPixels = PictureHeader::largestSide * PictureHeader::largestSide;
constexpr size_t largestBlock = size_t{8} * mostPixels;  // a frame of the deepest colours
constexpr size_t bytesPerPair = 2 * sizeof(int16_t);
// Twenty minutes of 16-bit stereo. ReadMovieSound compares before it appends, so the last piece
// may go beyond this.
constexpr size_t mostSoundBytes = size_t{20} * 60 * AudioClip::sampleRate * bytesPerPair;

template <class T, void (*release)(T**)>
void ReleaseThrough(T* handle) {
  // Only this local copy of the pointer is set to null; the owner's own is not touched.
  release(&handle);
}

/// For the library's functions that want the address of the pointer.
template <class T, void (*release)(T**)>
using Held = Owned<T, ReleaseThrough<T, release>>;

void ReleaseReader(AVIOContext* reader) {
  // Freeing the context leaves its buffer alone. The library may have replaced the one it was
  // given, so the current one is taken from the reader.
  av_freep(&reader->buffer);
  avio_context_free(&reader);
}

int ReadMovieBytes(void* opaque, uint8_t* buffer, int size) {
  auto& bytes = *static_cast<std::istream*>(opaque);
  const auto count = static_cast<int>(bytes.read(reinterpret_cast<char*>(buffer), size).gcount());
  // With 100 bytes left and 65536 asked for, this call returns 100 and the next one the end mark.
  // A plain 0 would not count as the end.
  return count > 0 ? count : AVERROR_EOF;
}

int64_t SeekMovieBytes(void* opaque, int64_t offset, int whence) {
  if (whence & AVSEEK_SIZE) return -1;  // the library then seeks the end
  auto& bytes = *static_cast<std::istream*>(opaque);
  // A read that ran into the end leaves the stream failed, and seekg would then do nothing.
  bytes.clear();
  return bytes.seekg(offset, whence == SEEK_SET   ? std::ios::beg
                             : whence == SEEK_CUR ? std::ios::cur
                                                  : std::ios::end)
      .tellg();
}

/// The decoded frames of a file's first stream of one kind.
class MovieTrack {
 public:
  Result<> Open(const MovieSource& source, AVMediaType kind) {
    constexpr int bufferSize = 1 << 16;
    bytes_ = source();
    if (!bytes_ || !*bytes_) return Fail("there is no such file");
    reader_.reset(avio_alloc_context(static_cast<uint8_t*>(av_malloc(bufferSize)), bufferSize, 0, bytes_.get(),
                                     ReadMovieBytes, nullptr, SeekMovieBytes));
    AVFormatContext* file = avformat_alloc_context();
    file->pb = reader_.get();
    file->format_whitelist = av_strdup(containers);
    file->max_streams = mostStreams;
    // On failure the library frees the context itself, so `file_` takes it over only afterwards.
    if (avformat_open_input(&file, "", nullptr, nullptr) < 0) return Fail("not a movie");
    file_.reset(file);
    if (avformat_find_stream_info(file, nullptr) < 0) return Fail("a broken movie");

    // With audio at 0 and video at 1 and 2, a video track keeps 1 and has the others discarded,
    // the second video too.
    for (AVStream* stream : std::span(file->streams, file->nb_streams)) {
      if (!stream_ && stream->codecpar->codec_type == kind) stream_ = stream;
      if (stream != stream_) stream->discard = AVDISCARD_ALL;
    }
    const AVCodec* codec = stream_ ? avcodec_find_decoder(stream_->codecpar->codec_id) : nullptr;
    if (!codec) return Fail("it has nothing that can be played");
    codec_.reset(avcodec_alloc_context3(codec));
    codec_->max_pixels = mostPixels;
    codec_->pkt_timebase = stream_->time_base;
    if (avcodec_parameters_to_context(codec_.get(), stream_->codecpar) < 0 ||
        avcodec_open2(codec_.get(), codec, nullptr) < 0)
      return Fail("a broken movie");
    return {};
  }

  /// Null at the end; valid until the next call. A damaged packet is passed over.
  const AVFrame* Next() {
    // A packet may yield no frame or several, so the decoder is emptied before it is fed again. At
    // the end of the file it gets a null packet once, which makes it give out the frames it still
    // holds back; when those are gone too, the result is null.
    while (avcodec_receive_frame(codec_.get(), frame_.get()) < 0) {
      if (allRead_) return nullptr;
      allRead_ = av_read_frame(file_.get(), packet_.get()) < 0;
      if (allRead_ || packet_->stream_index == stream_->index)
        avcodec_send_packet(codec_.get(), allRead_ ? nullptr : packet_.get());
      av_packet_unref(packet_.get());
    }
    return frame_.get();
  }

  double Length() const { return file_->duration > 0 ? static_cast<double>(file_->duration) / AV_TIME_BASE : INFINITY; }

  std::optional<double> TimeOf(const AVFrame& frame) const {
    if (frame.best_effort_timestamp == AV_NOPTS_VALUE) return {};
    const int64_t start = stream_->start_time == AV_NOPTS_VALUE ? 0 : stream_->start_time;
    // A timestamp of 5000 in a stream that starts at 2000 with a time base of 1/1000 gives 3
    // seconds. Subtracting as doubles keeps extreme values from overflowing.
    return (static_cast<double>(frame.best_effort_timestamp) - static_cast<double>(start)) * av_q2d(stream_->time_base);
  }

  double SecondsPerFrame() const {
    const AVRational rate = av_guess_frame_rate(file_.get(), stream_, nullptr);
    // A rate of 25/1 gives 0.04 seconds; an unknown rate counts as 30 frames a second.
    return rate.num > 0 && rate.den > 0 ? 1 / av_q2d(rate) : 1.0 / 30;
  }

 private:
  // The order matters: members are destroyed from the last to the first, so the file is closed
  // while its reader lives, and the reader goes before the stream it reads from.
  std::unique_ptr<std::istream> bytes_;
  Owned<AVIOContext, ReleaseReader> reader_;
  Held<AVFormatContext, avformat_close_input> file_;
  Held<AVCodecContext, avcodec_free_context> codec_;
  Held<AVPacket, av_packet_free> packet_{av_packet_alloc()};
  Held<AVFrame, av_frame_free> frame_{av_frame_alloc()};
  AVStream* stream_ = nullptr;
  bool allRead_ = false;
};

std::string ReadMovieSound(const MovieSource& source) {
  MovieTrack track;
  if (!track.Open(source, AVMEDIA_TYPE_AUDIO)) return {};
  // It is left without settings here: the first swr_convert_frame takes them from its two frames
  // and also allocates the output.
  const Held<SwrContext, swr_free> resampler(swr_alloc());
  std::string pairs;
  while (const AVFrame* frame = track.Next()) {
    const Held<AVFrame, av_frame_free> converted(av_frame_alloc());
    av_channel_layout_default(&converted->ch_layout, 2);
    converted->sample_rate = AudioClip::sampleRate;
    converted->format = AV_SAMPLE_FMT_S16;
    // A failed conversion ends the sound, and what came before it is kept.
    if (swr_convert_frame(resampler.get(), converted.get(), frame) < 0 || pairs.size() > mostSoundBytes) break;
    pairs.append(reinterpret_cast<const char*>(converted->data[0]), converted->nb_samples * bytesPerPair);
  }
  return pairs;
}

}  // namespace

// What NextFrames needs from one call to the next.
struct MovieDecoder::Pictures {
  /// Null for a frame that cannot be converted.
  std::shared_ptr<Bitmap> Convert(const AVFrame& frame) {
    // The decoder's limit is on the area alone, which a long and thin picture could still meet.
    if (std::max(frame.width, frame.height) > PictureHeader::largestSide) return nullptr;
    const auto format = static_cast<AVPixelFormat>(frame.format);
    // The old context is given up first, because the library either returns it again or frees it
    // and makes another when the size or format has changed.
    scaler.reset(sws_getCachedContext(scaler.release(), frame.width, frame.height, format, frame.width, frame.height,
                                      AV_PIX_FMT_RGB32, SWS_FAST_BILINEAR, nullptr, nullptr, nullptr));
    if (!scaler) return nullptr;
    const int* colors = sws_getCoefficients(frame.colorspace);
    // 1.0 in 16.16 fixed point, for contrast and saturation.
    constexpr int unchanged = 1 << 16;
    sws_setColorspaceDetails(scaler.get(), colors, frame.color_range == AVCOL_RANGE_JPEG, colors, 1, 0, unchanged,
                             unchanged);
    // Without buffers the frame gets new ones of the right size from the scaler; with the same
    // size the old ones are used again.
    if (padded->width != frame.width || padded->height != frame.height) av_frame_unref(padded.get());
    if (sws_scale_frame(scaler.get(), padded.get(), &frame) < 0) return nullptr;

    const bool seeThrough = av_pix_fmt_desc_get(format)->flags & AV_PIX_FMT_FLAG_ALPHA;
    auto picture = std::make_shared<Bitmap>(frame.width, frame.height);
    for (int y = 0; y < frame.height; ++y) {
      const std::span row(picture->Row(y), frame.width);
      // The library's rows may be longer than the picture's, so they are copied one by one, each
      // found through `linesize`.
      std::memcpy(row.data(), padded->data[0] + static_cast<ptrdiff_t>(y) * padded->linesize[0], row.size_bytes());
      // The top byte is alpha. Movies are shown opaque, even if their format carries transparency.
      if (seeThrough) std::ranges::for_each(row, [](Pixel& pixel) { pixel |= 0xFF000000; });
    }
    return picture;
  }

  MovieTrack track;
  Owned<SwsContext, sws_freeContext> scaler;
  // The converter writes whole blocks, so it gets a frame of the library's own, which has room for that.
  Held<AVFrame, av_frame_free> padded{av_frame_alloc()};
  // Where the last frame handed out ends, in seconds.
  double reached = 0;
};

MovieDecoder::MovieDecoder() : pictures_(std::make_unique<Pictures>()) {}

MovieDecoder::~MovieDecoder() = default;

Result<std::shared_ptr<MovieDecoder>> MovieDecoder::Open(const MovieSource& source) {
  // Both settings hold for the whole process, so they are made once, whichever thread opens the
  // first movie.
  static std::once_flag prepared;
  std::call_once(prepared, [] {
    av_log_set_level(AV_LOG_QUIET);
    av_max_alloc(largestBlock);  // the library decodes some frames by itself, to learn of what kind they are
  });
  std::shared_ptr<MovieDecoder> decoder(new MovieDecoder);
  if (const auto opened = decoder->pictures_->track.Open(source, AVMEDIA_TYPE_VIDEO); !opened) return opened.error();
  // A movie without usable sound still opens; its `sound` is just empty.
  decoder->sound = ReadMovieSound(source);
  return decoder;
}

double MovieDecoder::Length() const { return pictures_->track.Length(); }

std::vector<MovieFrame> MovieDecoder::NextFrames(size_t count) {
  constexpr double longestStill = 10;  // seconds; a later time is taken for damage
  MovieTrack& track = pictures_->track;
  double& reached = pictures_->reached;
  std::vector<MovieFrame> frames;
  while (frames.size() < count) {
    const AVFrame* frame = track.Next();
    const auto picture = frame ? pictures_->Convert(*frame) : nullptr;
    // The end and a frame that cannot be converted both cut the batch short, which the caller
    // takes for the end of the movie.
    if (!picture) break;
    const double claimed = track.TimeOf(*frame).value_or(reached);
    // At 25 frames a second with 2 reached, a claimed 500 lies beyond 12, so the frame runs from 2
    // to 2.04. A claimed 5 is accepted as a gap, and a frame without a time follows the last one
    // directly.
    const double from = claimed > reached + longestStill ? reached : claimed;
    reached = from + std::min(track.SecondsPerFrame(), longestStill);
    frames.push_back({from, reached, picture});
  }
  return frames;
}

}  // namespace vextor
