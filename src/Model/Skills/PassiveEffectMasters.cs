/*
 * Holds the master rows for passive effects: the kinds, their levels and their battle labels.
 * PassiveEffectData finds its text through the label lookup.
 */
using System.Diagnostics.CodeAnalysis;

namespace Halvo.Models.Data;

/// <summary>A kind of passive effect that gear can carry.</summary>
public class PassiveEffectMasterData : MasterRow<PassiveEffectMasterData>
{
    public string name { get; set; }
    public PassiveEffect.BackgroundColor backgroundColor { get; set; }
}

/// <summary>
/// One level of a kind, tied to it by passiveEffectMasterId.
/// </summary>
public class PassiveEffectLevelMasterData : MasterRow<PassiveEffectLevelMasterData>
{
    public int passiveEffectMasterId { get; set; }
    public int level { get; set; }
    public string description { get; set; }
    public int recommendEvalValue { get; set; }
}

/// <summary>The text that flies up when a passive effect shows in battle.</summary>
public class PassiveEffectLabelMasterData : MasterRow<PassiveEffectLabelMasterData>
{
    public PassiveEffect.Type type { get; set; }
    public string invokeDescription { get; set; }

    /// <summary>
    /// Goes through the rows in order, so the first of several with the same type wins. Without a
    /// match it returns false and null, which callers must check for.
    /// </summary>
    public static bool TryGet([NotNullWhen(true)] out PassiveEffectLabelMasterData? masterData, PassiveEffect.Type passiveEffectType)
    {
        foreach (var row in MasterData.passiveeffectlabelmasters)
            if (row.type == passiveEffectType)
            {
                masterData = row;
                return true;
            }
        masterData = null;
        return false;
    }
}
