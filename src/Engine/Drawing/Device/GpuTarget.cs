namespace Engine;

/// <summary>A part of something that can be drawn into, in real pixels.</summary>
readonly record struct GpuTarget(uint Framebuffer, int X, int Y, int Width, int Height, TexturePage? Page = null);
