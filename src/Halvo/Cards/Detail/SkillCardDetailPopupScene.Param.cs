using Halvo.Models.Data;

namespace Halvo;

public sealed partial class SkillCardDetailPopupScene
{
    /// <summary>A card of the player, or a skill as such.</summary>
    public sealed class Param
    {
        public delegate void OnFinishUpgrade();

        public SkillData? skillData { get; set; }

        /// <summary>For a bare skill; null = 1.</summary>
        public int? skillLevel { get; set; }

        public Skill.ValueType skillValueType { get; set; } = Skill.ValueType.None;

        public int? skillValue { get; set; }

        public SkillCardData? skillCardData { get; set; }

        /// <summary>The card has been enhanced.</summary>
        public OnFinishUpgrade? onChange { get; set; }

        public ProductData.OnCloseDetail? onClose { get; set; }

        public bool disableEnhance { get; set; }

        public bool disableDetach { get; set; }

        /// <summary>Does not tell who holds the card.</summary>
        public bool disableEquip { get; set; }

        /// <summary>In whose hands the card is shown.</summary>
        public CharacterNormalData? character { get; set; }

        public bool showCharaBonusHighlight { get; set; } = true;

        /// <summary>A bare skill can be looked at in its highest level, too.</summary>
        public bool enableMaxLevelButton { get; set; }
    }
}
