namespace Halvo;

/// <summary>The yellow ground and the light of a value that rises.</summary>
public sealed class GearUpEffect : ChargeGaugeEffectBase;
