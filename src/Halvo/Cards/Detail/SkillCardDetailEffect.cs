using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>One value of a skill, and how much the next level adds.</summary>
public sealed class SkillCardDetailEffect : ChargeGaugeEffectBase
{
    const double Frame = 1 / 24.0;
    const float _textAreaWidthWithoutIcon = 142;
    const float _textAreaWidthWithIcon = 127;
    const float _textAreaXWithoutIcon = 106;
    const float _textAreaXWithIcon = 121;
    /// <summary>Before and behind the difference.</summary>
    const float DifferenceMargin = 16;
    const float LineHeight = 34, LargeHeight = 112, LargeMargin = 28;

    [Layout] Image _bg = null!;

    /// <summary>A plain line, one that the next level raises, and the plate of a single value.</summary>
    [Layout] Sprite[] _bgSprites = [];

    /// <summary>The light stays on the plate, whatever its shape.</summary>
    [Layout] ImageMask _lightMask = null!;

    [Layout] UiRect _valueRoot = null!;
    [Layout] Text _value = null!;
    [Layout] Text _lvupValue = null!;
    [Layout] CanvasGroup? _shineGroup = null;
    [Layout] SceneObject _rootWithoutIcon = null!;
    [Layout] Text _titleWithoutIcon = null!;
    [Layout] SceneObject _rootWithIcon = null!;
    [Layout] Text _titleWithIcon = null!;
    [Layout] Image _skillValueTypeIcon = null!;
    [Layout] Sprite? _skillValueTypePower = null;
    [Layout] Sprite? _skillValueTypeTechnique = null;
    [Layout] Sprite? _skillValueTypeHeal = null;

    Vector2 _lvupValueBaseAnchoredPosition;
    Sequence? _growing;
    bool _wasLarge;

    public SkillEffectForDisplayData? displayData { get; private set; }

    /// <summary>A single value has the room of several: its title lies above it. To be set before the data.</summary>
    public bool isLarge { get; set; }

    public string levelupText => _lvupValue.Object.Active ? _lvupValue.Value : "";

    /// <summary>How long the light takes over a line that can be raised.</summary>
    public float levelupAnimtionDuration { get; set; } = 1;

    public void Setup(Param param)
    {
        displayData = param.displayData;
        SetupInternal(param.valueType, param.title, param.value, param.lvupValue);
    }

    public void SetValueColor(Color color) => _value.Color = color;

    public void SetLevelup(string text)
    {
        var isRaised = text != "";
        _lvupValue.Value = text;
        _lvupValue.Object.Active = isRaised;
        _bg.ReplaceSprite(_bgSprites[isLarge ? 2 : isRaised ? 1 : 0]);
        _lightMask.Sprite = _bg.Sprite;
        Play(isRaised, levelupAnimtionDuration);
    }

    public void Prepare()
    {
        _lvupValue.Rect.AnchoredPosition = _lvupValueBaseAnchoredPosition;
        _lvupValue.Color = _lvupValue.Color.WithAlpha(1);
    }

    /// <summary>The difference draws back, flies onto the value and is lost in it: it stands at the right end, the value at the left one.</summary>
    public void PlayGrow()
    {
        _growing?.Kill();
        Prepare();
        var (text, endOfValue) = (_lvupValue.Rect, _value.PreferredWidth * _value.Rect.LocalScale.X);
        _growing = new Sequence()
            .Append(text.MoveXTo(text.X + 20, 9 * Frame))
            .Append(text.MoveXTo(endOfValue - _valueRoot.Width, 3 * Frame)).Join(_lvupValue.FadeTo(0, 3 * Frame).Ease(Ease.InCubic));
    }

    public void PlayShine()
    {
        if (_shineGroup == null) return;
        _shineGroup.Alpha = 1;
        _shineGroup.FadeTo(0, 3 * Frame);
    }

    /// <summary>A difference that still flies is there at once.</summary>
    public void Stop() => _growing?.Finish();

    protected override void OnCreate()
    {
        base.OnCreate();
        _lvupValueBaseAnchoredPosition = _lvupValue.Rect.AnchoredPosition;
    }

    void SetupInternal(Skill.ValueType valueType, string title, string value, string lvupValue)
    {
        var hasIcon = valueType != Skill.ValueType.None;
        _rootWithoutIcon.Active = !hasIcon;
        _rootWithIcon.Active = hasIcon;
        if (hasIcon)
        {
            var icon = valueType switch
            {
                Skill.ValueType.Power => _skillValueTypePower,
                Skill.ValueType.Technique => _skillValueTypeTechnique,
                Skill.ValueType.Heal => _skillValueTypeHeal,
                _ => null,
            };
            if (valueType is not (Skill.ValueType.Power or Skill.ValueType.Technique or Skill.ValueType.Heal)) Debug.LogError("不明なSkill.ValueType");
            _skillValueTypeIcon.ReplaceSprite(icon);
        }
        _titleWithoutIcon.Value = _titleWithIcon.Value = title;
        _value.Value = value;
        SetLevelup(lvupValue);
        var area = isLarge ? Rect.Width - 2 * LargeMargin : hasIcon ? _textAreaWidthWithIcon : _textAreaWidthWithoutIcon;
        _valueRoot.Width = area;
        _valueRoot.X = isLarge ? LargeMargin : hasIcon ? _textAreaXWithIcon : _textAreaXWithoutIcon;
        Enlarge();
        var width = _value.PreferredWidth + (lvupValue == "" ? 0 : _lvupValue.PreferredWidth + DifferenceMargin);
        _value.Rect.LocalScale = _lvupValue.Rect.LocalScale = new Vector3(width > area ? area / width : 1, 1, 1);
    }

    void Enlarge()
    {
        if (isLarge == _wasLarge) return;
        _wasLarge = isLarge;
        Rect.Height = isLarge ? LargeHeight : LineHeight;
        _valueRoot.Y = isLarge ? -16 : 0;
        (_value.Size, _lvupValue.Size) = isLarge ? (58, 30) : (20, 20);
        _titleWithoutIcon.Size = _titleWithIcon.Size = isLarge ? 21 : 16;
        foreach (var title in new[] { _rootWithoutIcon.Rect, _rootWithIcon.Rect }) title.OffsetMin = isLarge ? new Vector2(LargeMargin - 10, LargeHeight - 44) : Vector2.Zero;
    }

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
