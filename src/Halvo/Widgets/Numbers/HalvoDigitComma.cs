/*
 * Marks a child of the row as a separator, so that HalvoCommaDigitController can find it again and
 * pass on colour and scale.
 */
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>The mark between two groups of three digits.</summary>
public sealed class HalvoDigitComma : Component, IUiComponent
{
    [Layout] public Image? digitImage { get; private set; }

    public void Setup(Image image) => digitImage = image;

    public void SetColor(Color color) => digitImage!.Color = color;

    public void SetScale(float scale) => Rect.LocalScale = new Vector3(scale);
}
