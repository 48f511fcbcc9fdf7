using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A number whose digits jump in and drop out, one after the other. Each moves inside the place that the row gives it.</summary>
public sealed class BattleAnimationDigitController : HalvoDigitController
{
    const float Below = -110;
    const float Swing = 10;

    /// <summary>Takes as many frames as there are digits, and 6.</summary>
    public Sequence DOBounce()
    {
        color = Color.White.WithAlpha(0);
        return ForEachDigit((image, wait) =>
        {
            image.Rect.Y = Below;
            return new Sequence().Wait(wait)
                .Append(image.Rect.MoveYTo(Swing, 3 * Const.spf)).Join(image.FadeTo(1, Const.spf))
                .Append(image.Rect.MoveYTo(-Swing, 2 * Const.spf))
                .Append(image.Rect.MoveYTo(0, Const.spf));
        });
    }

    /// <summary>They vanish from the left.</summary>
    public Sequence DOFall() => ForEachDigit((image, wait) => new Sequence().Wait(wait).Call(() => image.Color = image.Color.WithAlpha(0)));

    protected override void OnCreate()
    {
        _layoutGroup.ExpandHeight = _layoutGroup.ControlHeight = true;
        base.OnCreate();
    }

    protected override void CreateDigits(int count)
    {
        for (var i = 0; i < count; i++)
        {
            var place = new SceneObject("animateDigit", _layoutGroup.Object);
            place.Rect.SizeDelta = Vector2.One;
            place.Rect.LocalScale = new Vector3(scale);
            var image = new SceneObject("digitImage", place).Add<Image>();
            image.Touchable = false;
            place.Add<HalvoDigit>().Setup(this, image);
        }
        ResetDigitObjectArray();
    }

    Sequence ForEachDigit(System.Func<Image, float, Sequence> move)
    {
        var all = new Sequence();
        var wait = 0f;
        foreach (var digit in digitObjects)
            if (digit is { Object.Active: true, digitImage: { } image }) all.Insert(0, move(image, wait += Const.spf));
        return all;
    }
}
