// The camera's two blurs. Both work on a small copy of the picture, so that they cost a frame little.
#pragma once

namespace vextor {

class Bitmap;
struct FocusBlur;

void Streak(Bitmap& picture, const FocusBlur& blur);
void Soften(Bitmap& picture);

}  // namespace vextor
