/*
 * Counts the hits of a combo as they are seen, not as they are announced. OnComboSkillReceive
 * queues the announced hits and extends the end time; OnComboSkillPlay takes them from the queue
 * one by one and raises the number. Each frame the current time must be set first. Then
 * OnPreUpdatePerFrame either draws the gauges or, when the time is up and the queue is empty,
 * calls Stop. The sliding out is driven by hideFrame alone.
 */
using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Hits in a row: their number, the best bonus, and the time left to go on. A word and a voice judge how far it came.</summary>
public sealed class BattleComboDisplay : AfterEffectsAnimation
{
    const float FrameRate = 30, HideStartFrame = 240, HideEndFrame = 264;
    /// <summary>
    /// Seconds that fill one gauge.
    /// </summary>
    const float Duration = 7;
    const long SpeakerId = -1311768467463790320;

    /// <summary>
    /// The keys are frames. The number leaves from 259 to 262, the result from 261 to 264; the
    /// bonus pops up within the first 6.
    /// </summary>
    static readonly AfterEffectsCurveFloat
        ResultRootX = new([258, 261, 264], [0, 0, -500]),
        NumberRootX = new([256, 259, 262], [0, 0, -500]),
        BonusScale = new([0, 2, 4, 6], [1, 1.4f, 0.9f, 1]);

    [Layout] BattleSimpleNumber comboNumber = null!;
    [Layout] BattleSimpleNumber bonusNumber = null!;
    [Layout] UiRect digit1 = null!;
    [Layout] UiRect percent = null!;
    [Layout] UiRect mainBar = null!;
    [Layout] UiRect subBar = null!;
    [Layout] UiRect numberSlide = null!;
    [Layout] UiRect labelSlide = null!;
    [Layout] UiRect resultSlide = null!;
    [Layout] Graphic resultBase = null!;
    [Layout] Graphic marvelous = null!;
    [Layout] Graphic excellent = null!;
    [Layout] Graphic great = null!;
    [Layout] Graphic good = null!;
    [Layout] Graphic nice = null!;

    /// <summary>
    /// Hits that were announced but not seen yet, one entry per announcement.
    /// </summary>
    readonly List<Entry> entries = [];
    int comboCount;
    /// <summary>
    /// On the same clock as time, the seconds since the order started.
    /// </summary>
    float endTime;
    float time;
    float bonusScaleTime;
    /// <summary>
    /// 0 while a combo is shown. From HideStartFrame on it advances by itself, and beyond it Stop
    /// does nothing.
    /// </summary>
    float hideFrame;

    public void Setup()
    {
        entries.Clear();
        // Puts everything outside at once, and leaves hideFrame at 264, so a Stop before the first
        // hit plays nothing.
        UpdateHide(0, immediate: true);
    }

    public void SetCurrentTimeEveryFrame(float time) => this.time = time;

    public void OnComboSkillReceive(float endTime, long actionNumber, int count, int bonusPercent, bool isNewCombo)
    {
        // An empty announcement changes nothing, not even when it claims to begin a new combo.
        if (count < 1) return;
        if (isNewCombo)
        {
            (comboCount, this.endTime) = (0, time);
            // Hits of the old combo that were never seen are given up; when they are played later,
            // no entry is found and they are not counted.
            entries.Clear();
            bonusNumber.SetValue(0);
        }
        entries.Add(new Entry(actionNumber, bonusPercent, count));
        // The end only moves later. For a new combo it starts from the present time, so an end
        // already past is lifted to now.
        this.endTime = Math.Max(this.endTime, endTime);
        ShowRating(null);
    }

    /// <summary>One hit of a skill is seen.</summary>
    public void OnComboSkillPlay(long actionNumber)
    {
        var index = entries.FindIndex(entry => entry.actionNumber == actionNumber);
        // A hit without an announcement, or one more than was announced, is ignored.
        if (index < 0) return;
        var entry = entries[index];
        // An entry of 3 goes to 2, then to 1, and is removed by the third hit.
        if (entry.count <= 1) entries.RemoveAt(index);
        else entries[index] = entry with { count = entry.count - 1 };
        // Brings the areas back into place, even if they were just leaving.
        hideFrame = 0;
        comboNumber.SetValue(++comboCount);
        Play("count");
        bonusScaleTime = 0;
        // The bonus never falls within a combo: after 20, a hit with 15 leaves 20 standing.
        if (entry.bonusPercent >= bonusNumber.GetValue()) ShowBonus(entry.bonusPercent);
    }

    /// <summary>Judges the combo, unless it is closed already.</summary>
    public void Stop()
    {
        // Both the end of the action and the end of the time lead here, so the second call must
        // not repeat the voice.
        if (currentCutName == "end" || hideFrame > HideStartFrame) return;
        var (label, voice) = comboCount switch
        {
            >= 10 => (marvelous, "cv_e8_026"),
            >= 8 => (excellent, "cv_e8_025"),
            >= 6 => (great, "cv_e8_024"),
            >= 4 => (good, "cv_e8_023"),
            >= 2 => (nice, "cv_e8_022"),
            _ => ((Graphic?)null, ""),
        };
        ShowRating(label);
        if (voice != "") BaseScene.PlayVoice(voice, SpeakerId, 1, 0);
        Play("end");
        hideFrame = HideStartFrame;
    }

    protected override void OnPreUpdatePerFrame(float deltaTime)
    {
        if (currentCutName == "count")
        {
            // Announced hits keep the combo open past its end time; the gauges just stay empty
            // meanwhile.
            if (time < endTime || entries.Count > 0) UpdateGauges(time);
            else Stop();
            // Seconds become frames: the pop is over after 0.2 seconds.
            var scale = BonusScale.Get(bonusScaleTime * FrameRate);
            bonusNumber.Rect.LocalScale = new Vector3(scale, scale, 1);
            bonusScaleTime += deltaTime;
        }
        // Outside the condition, because the sliding out happens after the count cut has given way
        // to the end cut.
        UpdateHide(deltaTime, immediate: false);
    }

    /// <summary>The digits lean: later places stand higher, and the sign follows the last digit.</summary>
    void ShowBonus(int bonus)
    {
        bonusNumber.SetValue(bonus);
        // One digit stays at 0, the tens stand at 3, from 20 on it is 6.
        var y = bonus < 10 ? 0 : bonus < 20 ? 3 : 6;
        digit1.Y = y;
        // A last digit of 1 lifts the sign less than the others: 11 gives 3 + 3 = 6, while 25
        // gives 6 + 6 = 12.
        percent.Y = y + (bonus % 10 == 1 ? 3 : 6);
    }

    /// <summary>The main gauge shows the last seven seconds, the other one those before.</summary>
    void UpdateGauges(float time)
    {
        // With 10.5 seconds left this is 1.5: the main bar is full and the sub bar half full. The
        // sub bar is empty once 7 seconds are left.
        var rest = (endTime - time) / Duration;
        mainBar.LocalScale = new Vector3(Math.Clamp(rest, 0, 1), 1, 1);
        subBar.LocalScale = new Vector3(Math.Clamp(rest - 1, 0, 1), 1, 1);
    }

    void ShowRating(Graphic? label)
    {
        foreach (var one in (System.ReadOnlySpan<Graphic>)[marvelous, excellent, great, good, nice]) one.Object.Active = one == label;
        resultBase.Object.Active = label != null;
    }

    /// <summary>Both areas leave to the left, the word a little later.</summary>
    void UpdateHide(float deltaTime, bool immediate)
    {
        if (immediate) hideFrame = HideEndFrame;
        if (hideFrame >= HideStartFrame) hideFrame += FrameRate * deltaTime;
        resultSlide.X = ResultRootX.Get(hideFrame);
        numberSlide.X = NumberRootX.Get(hideFrame);
        // The label has no curve of its own and must be set after the number has moved.
        labelSlide.AnchoredPosition = numberSlide.AnchoredPosition;
    }

    /// <summary>
    /// A value, not a reference: a changed copy has to be written back into the list.
    /// </summary>
    readonly record struct Entry(long actionNumber, int bonusPercent, int count);
}
