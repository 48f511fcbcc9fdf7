/*
 * Stores a motion pattern as text; SkillData refers to it by motionPatternId.
 */
namespace Halvo.Models.Data;

public partial class SkillMotionPatternData : MasterRow<SkillMotionPatternData>
{
    public string data { get; set; }
}
