/*
 * Maps a situation id to the motion effect series it uses.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public partial class SkillMotionCommonEffectData : MasterRowLong<SkillMotionCommonEffectData>
{
    public List<int> motionEffectSeriesIds { get; set; }
    public int situationId { get; set; }
}
