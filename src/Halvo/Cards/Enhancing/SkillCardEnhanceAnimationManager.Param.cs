using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

public sealed partial class SkillCardEnhanceAnimationManager
{
    /// <param name="skillCardBefore">The card as it was.</param>
    /// <param name="skillCardAfter">The card as it is.</param>
    /// <param name="isLevelMax">The new level is the last one.</param>
    /// <param name="materialParams">What was consumed.</param>
    public sealed class Param(SkillCardData skillCardBefore, SkillCardData skillCardAfter, bool isLevelMax, List<SkillCardEnhanceAnimationMaterial.Param> materialParams)
    {
        public SkillCardData skillCardBefore { get; } = skillCardBefore;

        public SkillCardData skillCardAfter { get; } = skillCardAfter;

        public bool isLevelMax { get; } = isLevelMax;

        public List<SkillCardEnhanceAnimationMaterial.Param> materialParams { get; } = materialParams;

        public SkillData skill => skillCardBefore.skillMasterData!;

        /// <summary>The values of the old and of the new level, the most important last.</summary>
        public List<SkillEffectForDisplayData> linesBefore { get; } = Sorted(skillCardBefore);

        public List<SkillEffectForDisplayData> linesAfter { get; } = Sorted(skillCardAfter);

        static List<SkillEffectForDisplayData> Sorted(SkillCardData card) =>
            [.. (card.skillEffectMasterData?.skillEffectForDisplayList ?? []).OrderByDescending(static entry => entry.labelMaster?.sortOrder ?? 0)];
    }
}
