/*
 * Supplies the wording and order of a skill's values: SkillEffectForDisplayData puts prefixText
 * and postfixText around a number, and SkillEffectMasterData sorts by sortOrder.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class SkillEffectLabelMasterData : MasterRow<SkillEffectLabelMasterData>
{
    public string label { get; set; }
    public int sortOrder { get; set; }
    /// <summary>
    /// Left out for zero and negative values, so a negative number shows just its own minus sign.
    /// </summary>
    public string prefixText { get; set; }
    public string postfixText { get; set; }
    public Skill.ValueType skillValueType { get; set; }
    public Skill.IconType skillIconType { get; set; }
    public bool isHidden { get; set; }
}

/// Neither a table nor an answer carries it.
public class SkillEffectLabelTextMasterData : Identifiable
{
    public int id { get; set; }
    public BattleCharacter.SkillEffectType type { get; set; }
    public string invokeDescription { get; set; }
    public List<int> motionEffectSeriesIds { get; set; }
}
