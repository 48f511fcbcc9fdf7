/*
 * Plays the show after a purchase, for stones, coins or drinks. Init gives the callbacks and the
 * text that counts up; a Setup writes the message, loads the picture and calls onReady; Play then
 * runs the show on a fixed timetable. Half a second in, Increment starts the number, the sounds
 * and the counter together. The counter belongs to the calling screen, so this class only writes
 * into it.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using System.Numerics;
using Ardun;
using Ardun.Assets;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What was bought falls in, its number slams on, and the counter of the screen runs up.</summary>
public sealed class ShopPurchaseAnimationManager : BaseScript, IUiComponent
{
    /// <summary>
    /// Seconds from the start of Play. The counter runs from 0.5 to 0.8, the OK button appears at
    /// 1.2, and at 1.4 onAnimationComplete is called.
    /// </summary>
    const double IncrementStart = 0.5, IncrementSeconds = 0.3, Length = 1.4;

    [Layout] Image ground = null!;
    [Layout] UiRect burst = null!;
    [Layout] Image product = null!;
    [Layout] Text resultMessage = null!;
    [Layout] Text plusNumber = null!;
    [Layout] UiRect okButton = null!;

    /// <summary>Fly out in all directions.</summary>
    [Layout] List<Image> sparks = [];

    readonly PictureSlot picture = new();

    /// <summary>Nobody buys a second time while the picture comes.</summary>
    readonly ShieldObject loading = new(ShieldObject.Type.None);

    Action? onAnimationComplete;
    Action? onClickOk;
    Text incrementTarget = null!;

    public enum PurchaseType { Stone = 0, Coin = 1, Drink = 2 }

    /// <summary>
    /// Must come before Play, since the counter has no text to write to until then.
    /// </summary>
    public void Init(Action? onAnimationComplete, Action onClickOk, Text incrementTarget) =>
        (this.onAnimationComplete, this.onClickOk, this.incrementTarget) = (onAnimationComplete, onClickOk, incrementTarget);

    public void Hide() => Object.Active = false;

    /// <summary>Goes on without a picture if there is none.</summary>
    public void Setup(MarketItemLargeData item, Action onReady) => Setup(item.name + "を購入しました", _ => item.LoadIconAsync(product.Object), onReady);

    /// <param name="message">Instead of the number of coins.</param>
    public void Setup(ExchangeStoneToCoinData item, Action onReady, string? message = null) =>
        Setup(message ?? $"{item.coin + item.bonusCoin}コインを獲得しました", _ => item.LoadIconAsync(product.Object), onReady);

    public void Setup(ShopProductMultiData item, Action onReady) => Setup(item.name + "を獲得しました", _ => item.LoadIconAsync(product.Object), onReady);

    public void Play(int plus, int before, int after, PurchaseType type, bool isOverflow)
    {
        Object.Active = true;
        // Appended to the message that Setup wrote, so each Play needs its own Setup; a second
        // Play alone would add the line twice.
        if (isOverflow) resultMessage.Value += "\n上限を超えた分はプレゼントボックスに送られました";
        plusNumber.Value = "+" + plus.ToString(Const.ThreeDigitComma, CultureInfo.InvariantCulture);
        // Both are hidden again, because an earlier show leaves them visible.
        plusNumber.Object.Active = okButton.Object.Active = false;
        burst.LocalScale = product.Rect.LocalScale = new Vector3(0.4f, 0.4f, 1);
        ground.Color = ground.Color.WithAlpha(0);
        // Holds off taps until the sequence ends, also on the OK button, which appears 0.2 seconds
        // before that.
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        var show = new Sequence().Append(ground.FadeTo(1, 2 * Const.spf))
            .Join(burst.ScaleTo(1, 0.2).Ease(Ease.OutBack)).Join(product.Rect.ScaleTo(1, 0.2).Ease(Ease.OutBack));
        show.Insert(IncrementStart, () => Increment(before, after, type));
        // Starts together with Increment, which sets the number to 1.5 times its size; this brings
        // it down to 1 in 0.12 seconds.
        show.Insert(IncrementStart, plusNumber.Rect.ScaleTo(1, 0.12).Ease(Ease.InCubic));
        show.Insert(Length - 0.2, () => okButton.Object.Active = true);
        show.Insert(Length, () => onAnimationComplete?.Invoke());
        show.OnEnd(wait.Dispose);
        foreach (var (i, spark) in sparks.Index()) Fling(spark, i);
    }

    /// <summary>
    /// An iterator, so an undefined type throws only when the coroutine first runs, not at the
    /// call.
    /// </summary>
    public static IEnumerator CoPlaySe(PurchaseType purchaseType)
    {
        var (sound, times) = purchaseType switch
        {
            PurchaseType.Stone => ("se_get_stone", 7),
            PurchaseType.Coin => ("se_get_coin", 7),
            PurchaseType.Drink => ("se_box_up", 3),
            _ => throw new ArgumentOutOfRangeException(nameof(purchaseType)),
        };
        for (var i = 0; i < times; i++)
        {
            BaseScene.PlaySe(sound, stopSame: false);
            // Adds up frame times until 0.1 second has passed, so the gap is rounded up to whole
            // frames. Seven coin sounds thus spread over at least 0.6 seconds, outlasting the 0.3
            // of the counter.
            for (var passed = 0f; passed < 0.1f; passed += Time.Delta) yield return null;
        }
    }

    /// <summary>A number that runs in a text, whole and with commas.</summary>
    public static Tween Count(Text text, int before, int after, double seconds)
    {
        var shown = (float)before;
        return Tweens.To(() => shown, value =>
        {
            shown = value;
            // Keeps an overshooting value from passing the goal in either direction. From 100 up
            // to 250, a value of 251 shows 250; from 300 down to 120, a value of 119 shows 120.
            // Values on the way lose their fraction.
            text.Value = ((int)(value >= after == after >= before ? after : value)).ToString(Const.ThreeDigitComma, CultureInfo.InvariantCulture);
        }, (float)after, seconds).OnComplete(() => text.Value = after.ToString(Const.ThreeDigitComma, CultureInfo.InvariantCulture));
    }

    protected override void OnDestroy()
    {
        picture.Dispose();
        loading.Dispose();
        base.OnDestroy();
    }

    void Setup(string message, Func<CancellationToken, Operation<Asset<Sprite>>?> load, Action onReady)
    {
        resultMessage.Value = message;
        // Setup can run again: Enable puts the shield up anew after the Dispose of the last time.
        loading.Enable(ShieldObject.Type.Clear);
        picture.Load(load, sprite =>
        {
            product.Sprite = sprite;
            product.Enabled = sprite != null;
            // Called before the shield goes, so that there is no gap in which a tap gets through
            // between loading and whatever onReady starts.
            onReady();
            loading.Dispose();
        });
    }

    void Increment(int before, int after, PurchaseType type)
    {
        plusNumber.Object.Active = true;
        plusNumber.Rect.LocalScale = new Vector3(1.5f, 1.5f, 1);
        ScriptRunner.StartCoroutine(CoPlaySe(type));
        Count(incrementTarget, before, after, IncrementSeconds);
        // The counter swells to 1.12 while it runs and then settles back to 1.
        new Sequence().Append(incrementTarget.Rect.ScaleTo(1.12f, IncrementSeconds)).Append(incrementTarget.Rect.ScaleTo(1, 0.1));
    }

    void Fling(Image spark, int index)
    {
        // Spreads the sparks evenly on an ellipse, 330 wide and 190 high from its centre, turned a
        // little by 0.3 radians. Spark 0 flies to about (315, 56).
        var angle = MathF.Tau * index / sparks.Count + 0.3f;
        var way = new Vector2(MathF.Cos(angle) * 330, MathF.Sin(angle) * 190);
        spark.Rect.AnchoredPosition = Vector2.Zero;
        spark.Color = spark.Color.WithAlpha(1);
        // Even sparks turn by -40 and odd ones by 40. They are done after 0.65 seconds, well
        // within the show.
        new Sequence().Wait(0.15).Append(spark.Rect.MoveTo(way.X, way.Y, 0.5).Ease(Ease.OutCubic)).Join(spark.Rect.TurnTo(40 * (index % 2 * 2 - 1), 0.5));
    }

    [Layout]
    void OnClickOk()
    {
        // Before Init has given a handler, a tap does nothing, and voices go on.
        if (onClickOk == null) return;
        BaseScene.StopAllVoices();
        onClickOk();
    }
}
