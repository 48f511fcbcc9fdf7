/*
 * Defines passive effects, their levels and the labels shown on invocation. A level row finds its
 * effect through passiveEffectMasterId.
 */
namespace Halvo.Models.Data;

public class PassiveEffectMasterData : MasterRow<PassiveEffectMasterData>
{
    public string name { get; set; }
    public PassiveEffect.BackgroundColor backgroundColor { get; set; }
}

public class PassiveEffectLevelMasterData : MasterRow<PassiveEffectLevelMasterData>
{
    /// <summary>
    /// Battle items store the id of this level row, so reaching the effect's name takes two
    /// lookups.
    /// </summary>
    public int passiveEffectMasterId { get; set; }
    public int level { get; set; }
    public string description { get; set; }
    public int recommendEvalValue { get; set; }
}

public partial class PassiveEffectLabelMasterData : MasterRow<PassiveEffectLabelMasterData>
{
    public PassiveEffect.Type type { get; set; }
    public string invokeDescription { get; set; }
}
