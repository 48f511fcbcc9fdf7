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

    /// <summary>The digits of the new value.</summary>
    [Layout] HalvoDigitController _valueAnimation = null!;

    [Layout] UiRect _effectRoot = null!;
    [Layout] SkillCardEffectHelper _auraPrefab = null!;
    [Layout] SkillCardEffectHelper _firePrefab = null!;
    [Layout] SkillCardEffectHelper _backShinePrefab = null!;
    [Layout] SkillCardEffectHelper _spiralPrefab = null!;

    /// <summary>Around the best cards.</summary>
    [Layout] SceneObject _sparkRoot = null!;

    [Layout] UiRect _skillValueRoot = null!;

    /// <summary>Stands in the place of the value on cards that have none.</summary>
    [Layout] SceneObject _withoutValue = null!;
    [Layout] Image _skillValueTypeIcon = null!;
    [Layout] Sprite? _skillValueTypePower = null;
    [Layout] Sprite? _skillValueTypeTechnique = null;
    [Layout] Sprite? _skillValueTypeHeal = null;
    [Layout] Sprite[] _valueNormalSprites = [];
    [Layout] Sprite[] _valueBuffSprites = [];
    [Layout] Sprite[] _valueDebuffSprites = [];
    [Layout] Sprite[] _valueCalcPlusSprites = [];
    [Layout] Sprite[] _valueCalcMinusSprites = [];
    [Layout] Image _calcValueSign = null!;
    [Layout] Sprite _calcValueSignPlusSprite = null!;
    [Layout] Sprite _calcValueSignMinusSprite = null!;

    /// <summary>White while the value changes.</summary>
    [Layout] Graphic[] _ignoreValueAnimatonGraphics = [];
    [Layout] HalvoDigitController _valueMain = null!;
    [Layout] HalvoDigitController _calcValue = null!;
    [Layout] CanvasGroup _valueGroup = null!;
    [Layout] CanvasGroup _calcGroup = null!;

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
