// The system's window: shows the screen's pixels, and passes on what the player does to Input and Device.
#pragma once

#include <SDL.h>

#include <optional>
#include <span>

#include "engine/Owned.h"
#include "engine/draw/Bitmap.h"

namespace vextor {

class NativeWindow {
 public:
  /// Throws std::runtime_error when there is no display.
  NativeWindow(const std::string& title, Vec2 size);

  Vec2 PixelSize() const;

  /// Passes on all that has happened, with positions on a screen of `screenSize` that fills the window.
  void Poll(Vec2 screenSize);

  /// Hidden, minimised or in the background: nobody sees what it shows.
  bool Hidden() const { return paused_ || (opened_ && (SDL_GetWindowFlags(window_.get()) & SDL_WINDOW_HIDDEN)); }

  bool HasPicture() const { return opened_; }

  /// The first picture opens the window. Does nothing when nothing has changed and the window still shows the picture.
  void Present(const Bitmap& screen, std::span<const Rect> changed);

 private:
  struct Video {
    Video();
    Video(const Video&) = delete;
    ~Video();
  };

  void PassOnInput(const SDL_Event& event, Vec2 screenSize, Vec2 pixelsPerPoint);
  void PassOnNotice(const SDL_Event& event);
  void FollowTyping(Vec2 pixelsPerPoint);
  void PresentPlainly(const Bitmap& screen, std::span<const Rect> changed);

  Video video_;
  Owned<SDL_Window, SDL_DestroyWindow> window_;
  Owned<SDL_Renderer, SDL_DestroyRenderer> renderer_;  // none where the window takes plain pixels
  Bitmap stretched_;                                   // and then the screen in the window's size, if that differs
  Owned<SDL_Texture, SDL_DestroyTexture> texture_;
  Vec2 textureSize_;
  std::optional<Rect> typingField_;
  bool opened_ = false, outdated_ = true, paused_ = false;
};

}  // namespace vextor
