#include "engine/sound/Sound.h"

#include <SDL.h>
#include <SDL_mixer.h>
#include <fcntl.h>
#include <unistd.h>

#include <algorithm>
#include <cmath>
#include <limits>

#include "engine/LogSystem.h"
#include "engine/Owned.h"
#include "engine/time/Loop.h"

namespace vextor {
namespace {

constexpr int sampleRate = AudioClip::sampleRate, stereo = 2;
constexpr int bytesPerSecond = sampleRate * stereo * sizeof(int16_t);
constexpr int bufferSamples = 512;  // 12 ms: a click is heard in the frame of its tap

bool OpenDevice() {
  constexpr int noChanges = 0;                    // the library converts, so that bytesPerSecond holds on every device
  SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");  // without a window nobody would see the event made of a Ctrl-C
  if (SDL_InitSubSystem(SDL_INIT_AUDIO) != 0) return false;
  if (Mix_OpenAudioDevice(sampleRate, AUDIO_S16SYS, stereo, bufferSamples, nullptr, noChanges) == 0) return true;
  SDL_QuitSubSystem(SDL_INIT_AUDIO);
  return false;
}

/// Without a sound card, the system's libraries write a line for each device that they have tried.
bool Quietly(bool (*attempt)()) {
  const int errors = dup(STDERR_FILENO), nowhere = open("/dev/null", O_WRONLY | O_CLOEXEC);
  if (errors >= 0) dup2(nowhere, STDERR_FILENO);
  const bool succeeded = attempt();
  dup2(errors, STDERR_FILENO);
  close(errors);
  close(nowhere);
  return succeeded;
}

SDL_RWops* ReaderOf(std::string_view bytes) { return SDL_RWFromConstMem(bytes.data(), static_cast<int>(bytes.size())); }

}  // namespace

struct AudioClip::Samples {
  std::string packed;  // what `stream` reads from, or the bare samples of `decoded`
  Owned<Mix_Music, Mix_FreeMusic> stream;
  Owned<Mix_Chunk, Mix_FreeChunk> decoded;
};

AudioClip::AudioClip(std::unique_ptr<Samples> samples, float length) : samples_(std::move(samples)), length_(length) {}

AudioClip::AudioClip(AudioClip&&) = default;

AudioClip::~AudioClip() = default;

Result<AudioClip> AudioClip::Decode(std::string_view bytes) {
  if (const auto open = Mixer::Instance().Open(); !open) return open.error();
  auto samples = std::make_unique<Samples>();
  samples->decoded.reset(Mix_LoadWAV_RW(ReaderOf(bytes), SDL_TRUE));
  if (!samples->decoded) return Fail("not a sound: {0}", Mix_GetError());
  const float length = static_cast<float>(samples->decoded->alen) / bytesPerSecond;
  return AudioClip(std::move(samples), length);
}

Result<AudioClip> AudioClip::Stream(std::string_view bytes) {
  if (const auto open = Mixer::Instance().Open(); !open) return open.error();
  auto samples = std::make_unique<Samples>(std::string(bytes));
  samples->stream.reset(Mix_LoadMUS_RW(ReaderOf(samples->packed), SDL_TRUE));
  if (!samples->stream) return Fail("not a sound: {0}", Mix_GetError());
  const auto length = static_cast<float>(Mix_MusicDuration(samples->stream.get()));
  return AudioClip(std::move(samples), length);
}

Result<AudioClip> AudioClip::OfSamples(std::string pairs) {
  if (const auto open = Mixer::Instance().Open(); !open) return open.error();
  auto samples = std::make_unique<Samples>(std::move(pairs));
  std::string& bytes = samples->packed;
  samples->decoded.reset(Mix_QuickLoad_RAW(reinterpret_cast<Uint8*>(bytes.data()), static_cast<Uint32>(bytes.size())));
  if (!samples->decoded) return Fail("not a sound: {0}", Mix_GetError());
  const float length = static_cast<float>(bytes.size()) / bytesPerSecond;
  return AudioClip(std::move(samples), length);
}

void AudioSource::Start(SharedClip clip, int repeats) {
  Stop();
  clip_ = std::move(clip);
  if (!clip_) return;
  endsAt_ = repeats == endless ? std::numeric_limits<double>::infinity() : Time::Now(TimeBase::Real) + clip_->Length();

  Mixer& mixer = Mixer::Instance();
  if (mixer.loudspeaker_ == Loudspeaker::Absent) return;
  if (Mix_Music* stream = clip_->samples_->stream.get()) {
    mixer.streaming_ = this;
    Volume(volume_);
    Mix_PlayMusic(stream, repeats);
  } else {
    const int channel = mixer.TakeChannel(this);
    Volume(volume_);
    Mix_PlayChannel(channel, clip_->samples_->decoded.get(), repeats);
  }
}

void AudioSource::Stop() {
  if (!clip_) return;
  endsAt_ = 0;
  pausedAt_.reset();
  Mixer& mixer = Mixer::Instance();
  if (mixer.streaming_ == this) {
    Mix_HaltMusic();
    mixer.streaming_ = nullptr;
  } else if (const auto channel = mixer.ChannelOf(this)) {
    Mix_HaltChannel(*channel);
    mixer.channels_[*channel] = nullptr;
  }
}

bool AudioSource::Playing() const { return pausedAt_ || Time::Now(TimeBase::Real) < endsAt_; }

void AudioSource::Pause(bool paused) {
  if (!Playing() || paused == pausedAt_.has_value()) return;
  const double now = Time::Now(TimeBase::Real);
  endsAt_ += now - pausedAt_.value_or(now);
  pausedAt_ = paused ? std::optional(now) : std::nullopt;
  const Mixer& mixer = Mixer::Instance();
  if (mixer.streaming_ == this) {
    if (paused) {
      Mix_PauseMusic();
    } else {
      Mix_ResumeMusic();
    }
  }
  if (const auto channel = mixer.ChannelOf(this)) {
    if (paused) {
      Mix_Pause(*channel);
    } else {
      Mix_Resume(*channel);
    }
  }
}

void AudioSource::Volume(float volume) {
  volume_ = std::clamp(volume, 0.f, 1.f);
  const auto level = static_cast<int>(std::lround(volume_ * MIX_MAX_VOLUME));
  const Mixer& mixer = Mixer::Instance();
  if (mixer.streaming_ == this) Mix_VolumeMusic(level);
  if (const auto channel = mixer.ChannelOf(this)) Mix_Volume(*channel, level);
}

Mixer::~Mixer() {
  if (!open_) return;
  Mix_CloseAudio();
  Mix_Quit();
  SDL_QuitSubSystem(SDL_INIT_AUDIO);
}

Result<> Mixer::Open() {
  if (!open_ && loudspeaker_ == Loudspeaker::Present) {
    open_ = Quietly(OpenDevice);
    if (!open_) LogSystem::Warn("no sound: {0}", Mix_GetError());
  }
  if (open_) return {};

  // The library decodes only for an open device, so silence is a device too.
  loudspeaker_ = Loudspeaker::Absent;
  SDL_SetHintWithPriority(SDL_HINT_AUDIODRIVER, "dummy", SDL_HINT_OVERRIDE);
  open_ = OpenDevice();
  SDL_ResetHint(SDL_HINT_AUDIODRIVER);
  if (!open_) return Fail("no sound: {0}", Mix_GetError());
  return {};
}

std::optional<int> Mixer::ChannelOf(const AudioSource* source) const {
  const auto found = std::ranges::find(channels_, source);
  if (found == channels_.end()) return std::nullopt;
  return static_cast<int>(found - channels_.begin());
}

int Mixer::TakeChannel(const AudioSource* source) {
  if (!ChannelOf(nullptr)) {
    channels_.push_back(nullptr);
    Mix_AllocateChannels(static_cast<int>(channels_.size()));
  }
  const int channel = *ChannelOf(nullptr);
  channels_[channel] = source;
  return channel;
}

}  // namespace vextor
