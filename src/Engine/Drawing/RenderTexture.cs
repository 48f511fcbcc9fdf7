namespace Engine;

/// <summary>A texture that cameras and blits draw into.</summary>
public sealed class RenderTexture(int width, int height, string name = "") : Texture(name, new TexturePage(width, height), 0, 0, width, height);
