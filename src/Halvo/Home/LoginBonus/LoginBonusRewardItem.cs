/*
 * Draws one day of the strip and animates the moments when it is stamped or announced as next.
 * OnDidUpdateData writes the look from the data, whatever an earlier animation has left behind.
 * ShowCurrentReward and ShowNextReward return sequences for LoginBonusRewardList to play. Near
 * their end these set isRewardReceived or isNextReward on the data, so that the mark is still
 * there when the day is drawn again.
 */
using System.Globalization;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The present of one day: its number, what it is, and whether the player has it.</summary>
public sealed class LoginBonusRewardItem : ResizableScrollListItem<LoginBonusRewardItemData>
{
    static readonly Vector2 Size = new(110);
    static readonly Color Received = new(0.5f, 0.5f, 0.5f);

    /// <summary>Of the bonus of every day; the special ones count in digits.</summary>
    [Layout] Text loginDaysText = null!;

    [Layout] HalvoDigitController loginDaysDigit = null!;
    [Layout] Text amountText = null!;
    [Layout] UiRect thumbnailRoot = null!;
    [Layout] SceneObject featured = null!;
    [Layout] Image nextLabel = null!;
    [Layout] Image nextEffect = null!;
    [Layout] Image stampLabel = null!;
    [Layout] Image stampEffect = null!;

    ItemThumbnail thumbnail = null!;

    public override Vector2 OnUpdateSize() => Size;

    protected override void OnInitialize() => thumbnail = ItemThumbnail.Create(ItemThumbnail.SizeType.Size110x110, thumbnailRoot.Object);

    protected internal override void OnDidUpdateData()
    {
        var day = data!;
        thumbnail.SetData(day.product).SetOnClick(day.onTap, isEnableEffect: false);
        amountText.Value = day.product.GetDisplayAmountWithoutUnit();
        var isNormal = day.loginBonusData.type == LoginBonus.Type.Normal;
        loginDaysText.Object.Active = isNormal;
        loginDaysDigit.Object.Active = !isNormal;
        if (isNormal) loginDaysText.Value = day.reward.loginDays.ToString(CultureInfo.InvariantCulture);
        else loginDaysDigit.number = day.reward.loginDays;
        featured.Active = day.reward.isFeatured;

        // The burst has no flag in the data, so a redrawn item starts without it.
        stampEffect.Enabled = false;
        Mark(stampLabel, day.isRewardReceived);
        Mark(nextLabel, day.isNextReward);
        Mark(nextEffect, day.isNextReward);
        Tint(day.isRewardReceived ? Received : Color.White);
    }

    /// <summary>It leaps up, and the stamp comes down on it.</summary>
    public Sequence ShowCurrentReward()
    {
        const double f = Const.spf;
        // Held in a local, so that the flag at the end goes to this day even if the item has been
        // given another by then.
        var day = data!;
        var pulse = new Sequence()
            .Call(Raise)
            .Append(thumbnailRoot.ScaleTo(1.5f, 2 * f)).Wait(30 * f)
            .Call(() => BaseScene.PlaySe("se_login_bonus"))
            .Append(thumbnailRoot.ScaleTo(0.95f, 2 * f))
            .Call(() => Tint(Received))
            .Append(thumbnailRoot.ScaleTo(1.05f, 2 * f)).Append(thumbnailRoot.ScaleTo(1, 2 * f));
        var flash = stampEffect.Rect;
        var burst = new Sequence()
            .Call(() => Appear(stampEffect, 0.5f, 0.7f))
            .Append(flash.ScaleTo(0.7f, 2 * f)).Join(flash.TurnBy(120, 16 * f)).Join(stampEffect.FadeTo(0.8f, 16 * f))
            .OnComplete(() => stampEffect.Enabled = false);
        var stamp = new Sequence()
            .Call(() => Appear(stampLabel, 2, 0.5f))
            .Append(stampLabel.FadeTo(1, 4 * f));
        // Each scale takes one f: from 2 the stamp dips to 0.84, swells to 1.16 and lands on 1.
        foreach (var scale in new[] { 0.84f, 1.08f, 1.16f, 1 }) stamp.Append(stampLabel.Rect.ScaleTo(scale, f));
        stamp.OnComplete(() => day.isRewardReceived = true);
        // Counted in f, the thumbnail grows until 2 and rests until 32. The burst runs from 2 to
        // 18. The stamp appears at 28, is opaque at 32 as the sound plays, and settles at 36, two
        // before the pulse ends at 38.
        return new Sequence().Append(pulse).Insert(2 * f, burst).Insert(28 * f, stamp);
    }

    public Sequence ShowNextReward()
    {
        const double f = Const.spf;
        var day = data!;
        return new Sequence()
            .Call(() =>
            {
                Raise();
                Appear(nextLabel, 1, 0);
                Appear(nextEffect, 1, 0);
            })
            .Append(nextLabel.FadeTo(1, 3 * f)).Append(nextEffect.FadeTo(1, 3 * f))
            .Append(thumbnailRoot.ScaleTo(1.2f, 3 * f)).Append(thumbnailRoot.ScaleTo(1, 2 * f))
            .Append(thumbnailRoot.ScaleTo(1.2f, 3 * f)).Append(thumbnailRoot.ScaleTo(1, 2 * f))
            .Call(() => day.isNextReward = true);
    }

    static void Mark(Image mark, bool isShown)
    {
        // Appear enables the image, so the wanted state has to be set after it. It also undoes the
        // scale and alpha of an animation that was cut short.
        Appear(mark, 1, 1);
        mark.Enabled = isShown;
    }

    static void Appear(Image mark, float scale, float alpha)
    {
        mark.Enabled = true;
        mark.Rect.LocalScale = new(scale);
        mark.Color = Color.White.WithAlpha(alpha);
    }

    /// <summary>Above its neighbours.</summary>
    void Raise()
    {
        Object.MoveToFront();
        // A pulse that was cut short may have left another scale.
        thumbnailRoot.LocalScale = new(1);
    }

    void Tint(Color color)
    {
        thumbnail.color = color;
        amountText.Color = color;
    }
}
