/*
 * Carries a passive effect and finds its battle text through the label master.
 */
namespace Halvo.Models.Data;

public class PassiveEffectData
{
    [PackedKey(1)] public PassiveEffect.Type type { get; set; }
    [PackedKey(2)] public int? count { get; set; }

    /// <summary>No passive effect.</summary>
    public const int PASSIVE_EFFECT_TYPE_NO_VALUE = 0;

    /// <summary>
    /// Filled at the first read, empty text included, so set type before then.
    /// </summary>
    private string? _invokeDescription;

    /// <summary>Empty when the effect's kind has no text.</summary>
    public string invokeDescription =>
        _invokeDescription ??= PassiveEffectLabelMasterData.TryGet(out var label, type) ? label.invokeDescription ?? "" : "";

    public bool GetShouldPlayFlyingTextMotion() => invokeDescription.Length > 0;
}
