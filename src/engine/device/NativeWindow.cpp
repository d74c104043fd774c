#include "engine/device/NativeWindow.h"

#include <utility>

#include "engine/device/Device.h"
#include "engine/device/Input.h"
#include "engine/draw/Canvas.h"

// For the leak check of the check build: SDL leaves the state of D-Bus alone, since others in a process may share it.
extern "C" const char* __lsan_default_suppressions() { return "leak:libdbus-1.so"; }
extern "C" const char* __lsan_default_options() { return "print_suppressions=0"; }

namespace vextor {
namespace {

constexpr float pinchPerNotch = 1.1f;

template <class T>
T* Opened(T* handle) {
  if (!handle) throw std::runtime_error(Format("cannot open a window: {0}", SDL_GetError()));
  return handle;
}

Vec2 At(int x, int y) { return {static_cast<float>(x), static_cast<float>(y)}; }

SDL_Rect Whole(Rect rect) {
  return {static_cast<int>(rect.x), static_cast<int>(rect.y), static_cast<int>(rect.width),
          static_cast<int>(rect.height)};
}

std::optional<Key> KeyOf(SDL_Keycode code) {
  switch (code) {
    case SDLK_AC_BACK: return Key::Escape;
    case SDLK_KP_ENTER: return Key::Enter;
    case SDLK_LEFT: return Key::Left;
    case SDLK_RIGHT: return Key::Right;
    case SDLK_UP: return Key::Up;
    case SDLK_DOWN: return Key::Down;
    case SDLK_HOME: return Key::Home;
    case SDLK_END: return Key::End;
    default: return code > 0 && code <= SDLK_DELETE ? std::optional(Key{code}) : std::nullopt;
  }
}

bool ControlIn(int modifiers) { return modifiers & (KMOD_CTRL | KMOD_GUI); }

}  // namespace

NativeWindow::Video::Video() {
  SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
  SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");
  SDL_SetHint(SDL_HINT_ANDROID_TRAP_BACK_BUTTON, "1");
  SDL_SetHint(SDL_HINT_IME_SHOW_UI, "1");
  SDL_SetHint(SDL_HINT_ORIENTATIONS, "LandscapeLeft LandscapeRight");
  SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1");
  if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) Opened<void>(nullptr);
  // When no display answers, SDL falls back on a driver whose windows nobody can see or close.
  if (!SDL_GetHint(SDL_HINT_VIDEODRIVER) && SDL_GetCurrentVideoDriver() == std::string_view("offscreen")) {
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
    SDL_SetError("no display answers");
    Opened<void>(nullptr);
  }
}

NativeWindow::Video::~Video() {
  SDL_QuitSubSystem(SDL_INIT_VIDEO);
  if (SDL_WasInit(0) == 0) SDL_Quit();
}

NativeWindow::NativeWindow(const std::string& title, Vec2 size) {
  // X11 takes plain pixels; asking it for OpenGL would only delay the start, most of all without a graphics card.
  const bool plain = std::string_view(SDL_GetCurrentVideoDriver()) == "x11";
  if (plain) SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
  const bool desktop = Device::Facts().platform == PlatformKind::Desktop;
  const Uint32 frame = desktop ? SDL_WINDOW_RESIZABLE | SDL_WINDOW_HIDDEN : SDL_WINDOW_FULLSCREEN_DESKTOP;
  window_.reset(Opened(SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, size.x, size.y,
                                        frame | SDL_WINDOW_ALLOW_HIGHDPI)));
  if (!plain) renderer_.reset(Opened(SDL_CreateRenderer(window_.get(), -1, 0)));
  SDL_StopTextInput();
}

Vec2 NativeWindow::PixelSize() const {
  int width = 0, height = 0;
  SDL_GetWindowSizeInPixels(window_.get(), &width, &height);
  return At(std::max(width, 1), std::max(height, 1));
}

void NativeWindow::Poll(Vec2 screenSize) {
  int width = 0, height = 0;
  SDL_GetWindowSize(window_.get(), &width, &height);
  const Vec2 pixelsPerPoint{screenSize.x / std::max(width, 1), screenSize.y / std::max(height, 1)};
  FollowTyping(pixelsPerPoint);
  for (SDL_Event event; SDL_PollEvent(&event);) {
    PassOnInput(event, screenSize, pixelsPerPoint);
    PassOnNotice(event);
  }
}

void NativeWindow::FollowTyping(Vec2 pixelsPerPoint) {
  if (typingField_ == Input::Instance().TypingField()) return;
  typingField_ = Input::Instance().TypingField();
  if (!typingField_) return SDL_StopTextInput();
  const SDL_Rect field = Whole(Transform::Of({}, pixelsPerPoint).Inverse()(*typingField_));
  SDL_SetTextInputRect(&field);
  SDL_StartTextInput();
}

void NativeWindow::PassOnInput(const SDL_Event& event, Vec2 screenSize, Vec2 pixelsPerPoint) {
  Input& input = Input::Instance();
  const auto touch = [&](PointerPhase phase) {
    input.Feed({phase, Vec2{event.tfinger.x, event.tfinger.y} * screenSize}, event.tfinger.fingerId);
  };
  const auto click = [&](PointerPhase phase) {
    const Vec2 position = At(event.button.x, event.button.y) * pixelsPerPoint;
    if (event.button.button == SDL_BUTTON_LEFT) input.Feed({phase, position});
    if (event.button.button == SDL_BUTTON_RIGHT) input.Feed({phase, position, PointerButton::Secondary});
  };
  switch (event.type) {
    case SDL_FINGERDOWN: return touch(PointerPhase::Down);
    case SDL_FINGERMOTION: return touch(PointerPhase::Move);
    case SDL_FINGERUP: return touch(PointerPhase::Up);
    case SDL_MOUSEBUTTONDOWN: return click(PointerPhase::Down);
    case SDL_MOUSEBUTTONUP: return click(PointerPhase::Up);
    case SDL_MOUSEMOTION: return input.Feed({PointerPhase::Move, At(event.motion.x, event.motion.y) * pixelsPerPoint});
    case SDL_MOUSEWHEEL:
      if (ControlIn(SDL_GetModState())) {
        return input.pinch.Emit(input.PointerPosition(), std::pow(pinchPerNotch, event.wheel.preciseY));
      }
      return input.wheel.Emit(input.PointerPosition(), {event.wheel.preciseX, -event.wheel.preciseY});
    case SDL_KEYDOWN:
    case SDL_KEYUP:
      if (const auto key = KeyOf(event.key.keysym.sym)) {
        input.Feed(KeyEvent{.key = *key,
                            .down = event.type == SDL_KEYDOWN,
                            .repeated = event.key.repeat != 0,
                            .control = ControlIn(event.key.keysym.mod),
                            .shift = (event.key.keysym.mod & KMOD_SHIFT) != 0});
      }
      return;
    case SDL_TEXTINPUT: return input.typed.Emit(event.text.text);
    case SDL_TEXTEDITING: return input.composing.Emit(event.edit.text);
  }
}

void NativeWindow::PassOnNotice(const SDL_Event& event) {
  Device& device = Device::Instance();
  const auto pause = [&](bool paused) {  // a phone tells it twice, of the application and of its window
    if (std::exchange(paused_, paused) != paused) device.pauseChanged.Emit(paused);
  };
  switch (event.type) {
    case SDL_APP_WILLENTERBACKGROUND: return pause(true);
    case SDL_APP_DIDENTERFOREGROUND: return pause(false);
    case SDL_APP_LOWMEMORY: return device.lowMemory.Emit();
    case SDL_RENDER_DEVICE_RESET: textureSize_ = {}; return;
    case SDL_QUIT: return Device::Quit();
    case SDL_WINDOWEVENT: break;
    default: return;
  }
  switch (event.window.event) {
    case SDL_WINDOWEVENT_SIZE_CHANGED:
    case SDL_WINDOWEVENT_EXPOSED: outdated_ = true; return;
    case SDL_WINDOWEVENT_MINIMIZED: return pause(true);
    case SDL_WINDOWEVENT_MAXIMIZED:
    case SDL_WINDOWEVENT_RESTORED: return pause(false);
    case SDL_WINDOWEVENT_FOCUS_GAINED: return device.focusChanged.Emit(true);
    case SDL_WINDOWEVENT_FOCUS_LOST: Input::Instance().ReleaseAll(); return device.focusChanged.Emit(false);
  }
}

/// Only what has changed is stretched, copied and sent to the display.
void NativeWindow::PresentPlainly(const Bitmap& screen, std::span<const Rect> changed) {
  SDL_Surface* const surface = SDL_GetWindowSurface(window_.get());
  if (!surface) return;
  const Vec2 size = At(surface->w, surface->h);
  const Rect all{0, 0, screen.Size().x, screen.Size().y}, window{0, 0, size.x, size.y};
  if (std::exchange(outdated_, false)) changed = {&all, 1};
  const bool stretches = size != screen.Size();
  if (stretches && stretched_.Size() != size) stretched_ = Bitmap(surface->w, surface->h);

  std::vector<SDL_Rect> parts;
  for (Rect area : changed) {
    if (stretches) {
      const Transform toWindow = Transform::Of({}, {size.x / all.width, size.y / all.height});
      area = toWindow(area.Grown(1)).Grown(1);  // a pixel shades its neighbours
      area = Rect{std::floor(area.x), std::floor(area.y), std::ceil(area.width), std::ceil(area.height)}.Intersection(
          window);
      Canvas(stretched_).Clip(area).Draw(screen, window);
    }
    const Bitmap& shown = stretches ? stretched_ : screen;
    const SDL_Rect part = parts.emplace_back(Whole(area));
    auto* const corner =
        static_cast<uint8_t*>(surface->pixels) + part.y * surface->pitch + part.x * surface->format->BytesPerPixel;
    SDL_ConvertPixels(part.w, part.h, SDL_PIXELFORMAT_XRGB8888, shown.Row(part.y) + part.x,
                      shown.Width() * sizeof(Pixel), surface->format->format, corner, surface->pitch);
  }
  if (!parts.empty()) SDL_UpdateWindowSurfaceRects(window_.get(), parts.data(), static_cast<int>(parts.size()));
}

void NativeWindow::Present(const Bitmap& screen, std::span<const Rect> changed) {
  if (!std::exchange(opened_, true)) SDL_ShowWindow(window_.get());
  if (!renderer_) return PresentPlainly(screen, changed);
  const Rect all{0, 0, screen.Size().x, screen.Size().y};
  if (textureSize_ != screen.Size()) {
    texture_.reset(SDL_CreateTexture(renderer_.get(), SDL_PIXELFORMAT_XRGB8888, SDL_TEXTUREACCESS_STREAMING,
                                     screen.Width(), screen.Height()));
    SDL_SetTextureScaleMode(texture_.get(), SDL_ScaleModeLinear);
    textureSize_ = screen.Size();
    changed = {&all, 1};
  }
  for (const Rect area : changed) {
    const SDL_Rect part = Whole(area);
    SDL_UpdateTexture(texture_.get(), &part, screen.Row(part.y) + part.x, screen.Width() * sizeof(Pixel));
    outdated_ = true;
  }
  if (!std::exchange(outdated_, false)) return;
  SDL_RenderCopy(renderer_.get(), texture_.get(), nullptr, nullptr);
  SDL_RenderPresent(renderer_.get());
}

}  // namespace vextor
