using System.Globalization;
using Engine;

namespace Halvo;

/// <summary>Holds the votes that are left.</summary>
public sealed class FactionMapViewSpotVoteButton : BaseScript
{
    static readonly Color some = Color.Parse("#F5B100"), inactive = new(0.55f, 0.55f, 0.55f);

    [Layout] ButtonBase buttonBase = null!;
    [Layout] Image face = null!;
    [Layout] Sprite voteSprite = null!;
    [Layout] Sprite votedSprite = null!;
    [Layout] Text voteRemainingCount = null!;
    [Layout] Text voteFlyText = null!;

    Sequence? _flying;

    public void Setup(int remaining, bool isVoted)
    {
        face.Sprite = isVoted ? votedSprite : voteSprite;
        voteRemainingCount.Object.Active = !isVoted;
        voteRemainingCount.Value = remaining.ToString(CultureInfo.InvariantCulture);
        voteRemainingCount.Color = remaining > 0 ? some : HouseColours.Red;
        buttonBase.SetInteractable(!isVoted && remaining > 0);
        buttonBase.SetTintColor(isVoted || remaining > 0 ? Color.White : inactive);
    }

    /// <summary>The vote leaves the player's hand.</summary>
    public void PlayNumber()
    {
        _flying?.Kill();
        voteFlyText.Object.Active = true;
        voteFlyText.Rect.Y = 0;
        voteFlyText.Color = Color.White;
        _flying = new Sequence()
            .Append(voteFlyText.Rect.MoveYTo(80, 3).Ease(Ease.OutCubic))
            .Insert(1.5, voteFlyText.FadeTo(0, 4 * Const.spf).Ease(Ease.OutCubic))
            .OnComplete(() => voteFlyText.Object.Active = false);
    }
}
