using Ardun;
using Engine;
using Area = Halvo.MyPageMapScene.Area;

namespace Halvo;

/// <summary>The player falls into the place to which he goes, and through its door.</summary>
public sealed class MapDoor : Component, IUiComponent
{
    /// <summary>The house from outside.</summary>
    [Layout] Image transitionImage = null!;

    [Layout] Image transitionBackgroundImage = null!;

    /// <param name="district">The faction's own house, inside and out.</param>
    public Operation Load(Area area, Sprite? district)
    {
        var (outside, inside) = area switch
        {
            Area.G_Gacha => ("eldorado", "eldorado"),
            Area.G_Shop or Area.L_Shop => ("shop", "shop_indoor"),
            Area.G_Arena => ("rodiduderiz", "rodiduderiz"),
            Area.L_Cafe => ("kissaten", "kissaten_indoor"),
            Area.L_Collection => ("collection", "collection_indoor"),
            _ => ("", ""),
        };
        if (MyPageMapScene.IsDistrict(area)) transitionImage.Sprite = transitionBackgroundImage.Sprite = district;
        return outside == "" ? Operation.Completed : Operation.WaitAll([transitionImage.ShowPlace("adventure_background_" + outside), transitionBackgroundImage.ShowPlace("adventure_background_" + inside)]);
    }

    public Sequence Play(Area area)
    {
        if (area is Area.L_Help or Area.L_Setting) return new Sequence().Wait(0.1);
        transitionImage.Object.Active = transitionBackgroundImage.Object.Active = true;
        transitionImage.Color = Color.White;
        transitionImage.Rect.LocalScale = transitionBackgroundImage.Rect.LocalScale = default;
        return new Sequence()
            .Append(transitionImage.Rect.ScaleTo(1, 0.2))
            .Call(() => transitionBackgroundImage.Rect.LocalScale = new(1))
            .Wait(0.6)
            .Append(transitionImage.FadeTo(0, 0.4));
    }

    public void Hide() => transitionImage.Object.Active = transitionBackgroundImage.Object.Active = false;
}
