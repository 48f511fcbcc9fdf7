using Engine;

namespace Halvo;

/// <summary>The player's merit points and place, and for a moment how many points have just come.</summary>
public sealed class GeneralHeaderMeritPointController : Component, IUiComponent
{
    /// <summary>Room on the plate beside both texts.</summary>
    const float ContributionBgMinLength = 197;

    /// <summary>Room on the pop-up beside the digits.</summary>
    const float SizeOffset = 73;
    const double PopupDuration = 0.5;

    [Layout] Image meritPointBg = null!;
    [Layout] Text meritPoint = null!;
    [Layout] Text meritPointRanking = null!;
    [Layout] Image background = null!;
    [Layout] Text digit = null!;
    [Layout] ShowHideTween popup = null!;

    int currentPoint;
    int currentRank;
    int afterPoint;
    int afterRank;
    Sequence? sequence;

    public void Setup(int meritPoint, int meritRank, bool isUpdate)
    {
        (afterPoint, afterRank) = (meritPoint, meritRank);
        if (!isUpdate)
        {
            sequence?.Kill();
            popup.HideImmediately();
            TakeNewValues();
            return;
        }
        Draw();
        if (currentPoint == afterPoint && currentRank == afterRank) return;
        digit.Value = (afterPoint - currentPoint).ToString();
        background.Rect.Width = SizeOffset + digit.PreferredWidth;
        sequence?.Kill();
        sequence = new Sequence().Append(popup.Show()).Wait(PopupDuration).Append(popup.Hide()).OnComplete(TakeNewValues);
    }

    void TakeNewValues()
    {
        (currentPoint, currentRank) = (afterPoint, afterRank);
        Draw();
    }

    void Draw()
    {
        meritPoint.Value = currentPoint.ToString(Const.ThreeDigitComma) + "pt";
        meritPointRanking.Value = (currentRank < 1 ? "---" : currentRank.ToString(Const.ThreeDigitComma)) + "位";
        meritPointBg.Rect.Width = meritPoint.PreferredWidth + meritPointRanking.PreferredWidth + ContributionBgMinLength;
    }
}
