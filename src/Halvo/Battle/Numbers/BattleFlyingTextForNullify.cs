namespace Halvo;

/// <summary>Something could not harm him. Only its looks differ.</summary>
public sealed class BattleFlyingTextForNullify : BattleFlyingText;
