using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Explains a skill. A card of the player can be enhanced here, and taken from whoever holds it.</summary>
public sealed partial class SkillCardDetailPopupScene : SceneRoot
{
    const int _detailRootSize = 544;
    const int _charaBonusHeight = 40;
    const int _enhanceHeight = 104;
    const double ShadeSeconds = 0.1;
    const float ShadeAlpha = 0.4f;

    /// <summary>Keeps touches away while something moves, loads or is asked of the server.</summary>
    readonly ShieldObject motion = new(ShieldObject.Type.None);

    [Layout] Image _shade = null!;
    [Layout] PopupCommonEffect _detailPopupEffect = null!;
    [Layout] SkillCardDetail _detail = null!;
    [Layout] UiRect _detailRoot = null!;
    [Layout] ButtonBase _detachButton = null!;
    [Layout] SceneObject _charaBonusRoot = null!;
    [Layout] Text _charaBonusText = null!;
    [Layout] SceneObject _charaBonusHighlight = null!;

    /// <summary>What moves down for the bonus.</summary>
    [Layout] List<UnderBonusItem> _underBonusItems = [];

    [Layout] SceneObject _levelChangeButton = null!;
    [Layout] Text _levelChangeBtnLabel = null!;

    /// <summary>Shown in place of the other at the highest level.</summary>
    [Layout] SceneObject _maxLevelArea = null!;
    [Layout] SceneObject _enhanceArea = null!;
    [Layout] Text _nextLevelText = null!;
    [Layout] SkillCardEnhanceGauge _enhanceGauge = null!;
    [Layout] List<RequiredSoul> _requiredSouls = [];
    [Layout] Text _money = null!;
    [Layout] PopupCommonEffect _confirmPopupEffect = null!;
    [Layout] UiRect _confirmRoot = null!;
    [Layout] SceneObject _consumeSoulsRoot = null!;

    /// <summary>The card, the coins, the souls.</summary>
    [Layout] List<SkillCardEnhanceConsumeItem> _consumeItems = [];

    /// <summary>Stands beside a single soul.</summary>
    [Layout] SceneObject _singleItemConsumeItemOffset = null!;
    [Layout] SceneObject _alert = null!;
    [Layout] ButtonBase _enhanceOkButton = null!;

    RenderingType _renderingType;
    Param _param = null!;
    bool levelSwitchLabel;
    bool isClosed;

    public enum RenderingType
    {
        SkillCardDetail = 0,
        EnhanceConfirm = 1,
        EnhanceAnimation = 2,
    }

    public static void Open(SceneManager sceneManager, Param param)
    {
        param.onClose = PopupRoom.Make(param.onClose);
        var loading = new ShieldObject(ShieldObject.Type.Clear);
        sceneManager.AddScene<SkillCardDetailPopupScene>(loading.Dispose, param);
    }

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        _param = (Param)sceneParam;
    }

    public override void InitAsync(Action onComplete)
    {
        _detailPopupEffect.Hide();
        _confirmPopupEffect.Hide();
        base.InitAsync(onComplete);
    }

    public override void StartScene()
    {
        base.StartScene();
        isClosed = false;
        // A page that lacks something can still be closed.
        Guard.Run(SetupUI);
        _shade.Color = _shade.Color.WithAlpha(0);
        _shade.FadeTo(ShadeAlpha, ShadeSeconds).Unscaled();
        OpenDetailPage();
    }

    public override bool TryClose()
    {
        switch (_renderingType)
        {
            case RenderingType.SkillCardDetail: Close(); break;
            case RenderingType.EnhanceConfirm: OnClickEnhanceCancel(); break;
            case RenderingType.EnhanceAnimation: break;
            default: throw new InvalidOperationException("Undefined RenderingType.");
        }
        return true;
    }

    [Layout] public void OnClickCancel() => Close();

    /// <summary>Other screens call it when they leave.</summary>
    public void Close()
    {
        if (isClosed) return;
        isClosed = true;
        if (!_detailPopupEffect.isOpen)
        {
            Remove();
            return;
        }
        motion.Enable(ShieldObject.Type.Clear);
        _shade.FadeTo(0, ShadeSeconds).Unscaled();
        _detailPopupEffect.Close().OnComplete(Remove).OnEnd(motion.Dispose);
    }

    protected override void Format()
    {
        isClosed = true;
        motion.Dispose();
        base.Format();
    }

    void Remove()
    {
        Guard.Run(() => _param.onClose?.Invoke());
        sceneManager.RemoveScene<SkillCardDetailPopupScene>();
    }

    void OpenDetailPage()
    {
        _renderingType = RenderingType.SkillCardDetail;
        motion.Enable(ShieldObject.Type.Clear);
        _detailPopupEffect.Open().OnEnd(motion.Dispose);
    }

    void SetupUI()
    {
        var (card, height) = (_param.skillCardData, _detailRootSize);
        var bonus = (_param.skillData is { } skill ? SkillCharacterBonusMasterData.Get(skill.id) : null) ?? card?.skillCharacterBonus;
        var hasBonus = !string.IsNullOrEmpty(bonus?.displayText);
        _charaBonusRoot.Active = hasBonus;
        if (hasBonus) _charaBonusText.Value = bonus!.displayText;
        else height -= _charaBonusHeight;
        foreach (var item in _underBonusItems) item.SetPosition(new(0, hasBonus ? -_charaBonusHeight : 0));

        var canEnhance = !_param.disableEnhance && card?.skillMasterData is { isCharacterSkill: false };
        var step = canEnhance ? SkillCardStep.Of(card!) : default;
        if (canEnhance) SetupEnhance(card!, step);
        else height -= _enhanceHeight;
        _enhanceArea.Active = canEnhance && step.next != null;
        _maxLevelArea.Active = canEnhance && step.next == null;
        var canLevelUp = step.next != null && step.CountGathered(card!.totalGotCount ?? 0) >= step.requiredCards;

        var isLightCard = _param.showCharaBonusHighlight && card?.IsCharaBonusEnabled() != false;
        _charaBonusHighlight.Active = isLightCard;
        _levelChangeButton.Active = _param.enableMaxLevelButton;
        levelSwitchLabel = false;
        _levelChangeBtnLabel.Value = "Lv.MAX";
        _detail.Initialize(_param.character, card, _param.skillData, canLevelUp, _param.skillLevel, _param.skillValueType, _param.skillValue, _param.disableEquip, isLightCard);
        _detailRoot.Height = height;
        _detachButton.SetInteractable(!_param.disableDetach);
        foreach (var line in _detail.detailEffects) SetupLine(line, card, isLightCard, canLevelUp);
    }

    /// <summary>In the right hands one value is better than the card's own.</summary>
    static void SetupLine(SkillCardDetailEffect line, SkillCardData? card, bool isLightCard, bool canLevelUp)
    {
        var bonus = isLightCard && card?.skillCharacterBonus != null ? card.effectedSkillEffectForDisplay : null;
        var isRaised = bonus != null && line.displayData?.skillEffectLabelMasterId == bonus.skillEffectLabelMasterId;
        if (isRaised)
        {
            var raised = new SkillCardDetailEffect.Param(bonus!, isLearn: false);
            // The next level is raised, too: what is promised is what will be added to the value that stands here.
            if (canLevelUp && SkillEffectMasterData.Find(card!.skillId, card.skillLevel + 1)?.skillEffectForDisplayList.Find(entry => entry.skillEffectLabelMasterId == raised.id) is { } next)
                raised.SetLevelupString(new SkillEffectForDisplayData { skillEffectLabelMasterId = next.skillEffectLabelMasterId, value = card.skillCharacterBonus!.Raise(next.value) });
            if (raised.valueType == card!.skillValueType && raised.valueType != Skill.ValueType.None && card.skillValue is { } value) raised.UpdateValue(value);
            line.Setup(raised);
        }
        line.SetValueColor(isRaised ? Const.HalvoOrange : Const.HalvoBlack);
    }

    [Layout]
    public void OnClickLevelChange()
    {
        levelSwitchLabel = !levelSwitchLabel;
        SwitchDisplayLevel(levelSwitchLabel);
    }

    void SwitchDisplayLevel(bool maxLevel)
    {
        var skillId = _param.skillData!.id;
        var first = SkillEffectMasterData.Find(skillId, 1);
        var (shown, level, value) = (first, 1, _param.skillValue);
        if (maxLevel)
        {
            shown = SkillEffectMasterData.GetMaxLevelData(skillId, out level);
            var label = value == null ? null : first?.skillEffectForDisplayList.Find(entry => entry.value == value)?.skillEffectLabelMasterId;
            value = shown?.skillEffectForDisplayList.FirstOrDefault(entry => entry.skillEffectLabelMasterId == label)?.value ?? value;
        }
        _detail.Initialize(_param.character, _param.skillCardData, shown?.skillData ?? _param.skillData, canLevelUp: false, level, _param.skillValueType, value, _param.disableEquip, isLightCard: false);
        _levelChangeBtnLabel.Value = maxLevel ? "Lv.1" : "Lv.MAX";
    }

    static string WithCommas(int number) => string.Format(CultureInfo.InvariantCulture, Const.ThreeDigitCommaFormat, number);

    static int HavingSouls(int soulId) => MyUserData.Instance!.userSouls.Find(soul => soul.soulId == soulId)?.havingAmount ?? 0;
}
