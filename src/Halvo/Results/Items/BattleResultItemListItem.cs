using System.Globalization;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A box that bursts open and shows what is in it.</summary>
public sealed class BattleResultItemListItem : ResizableScrollListItem<BattleResultItemListData>
{
    const int None = -1;

    [Layout] UiRect boxRoot = null!;

    /// <summary>Of each box a plain and a precious one.</summary>
    [Layout] Image box = null!;

    [Layout] WhiteoutImage white = null!;
    [Layout] Image effect = null!;
    [Layout] Sprite[] boxSprites = [];
    [Layout] Sprite[] effectSprites = [];

    [Layout] UiRect openRoot = null!;
    [Layout] public UiRect thumbnailRoot { get; private set; } = null!;
    [Layout] CountupScore amount = null!;
    [Layout] CanvasGroup amountRoot = null!;

    [Layout] Image challengeNumber = null!;
    [Layout] Sprite[] challengeSprites = [];
    [Layout] Text plusValue = null!;
    [Layout] Image rookie = null!;
    [Layout] Sprite[] rookieSprites = [];
    [Layout] Image daily = null!;

    ItemThumbnail? _thumbnail;
    bool _opened;

    public override Vector2 OnUpdateSize() => new(121, 147);

    /// <summary>The box shakes, flashes and is gone. Only once.</summary>
    public Sequence Open()
    {
        if (_opened) return new Sequence().Call(static () => { });
        _opened = true;
        var opened = data!;
        return new Sequence()
            .Call(() =>
            {
                BaseScene.PlaySe("se_box_open");
                white.Object.Active = true;
                white.Color = Color.White.WithAlpha(0);
                white.Rect.LocalScale = Vector3.One;
            })
            .Append(white.Rect.ScaleTo(1.2f, 0.3)).Join(white.FadeTo(1, 0.3)).Join(boxRoot.ScaleTo(1.2f, 0.3))
            .Call(() => Unpack(opened))
            .Wait(0.1)
            .Append(openRoot.ScaleTo(1, 0.1)).Join(FadeInThumbnail(0.1)).Join(effect.Rect.ScaleTo(new Vector3(0.5f, 0.5f, 1), 0.1)).Join(challengeNumber.FadeTo(1, 0.1)).Join(amountRoot.FadeTo(1, 0.1));
    }

    public void OpenImmediately()
    {
        if (data == null) return;
        data.isOpen = _opened = true;
        boxRoot.LocalScale = Vector3.Zero;
        boxRoot.Object.Active = white.Object.Active = plusValue.Object.Active = false;
        openRoot.Object.Active = true;
        openRoot.LocalScale = Vector3.One;
        effect.Rect.LocalScale = new Vector3(0.5f, 0.5f, 1);
        challengeNumber.Color = Color.White;
        amountRoot.Alpha = 1;
        _thumbnail?.FadeIn(0).Finish();
        amount.CountupComplete();
    }

    public Sequence Countup(double duration) => amount.Countup(duration);

    public Sequence PlayPlusValue(double duration) => PlayPlusValue(duration, data!.afterProduct.GetRewardAmount() - data.product.GetRewardAmount());

    /// <summary>What the bonus has added floats up.</summary>
    public Sequence PlayPlusValue(double duration, int value)
    {
        plusValue.Object.Active = false;
        return new Sequence()
            .Call(() =>
            {
                plusValue.Value = "+" + value.ToString("#,0", CultureInfo.InvariantCulture);
                plusValue.Rect.AnchoredPosition = Vector2.Zero;
                plusValue.Color = plusValue.Color.WithAlpha(1);
                plusValue.Object.Active = value != 0;
            })
            .Append(plusValue.Rect.MoveYTo(30, duration).Ease(Ease.OutSine)).Join(plusValue.FadeTo(0, duration / 10).Delay(duration * 0.9))
            .Call(() => plusValue.Object.Active = false);
    }

    [Layout] void OnClickItem() => data?.product.OpenDetail(sceneManager, null);

    protected internal override void OnDidUpdateData()
    {
        if (data is not { } shown) return;
        if (_thumbnail == null)
        {
            _thumbnail = ItemThumbnail.Create(ItemThumbnail.SizeType.Size110x110, thumbnailRoot.Object);
            _thumbnail.DisableTouch();
        }
        _opened = shown.isOpen;
        _thumbnail.Reset();
        _thumbnail.SetData(shown.product);
        amount.SetScoreFormat(shown.product.GetRewardAmountFormat());
        amount.SetScore(shown.product.GetRewardAmount(), shown.afterProduct.GetRewardAmount());
        amountRoot.Object.Active = shown.product.type is not (Product.Type.Character or Product.Type.UserSymbol) && shown.product.GetRewardAmount() > 0;
        plusValue.Object.Active = white.Object.Active = false;
        boxRoot.LocalScale = openRoot.LocalScale = Vector3.One;
        boxRoot.Object.Active = !shown.isOpen && !shown.isChallenge;
        openRoot.Object.Active = shown.isOpen;
        challengeNumber.Enabled = shown.isChallenge && shown.challengeItemNumber <= challengeSprites.Length;
        if (challengeNumber.Enabled) challengeNumber.Sprite = challengeSprites[shown.challengeItemNumber - 1];
        ShowBox(shown);
        if (shown.isOpen) OpenImmediately();
    }

    void ShowBox(BattleResultItemListData shown)
    {
        var light = shown.dropItemBackLightColorType switch
        {
            Product.DropItemBackLightColorType.White => 0,
            Product.DropItemBackLightColorType.Yellow or Product.DropItemBackLightColorType.Rainbow => 1,
            _ => None,
        };
        var kind = shown.boxType switch { Battle.DropItemType.None or Battle.DropItemType.Normal => 0, Battle.DropItemType.Rare => 1, _ => None };
        var isRookie = shown.rewardType >= Battle.RewardType.Rookie;
        rookie.Object.Active = isRookie;
        if (isRookie)
        {
            rookie.Sprite = rookieSprites[shown.rewardType - Battle.RewardType.Rookie];
            rookie.SetNativeSize();
        }
        daily.Enabled = shown.rewardType == Battle.RewardType.DailyOnce;
        if (isRookie || daily.Enabled) light = kind = 1;
        effect.Enabled = light != None && kind != None;
        if (effect.Enabled)
        {
            box.Sprite = white.Sprite = boxSprites[kind];
            effect.Sprite = effectSprites[light];
            // Behind plain things it is only seen while they appear.
            effect.Rect.Size = new Vector2(light == 0 ? 224 : 340);
        }
        else OpenImmediately();
    }

    void Unpack(BattleResultItemListData opened)
    {
        opened.isOpen = true;
        _thumbnail!.Hide();
        amountRoot.Alpha = 0;
        effect.Rect.LocalScale = Vector3.Zero;
        openRoot.Object.Active = true;
        openRoot.LocalScale = new Vector3(1.2f);
        white.Object.Active = boxRoot.Object.Active = false;
        if (opened.isChallenge) challengeNumber.Color = Color.White.WithAlpha(0);
    }

    Sequence FadeInThumbnail(double seconds) => _thumbnail!.FadeIn((float)seconds);
}
