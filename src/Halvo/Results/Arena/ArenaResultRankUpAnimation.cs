using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A new letter takes the whole screen.</summary>
public sealed class ArenaResultRankUpAnimation : BaseScript
{
    const double Spf = Const.spf;

    [Layout] CanvasGroup group = null!;
    [Layout] Image background = null!;
    [Layout] Image shine = null!;
    [Layout] Image rank = null!;

    /// <summary>From E to S, as the labels.</summary>
    [Layout] Sprite[] rankSprites = [];

    [Layout] Image label = null!;
    [Layout] Sprite[] labelSprites = [];
    [Layout] Image flash = null!;

    User.ArenaRankCode _afterRank;

    public void Setup(User.ArenaRankCode before, User.ArenaRankCode after)
    {
        _afterRank = after;
        Put(rank, rankSprites, before);
        Put(label, labelSprites, after);
    }

    public Sequence Play()
    {
        group.Alpha = 1;
        background.Color = Color.Black.WithAlpha(0);
        shine.Color = rank.Color = label.Color = Color.White.WithAlpha(0);
        rank.Rect.LocalScale = new(1);
        label.Rect.Y = -200;
        flash.Enabled = false;
        return new Sequence()
            .Call(static () => BaseScene.PlaySe("se_arena_level_up_l_1"))
            .Append(background.FadeTo(0.5f, 3 * Spf)).Append(rank.FadeTo(1, 3 * Spf))
            .Append(rank.Rect.ScaleTo(0.873f, 4 * Spf)).Append(rank.Rect.ScaleTo(0.8f, 15 * Spf).Ease(Ease.OutQuint)).Append(rank.Rect.ScaleTo(0.9f, 2 * Spf))
            .Call(() =>
            {
                flash.Enabled = true;
                BaseScene.PlaySe("se_arena_level_up_l_2");
            })
            .Wait(Spf)
            .Call(() =>
            {
                flash.Enabled = false;
                Put(rank, rankSprites, _afterRank);
                rank.Rect.LocalScale = new(1.1f);
            })
            .Append(rank.Rect.ScaleTo(0.9f, 2 * Spf).Delay(Spf)).Join(shine.FadeTo(1, 3 * Spf)).Join(label.Rect.MoveYTo(-180, 5 * Spf)).Join(label.FadeTo(1, 5 * Spf))
            .Append(rank.Rect.ScaleTo(1, 2 * Spf)).Call(static () => BaseScene.PlaySe("se_arena_level_up_l_3"))
            .Wait(40 * Spf).Append(label.Rect.MoveYTo(-160, 8 * Spf)).Join(label.FadeTo(0, 8 * Spf)).Wait(10 * Spf).Append(group.FadeTo(0, 7 * Spf));
    }

    static void Put(Image image, Sprite[] sprites, User.ArenaRankCode code)
    {
        image.Sprite = sprites[(int)code - 1];
        image.SetNativeSize();
    }
}
