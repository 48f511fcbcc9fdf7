using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>One of the wishes in the bar: who it is, or that it is still free.</summary>
public sealed class RentalWishPlate : BaseScript, IUiComponent
{
    [Layout] SceneObject chosen = null!;
    [Layout] Text wishNumber = null!;
    [Layout] Text wishName = null!;

    public void Show(int number, ArenaRentalCharacterInfoData? wish)
    {
        chosen.Active = wish != null;
        wishNumber.Value = number.ToString(System.Globalization.CultureInfo.InvariantCulture);
        wishNumber.Color = wish != null ? HouseColours.Red : Color.White.WithAlpha(0.4f);
        wishName.Value = wish?.character.characterMaster!.npc?.name ?? "誰にする？";
        wishName.Color = wish != null ? Const.HalvoBlack : Color.White.WithAlpha(0.6f);
    }
}
