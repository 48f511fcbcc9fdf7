/*
 * Stores the motion effect data, as text, for one series and level.
 */
namespace Halvo.Models.Data;

public partial class SkillMotionEffectData : MasterRowLong<SkillMotionEffectData>
{
    public int motionEffectSeriesId { get; set; }
    public int level { get; set; }
    public string data { get; set; }
}
