namespace Halvo;

/// <summary>Flames run over the screen until it is black. Whoever plays it holds the shield and changes the screen at its end.</summary>
public sealed class HalvoTransitionFire : AfterEffectsAnimation;
