using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Ardun;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A card is enhanced: what it costs flies into it, its values grow, its level rises. The clip beside it calls the four steps.</summary>
public sealed class SkillCardEnhanceAnimationManager : Component, IUiComponent
{
    const float SkipTime = 0.4f;

    [Layout] Canvas _canvas = null!;
    [Layout] Canvas _backgroundCanvas = null!;
    [Layout] ClipPlayer _animation = null!;

    /// <summary>An arrangement for each number of materials.</summary>
    [Layout] List<MaterialPosition> _materialPositions = [];

    [Layout] List<SkillCardEnhanceAnimationMaterial> _enhanceMaterials = [];
    [Layout] HalvoSkillCardBase _card = null!;
    [Layout] HalvoSkillCardBase _cardShine = null!;
    [Layout] UiRect _infoRoot = null!;
    [Layout] Text _skillName = null!;
    [Layout] Text _levelBefore = null!;
    [Layout] HalvoDigitController _levelAfter = null!;
    [Layout] HalvoDigitController _levelAfterShine = null!;
    [Layout] Image _levelMaxAfter = null!;
    [Layout] Image _levelMaxAfterShine = null!;
    [Layout] List<SkillCardDetailEffect> _detailEffects = [];

    Param? _param;
    bool _isPlayEnhanceComplete;
    bool _isFinish;
    Action? _onFinish;

    public void Setup(Param param)
    {
        _param = param;
        var before = param.skillCardBefore;
        foreach (var card in new[] { _card, _cardShine })
        {
            card.UpdateLayout(param.skill, rarityStarVisible: true);
            card.UpdateSkillValue(before.skillValueType, before.skillValueBase);
        }
        SetMaterialsPosition(param.materialParams.Count);
        for (var i = 0; i < Math.Min(param.materialParams.Count, _enhanceMaterials.Count); i++) _enhanceMaterials[i].Setup(param.materialParams[i]);
        _skillName.Value = param.skill.name;
        _levelBefore.Value = string.Create(CultureInfo.InvariantCulture, $"Lv.{before.skillLevel}");
        _levelAfter.number = _levelAfterShine.number = param.skillCardAfter.skillLevel;
        _levelAfter.Object.Active = _levelAfterShine.Object.Active = !param.isLevelMax;
        _levelMaxAfter.Object.Active = _levelMaxAfterShine.Object.Active = param.isLevelMax;
        ShowLines(param.linesBefore, isRaised: true);
        _infoRoot.Y = param.linesAfter.Count switch { 0 => -52, <= 2 => -26, _ => 0 };
    }

    public void Play(Action onFinish)
    {
        _canvas.Enabled = _backgroundCanvas.Enabled = true;
        (_onFinish, _isPlayEnhanceComplete, _isFinish) = (onFinish, false, false);
        foreach (var line in _detailEffects) line.Prepare();
        _animation.SampleWithNormalizedTime(0);
        // Without its clip the animation is over at once.
        if (!_animation.Play()) OnFinish();
    }

    /// <summary>Darkens the screen already.</summary>
    public void Prepare() => _backgroundCanvas.Enabled = true;

    public void Hide() => _canvas.Enabled = _backgroundCanvas.Enabled = false;

    /// <summary>Once to the new level, twice to the end.</summary>
    [Layout]
    public void OnClickSkip()
    {
        if (_isPlayEnhanceComplete)
        {
            if (_isFinish) return;
            _animation.Stop();
            _animation.SampleWithNormalizedTime(1);
            OnFinish();
            return;
        }
        foreach (var material in _enhanceMaterials) material.Stop();
        foreach (var line in _detailEffects) line.Stop();
        _animation.Play();
        _animation[_animation.Clip!.Name]!.NormalizedTime = SkipTime;
        _animation.Sample();
        OnEnhanceComplete();
    }

    [Layout]
    public void OnStartAnimation()
    {
        foreach (var material in _enhanceMaterials) material.Prepare();
        BaseScene.PlaySe("se_skillcard_open");
    }

    [Layout]
    public void OnFusionStart()
    {
        foreach (var material in _enhanceMaterials)
            if (material.Object.Active) material.PlayFusion();
        foreach (var line in _detailEffects)
            if (line.Object.Active) line.PlayGrow();
        BaseScene.PlaySe("se_skillcard_item_gathered");
    }

    [Layout]
    public void OnEnhanceComplete()
    {
        if (_isPlayEnhanceComplete) return;
        _isPlayEnhanceComplete = true;
        if (_param != null)
        {
            ShowLines(_param.linesAfter, isRaised: false);
            _card.UpdateSkillValue(_param.skillCardAfter.skillValueType, _param.skillCardAfter.skillValueBase);
        }
        BaseScene.PlaySe("se_skillcard_up");
        SoundData.Play(SoundData.SkillGearItemSe.SkillLevelUp);
    }

    [Layout]
    public void OnFinish()
    {
        if (_isFinish) return;
        _isFinish = true;
        _onFinish?.Invoke();
    }

    protected override void OnCreate()
    {
        _cardShine.SetMaterial(SkillCardEnhanceAnimationMaterial.WhiteShape);
        foreach (var line in _detailEffects) line.levelupAnimtionDuration = 0.5f;
    }

    /// <param name="entries">The values of a level.</param>
    /// <param name="isRaised">With what the new level adds; without it the lines flash.</param>
    void ShowLines(List<Models.Data.SkillEffectForDisplayData> entries, bool isRaised)
    {
        for (var i = 0; i < _detailEffects.Count; i++)
        {
            var line = _detailEffects[i];
            line.Object.Active = i < entries.Count;
            if (i >= entries.Count) continue;
            var shown = new SkillCardDetailEffect.Param(entries[i], isLearn: false);
            if (isRaised && _param!.linesAfter.Find(entry => entry.skillEffectLabelMasterId == shown.id) is { } next) shown.SetLevelupString(next);
            line.Setup(shown);
            if (!isRaised) line.PlayShine();
        }
    }

    void SetMaterialsPosition(int count)
    {
        if (_materialPositions.Find(arrangement => arrangement._positions.Count == count) is not { } found)
        {
            Debug.LogError("想定されていない個数を指定していますよ:" + count);
            return;
        }
        for (var i = 0; i < _enhanceMaterials.Count; i++)
        {
            _enhanceMaterials[i].Object.Active = i < count;
            if (i < count) _enhanceMaterials[i].SetAnchor(found._positions[i]);
        }
    }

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
