/*
 * Builds the full-screen timeline in which the old class number gives way to the new one. Setup
 * must come before Play, because Play draws the old number while it builds the sequence. The new
 * number is swapped in later by a callback, hidden under a flash. The object is not switched on or
 * off here; BattleResultRewardBoard does that around the sequence.
 */
using System.Globalization;
using Engine;

namespace Halvo;

/// <summary>A higher class takes the whole screen.</summary>
public sealed class BattleRankUpAnimation : BaseScript
{
    const double Spf = Const.spf;

    [Layout] CanvasGroup group = null!;
    [Layout] Image background = null!;
    [Layout] Image shine = null!;
    [Layout] CanvasGroup numberGroup = null!;
    [Layout] Text number = null!;
    [Layout] Image label = null!;
    [Layout] CanvasGroup rankNameGroup = null!;
    [Layout] Text rankNameText = null!;
    [Layout] Image flash = null!;

    int _beforeRank, _afterRank;

    public void Setup(int beforeRank, int afterRank, string afterRankName)
    {
        (_beforeRank, _afterRank) = (beforeRank, afterRank);
        rankNameText.Value = afterRankName;
    }

    public Sequence Play()
    {
        (group.Alpha, numberGroup.Alpha, rankNameGroup.Alpha) = (1, 0, 0);
        shine.Color = label.Color = Color.White.WithAlpha(0);
        background.Color = Color.Black.WithAlpha(0);
        // The old number is drawn at once from the field; the new one is read from _afterRank only
        // when its callback runs.
        Show(_beforeRank, 1);
        label.Rect.Y = -20;
        flash.Enabled = false;
        var name = rankNameGroup.Object.Rect;
        return new Sequence()
            .Insert(0, background.FadeTo(0.5f, 3 * Spf))
            .Insert(3 * Spf, static () => BaseScene.PlaySe("se_arena_level_up_l_1")).Insert(3 * Spf, numberGroup.FadeTo(1, 3 * Spf))
            .Insert(6 * Spf, number.Rect.ScaleTo(0.873f, 4 * Spf)).Insert(10 * Spf, number.Rect.ScaleTo(0.8f, 15 * Spf).Ease(Ease.OutQuint)).Insert(25 * Spf, number.Rect.ScaleTo(0.9f, 2 * Spf))
            .Insert(27 * Spf, () =>
            {
                flash.Enabled = true;
                name.X = 50;
                BaseScene.PlaySe("se_arena_level_up_l_2");
            })
            .Insert(29 * Spf, () =>
            {
                flash.Enabled = false;
                Show(_afterRank, 1.1f);
            })
            .Insert(30 * Spf, number.Rect.ScaleTo(1, 2 * Spf)).Insert(30 * Spf, shine.FadeTo(1, 3 * Spf)).Insert(30 * Spf, label.Rect.MoveYTo(0, 5 * Spf)).Insert(30 * Spf, label.FadeTo(1, 5 * Spf))
            .Insert(37 * Spf, static () => BaseScene.PlaySe("se_arena_level_up_l_3"))
            .Insert(57 * Spf, label.Rect.MoveYTo(20, 8 * Spf)).Insert(57 * Spf, label.FadeTo(0, 8 * Spf))
            .Insert(65 * Spf, name.MoveXTo(0, 5 * Spf)).Insert(65 * Spf, rankNameGroup.FadeTo(1, 5 * Spf))
            .Insert(90 * Spf, name.MoveXTo(-50, 5 * Spf)).Insert(90 * Spf, rankNameGroup.FadeTo(0, 5 * Spf))
            .Insert(105 * Spf, group.FadeTo(0, 7 * Spf));
    }

    void Show(int rank, float scale)
    {
        number.Value = rank.ToString(CultureInfo.InvariantCulture);
        number.Rect.LocalScale = new(scale);
    }
}
