/*
 * Groups motion effect series under a setId, distinct from the row's id.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public partial class SkillMotionEffectSetData : MasterRowLong<SkillMotionEffectSetData>
{
    public int setId { get; set; }
    public List<int> motionEffectSeriesIds { get; set; }
}
