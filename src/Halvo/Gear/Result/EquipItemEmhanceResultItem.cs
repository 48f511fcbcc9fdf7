/*
 * Plays how a piece gains points and levels, or shows the result at once. Setup must come first,
 * as it stores the param that the other methods read and draws the state before. ShowAndPlay
 * starts a routine that counts the points and passes the levels; PlayResult then builds a sequence
 * of flashes, values and passive effects that ends in onComplete. Setup and SetComplete both call
 * Stop before they draw, so that nothing still running writes over them.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The piece under the hammer: points count up, levels pass, and what it gained flies into its values.</summary>
public sealed class EquipItemEmhanceResultItem : BaseScript, IUiComponent
{
    const double CountSeconds = 1.5;

    [Layout] UiRect _itemRoot = null!;
    [Layout] SceneObject _thumbnailRoot = null!;
    [Layout] Image _itemFlash = null!;
    [Layout] Text _name = null!;
    [Layout] UiRect _lvRoot = null!;
    [Layout] Text _lv = null!;
    [Layout] UiRect _lvupLabelRoot = null!;
    [Layout] SceneObject _statusRoot = null!;
    [Layout] EnhanceBatleItemStatusItem _defence = null!;
    [Layout] EnhanceBatleItemStatusItem _power = null!;
    [Layout] EnhanceBatleItemStatusItem _technique = null!;
    [Layout] BattleItemExpGauge _expGauge = null!;
    [Layout] SceneObject _passiveEffectRoot = null!;
    [Layout] List<PassiveEffectThumbnail> _passiveEffectThumbnail = [];
    [Layout] GearHammer _hammer = null!;

    ItemThumbnail? _thumbnail;
    EquipItemEnhanceRenderingScene.Param _param = null!;
    Routine? playing;
    Sequence? _sequence;

    public void Setup(EquipItemEnhanceRenderingScene.Param param)
    {
        // Stored before anything is drawn, since ShowPoints reads the gear from it and not from an
        // argument.
        _param = param;
        Stop();
        var before = param.beforeItem;
        _name.Value = before.battleItemData!.name;
        ShowThumbnail(before);
        _itemRoot.LocalScale = _lvRoot.LocalScale = System.Numerics.Vector3.One;
        _itemFlash.Color = Color.White.WithAlpha(0);
        // Takes back what an earlier play may have left: the label switched on, and the passive
        // effects in place of the values.
        _lvupLabelRoot.Object.Active = _passiveEffectRoot.Active = false;
        _statusRoot.Active = true;
        foreach (var row in new[] { _defence, _power, _technique }) row.Rest();
        SetupDisplay(before, before.level);
        ShowPoints(before.level, before.levelExperiencePoint);
        // The list counts from 0, the slots of a piece from 1.
        for (var i = 0; i < _passiveEffectThumbnail.Count; i++) _passiveEffectThumbnail[i].SetData(before, i + 1);
        _hammer.Rest();
    }

    public void ShowAndPlay(Action onComplete) => playing = StartRoutine(CoShowAndPlay(onComplete));

    /// <summary>The result at once, without telling anybody.</summary>
    public void SetComplete()
    {
        Stop();
        var after = _param.afterItem;
        ShowThumbnail(after);
        SetupDisplay(after, after.level);
        ShowPoints(after.level, after.levelExperiencePoint);
        _lvupLabelRoot.Object.Active = after.level > _param.beforeItem.level;
        _lvupLabelRoot.LocalScale = System.Numerics.Vector3.One;
        for (var i = 0; i < _passiveEffectThumbnail.Count; i++) _passiveEffectThumbnail[i].SetData(after, i + 1);
        _hammer.Rest();
    }

    protected override void OnDestroy()
    {
        _sequence?.Kill();
        base.OnDestroy();
    }

    IEnumerator CoShowAndPlay(Action onComplete)
    {
        BaseScene.PlaySe("se_skillcard_open");
        var (before, gear) = (_param.beforeItem, _param.beforeItem.battleItemData!);
        var (points, level, max) = (before.levelExperiencePoint, before.level, gear.GetMaxLevel());
        // Points are a running total, not those within a level; the tween writes the variable and
        // the loop below only reads it.
        var count = Tweens.To(() => points, value => points = value, points + _param.additionalExp, CountSeconds).Ease(Ease.InQuad);
        BaseScene.PlaySe("se_gear_gage");
        _hammer.Begin();
        while (count.IsPlaying)
        {
            // At most one level a frame, so that each is seen. If a frame jumps over two limits,
            // the second level follows in the next frame.
            if (level < max && points > gear.GetExperiencePointsNeededAtLevel(level + 1)) SetupDisplay(before, ++level);
            ShowPoints(level, points);
            yield return null;
        }
        // The last points come faster than the levels could pass.
        while (level < max && points > gear.GetExperiencePointsNeededAtLevel(level + 1)) SetupDisplay(before, ++level);
        ShowPoints(level, points);
        PlayResult(onComplete);
    }

    void PlayResult(Action onComplete)
    {
        var (before, after) = (_param.beforeItem, _param.afterItem);
        BaseScene.PlaySe("se_skillcard_up");
        _sequence = new Sequence().Append(ItemRootFlash());
        if (after.level > before.level)
        {
            SoundData.Play(SoundData.SkillGearItemSe.GearLevelUp);
            _sequence.Join(LevelupFlash());
        }
        _sequence
            .Join(_lvRoot.ScaleTo(1.2f, 0.2).Ease(Ease.OutBack)).Append(_lvRoot.ScaleTo(1, 0.1).Ease(Ease.InQuad))
            .Call(() =>
            {
                // The old piece with the new level: each row shows its old value with the gain
                // beside it, ready to be merged.
                SetupDisplay(before, after.level);
                ShowPoints(after.level, after.levelExperiencePoint);
            })
            .Wait(0.2);
        List<EnhanceBatleItemStatusItem> risen = [];
        if (after.power > before.power) risen.Add(_power);
        if (after.technique > before.technique) risen.Add(_technique);
        if (after.defense > before.defense) risen.Add(_defence);
        foreach (var row in risen) _sequence.Join(row.PlaySubValueMerge());
        // Now the new piece is drawn, whose own values take the place of old value and gain.
        _sequence.Call(() => SetupDisplay(after, after.level));
        foreach (var row in risen) _sequence.Join(row.HideFlash());
        _sequence.Wait(0.4);
        AppendPassiveEffects(_sequence);
        _sequence.OnComplete(onComplete);
    }

    /// <summary>
    /// The picture changes when the piece is at its largest and in the same step as the white
    /// flash, which covers the exchange.
    /// </summary>
    Sequence ItemRootFlash() => new Sequence()
        .Append(_itemRoot.ScaleTo(1.3f, 0.1))
        .Call(() =>
        {
            ShowThumbnail(_param.afterItem);
            _itemFlash.Color = Color.White;
        })
        .Append(_itemRoot.ScaleTo(1, 0.1)).Join(_itemFlash.FadeTo(0, 0.1));

    Sequence LevelupFlash()
    {
        // Switched on while the sequence is being built, not in a callback, as this part is joined
        // to the start of the result.
        _lvupLabelRoot.Object.Active = true;
        _lvupLabelRoot.LocalScale = new(1.5f, 1.5f, 1);
        return new Sequence().Append(_lvupLabelRoot.ScaleTo(0.95f, 0.15).Ease(Ease.InQuad)).Append(_lvupLabelRoot.ScaleTo(1, 0.15).Ease(Ease.OutBack));
    }

    /// <summary>Places that opened or changed, one after the other.</summary>
    void AppendPassiveEffects(Sequence sequence)
    {
        var (before, after) = (_param.beforeItem, _param.afterItem);
        var isShown = false;
        for (var i = 0; i < _passiveEffectThumbnail.Count; i++)
        {
            if (before.GetPassiveEffectLevelMasterId(i + 1) == after.GetPassiveEffectLevelMasterId(i + 1)) continue;
            // The values make way once, before the first slot that changed. If no slot changed,
            // the sequence is left as it was.
            if (!isShown) sequence.Call(() => (_statusRoot.Active, _passiveEffectRoot.Active) = (false, true)).Wait(0.2);
            isShown = true;
            // The callback runs long after the loop. It needs its own copies, as i is shared by
            // all rounds and would by then equal the length of the list.
            var (view, slot) = (_passiveEffectThumbnail[i], i + 1);
            sequence.Call(() =>
            {
                view.SetData(after, slot);
                view.Rect.LocalScale = new(1.2f, 1.2f, 1);
                BaseScene.PlaySe("se_release_skill");
            }).Append(view.Rect.ScaleTo(1, 0.2));
        }
        if (isShown) sequence.Wait(0.4);
    }

    void Stop()
    {
        // Both have to go: the routine runs during the count, the sequence only after it.
        playing?.Stop();
        playing = null;
        _sequence?.Kill();
        _sequence = null;
    }

    void SetupDisplay(UserBattleItemData item, int level)
    {
        var gear = item.battleItemData!;
        _lv.Value = level >= gear.GetMaxLevel() ? "最大" : $"Lv.{level}";
        SetValue(_defence, item.defense, gear.GetDefenseByLevel(level));
        SetValue(_power, item.power, gear.GetPowerByLevel(level));
        SetValue(_technique, item.technique, gear.GetTechniqueByLevel(level));
    }

    /// <summary>
    /// From 120 to 135 the row gets "120" and "+15"; with no rise the second text is empty.
    /// </summary>
    static void SetValue(EnhanceBatleItemStatusItem row, int before, int after) => row.SetText($"{before}", after > before ? $"+{after - before}" : "");

    void ShowPoints(int level, int points)
    {
        var gear = _param.beforeItem.battleItemData!;
        // Leaves before the need of level + 1 is asked for, which would lie above the highest
        // level.
        if (level >= gear.GetMaxLevel())
        {
            _expGauge.SetMaxLevel();
            return;
        }
        var (begin, end) = (gear.GetExperiencePointsNeededAtLevel(level), gear.GetExperiencePointsNeededAtLevel(level + 1));
        // If a level runs from 100 to 250, 130 points show as 30 of 150. The clamp keeps the gauge
        // at 150 of 150 when the points reach 300 before the level has followed.
        _expGauge.SetValue(Math.Clamp(points - begin, 0, end - begin), end - begin);
    }

    void ShowThumbnail(UserBattleItemData item)
    {
        _thumbnail ??= ItemThumbnail.Create(ItemThumbnail.SizeType.Size110x110, _thumbnailRoot);
        _thumbnail.Reset();
        _thumbnail.SetData(item);
        // Comes after SetData on each call, as the level has its own text in _lv.
        _thumbnail.SetLevelHidden();
    }
}
