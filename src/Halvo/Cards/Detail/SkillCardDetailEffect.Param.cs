using Halvo.Models.Data;

namespace Halvo;

public sealed partial class SkillCardDetailEffect
{
    /// <summary>What a line says.</summary>
    public sealed class Param
    {
        /// <param name="displayData">The labelled value.</param>
        /// <param name="isLearn">The skill has it only from the next level on.</param>
        public Param(SkillEffectForDisplayData displayData, bool isLearn)
        {
            var label = displayData.labelMaster!;
            (id, sortOrder, title) = (label.id, label.sortOrder, label.label);
            valueType = label.skillValueType == 0 ? Skill.ValueType.None : label.skillValueType;
            if (isLearn) (value, lvupValue) = ("なし", displayData.GetDisplayString());
            else (value, this.displayData) = (displayData.GetDisplayString(), displayData);
        }

        public int id { get; }

        public int sortOrder { get; }

        public Skill.ValueType valueType { get; }

        public string title { get; }

        public string value { get; private set; }

        public string lvupValue { get; set; } = "";

        public SkillEffectForDisplayData? displayData { get; }

        /// <summary>Tells the difference to the next level.</summary>
        public void SetLevelupString(SkillEffectForDisplayData levelupData)
        {
            lvupValue = "";
            if (displayData == null)
            {
                Debug.LogError("もとになるスキルがないのにレベルアップしている");
                return;
            }
            var difference = levelupData.value - displayData.value;
            if (difference == 0) return;
            var sign = difference > 0 && string.IsNullOrEmpty(levelupData.labelMaster?.prefixText) ? "+" : "";
            lvupValue = sign + levelupData.GetDisplayString(difference);
        }

        public void UpdateValue(int value) => this.value = displayData!.GetDisplayString(value);
    }
}
