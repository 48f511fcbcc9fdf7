using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Beside the party: who could be borrowed instead, and a balloon that says so.</summary>
public sealed class RentalOfferPanel : BaseScript, IUiComponent
{
    const float BalloonMargin = 48;

    [Layout] UiRect rentalCharaBalloon = null!;
    [Layout] Text rentalCharaText = null!;
    [Layout] CharacterImage[] rentalCharas = [];

    [Layout] public ShowHideTween showHide { get; private set; } = null!;

    /// <returns>Whether there is an offer for these windows.</returns>
    public bool Setup(ArenaRentalCharacterInfoResponse rentalInfo)
    {
        if (rentalInfo.rentalCharacterInfoList is not { } offered || offered.Count != rentalCharas.Length) return false;
        rentalCharaText.Value = rentalInfo.explanation;
        rentalCharaBalloon.Width = rentalCharaText.PreferredWidth + BalloonMargin;
        for (var i = 0; i < rentalCharas.Length; i++) rentalCharas[i].Setup(offered[i].character.characterMaster!);
        return true;
    }
}
