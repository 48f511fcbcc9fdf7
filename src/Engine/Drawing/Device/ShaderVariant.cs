namespace Engine;

/// <summary>What a program does besides its shader.</summary>
/// <param name="Masks">Rectangles that cut off, evaluated for each pixel.</param>
/// <param name="Picture">The innermost of them multiplies by the alpha of a picture.</param>
/// <param name="CutOut">Faint pixels are left out altogether: for what is written into the stencil.</param>
readonly record struct ShaderVariant(int Masks, bool Picture, bool CutOut);
