namespace Halvo;

/// <summary>The map that the title opens with.</summary>
public sealed class TitleAnimationOp01 : AfterEffectsAnimation;
