using Engine;

namespace Halvo;

/// <summary>How a quick figure leaves pictures of itself behind.</summary>
public readonly record struct GhostSettings(float spawnRate, Color32 color, int maximumGhosts, float fadeSpeed, float textureFade);
