using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The face of a card in the battle's hand: its value is raised and lowered, and effects burn around it.</summary>
public sealed partial class SkillCardRenderTextureItemNew : SkillCardRenderTextureItemBase
{
    [Layout] Animator _animator = null!;
    [Layout] Image _background = null!;
    [Layout] BackgroundColorType _backgroundRed = new();
    [Layout] BackgroundColorType _backgroundGreenAndBlue = new();
    [Layout] BackgroundColorType _backgroundPurple = new();
    [Layout] Image _backgroundShine = null!;
    [Layout] Image _backgroundEffectShine = null!;
    [Layout] Sprite _backgroundShineNormal = null!;
    [Layout] Sprite _backgroundShineCharacter = null!;
    [Layout] SkillCardEffectIcons _effectIcons = null!;
    [Layout] SceneObject _apRoot = null!;
    [Layout] BattleSkillCardApBase _apBasePrefab = null!;
    [Layout] BattleSkillCardBlueApBase _blueApBasePrefab = null!;

    BattleSkillCardApBase _apBase = null!;
    BattleSkillCardBlueApBase? _blueApBase;
    Color _lastChangedColor = Color.White;

    /// <summary>Waits until the digits have settled.</summary>
    Color? _cachedColor;

    public override void UpdateLayout(SkillData skill, bool rarityStarVisible)
    {
        SetBackground(skill.mainColorType, skill.usableType, skill.rarity);
        _effectIcons.Show(skill);
        UpdateLayoutForTrigger(skill.triggerType);
        base.UpdateLayout(skill, rarityStarVisible);
    }

    public override void UpdateLayout(BattleCharacterSkillData characterSkill)
    {
        SetValueIcon(characterSkill.skillValueType);
        SetCalcValue(characterSkill.skillValue, characterSkill.effectedSkillValue);
        SetSkillValue(characterSkill.skillValue, characterSkill.effectedSkillValue);
        UpdateLayout(characterSkill.skill!, rarityStarVisible: false);
    }

    public override void SetColor(Color color)
    {
        _lastChangedColor = color;
        base.SetColor(color);
        _apBase.SetColor(color);
        _blueApBase?.SetColor(color);
        if (_isPlayingSkillValueAnimation) _cachedColor = color;
        else SetValueColor(color);
        _calcValueSign.RendererColor = color;
        _calcValue.color = color;
        _effectIcons.SetColor(color);
    }

    public override void SetApBaseEffectEnabled(bool enabled)
    {
        var cut = enabled ? "on" : "off";
        if (_apBase.currentCutName != cut || !_apBase.isPlaying) _apBase.Play(cut);
        if (enabled) _blueApBase?.PlayAnimation();
        else _blueApBase?.StopAnimation();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        (_valueGroup.Alpha, _calcGroup.Alpha) = (1, 0);
        _calcGroup.Object.Active = false;
        _apBase = SceneObject.Instantiate(_apBasePrefab, _apRoot);
        _apBase.Object.MoveToBack();
        SetApBaseEffectEnabled(false);
    }

    protected override void Format()
    {
        FinishValueChange();
        base.Format();
    }

    void SetBackground(Skill.MainColorType mainColorType, Skill.UsableType usableType, int rarity)
    {
        var colours = mainColorType switch
        {
            Skill.MainColorType.GreenTone or Skill.MainColorType.BlueTone => _backgroundGreenAndBlue,
            Skill.MainColorType.PurpleTone => _backgroundPurple,
            _ => _backgroundRed,
        };
        Show(_background, colours.GetSprite(usableType, rarity));
        var shine = usableType == Skill.UsableType.Character ? _backgroundShineCharacter : _backgroundShineNormal;
        Show(_backgroundShine, shine);
        Show(_backgroundEffectShine, shine);
    }

    void UpdateLayoutForTrigger(Skill.TriggerType triggerType)
    {
        var isPlain = triggerType == Skill.TriggerType.None;
        if (!isPlain && _blueApBase == null)
        {
            _blueApBase = SceneObject.Instantiate(_blueApBasePrefab, _apRoot);
            _blueApBase.Object.MoveToBack();
            _blueApBase.Placement.LocalPosition = _apBase.Placement.LocalPosition;
            _blueApBase.StopAnimation();
        }
        _apBase.Object.Active = isPlain;
        if (_blueApBase != null) _blueApBase.Object.Active = !isPlain;
    }

    static void Show(Image image, Sprite? sprite)
    {
        image.ReplaceSprite(sprite);
        image.SetNativeSize();
    }
}
