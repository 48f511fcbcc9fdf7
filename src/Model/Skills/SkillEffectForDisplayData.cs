namespace Halvo.Models.Data;

/// <summary>A labelled value of a skill's effect.</summary>
public class SkillEffectForDisplayData
{
    private SkillEffectLabelMasterData? _labelMaster;

    public int skillEffectLabelMasterId { get; set; }
    public int value { get; set; }

    public SkillEffectLabelMasterData? labelMaster => _labelMaster ??= SkillEffectLabelMasterData.Get(skillEffectLabelMasterId);

    public string GetDisplayString() => GetDisplayString(value);

    /// <summary>The prefix stands before positive values only.</summary>
    public string GetDisplayString(int displayValue) => labelMaster is { } label
        ? $"{(displayValue > 0 ? label.prefixText : "")}{displayValue}{label.postfixText}"
        : "";
}
