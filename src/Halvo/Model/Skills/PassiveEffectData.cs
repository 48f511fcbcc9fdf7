/*
 * Pairs a passive effect type with an optional count.
 */
namespace Halvo.Models.Data;

public partial class PassiveEffectData
{
    public PassiveEffect.Type type { get; set; }
    public int? count { get; set; }
}
