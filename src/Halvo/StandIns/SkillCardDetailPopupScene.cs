using System;
using Ardun.Scene;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Explains the skill in a plain popup.</summary>
public sealed class SkillCardDetailPopupScene : SceneRoot
{
    public static void Open(SceneManager sceneManager, Param param)
    {
        var skill = param.skillCardData?.skillMasterData ?? param.skillData;
        PopupUtil.ShowAlert(skill?.name ?? "", SkillEffectMasterData.Find(skill?.id, param.skillLevel ?? 1)?.explanation ?? "").OnClose(() => param.onClose?.Invoke());
    }

    public sealed class Param
    {
        public SkillData? skillData { get; set; }
        public int? skillLevel { get; set; }
        public Skill.ValueType skillValueType { get; set; }
        public int? skillValue { get; set; }
        public SkillCardData? skillCardData { get; set; }
        public Action? onChange { get; set; }
        public ProductData.OnCloseDetail? onClose { get; set; }
        public bool disableEnhance { get; set; }
        public bool disableDetach { get; set; }
        public bool disableEquip { get; set; }
        public CharacterNormalData? character { get; set; }
        public bool showCharaBonusHighlight { get; set; } = true;
        public bool enableMaxLevelButton { get; set; }
    }
}
