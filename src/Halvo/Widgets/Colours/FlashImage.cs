using Engine;

namespace Halvo;

/// <summary>A white light over a picture, seen only while it flashes.</summary>
public sealed class FlashImage : Image
{
    public Sequence Flash()
    {
        Object.Active = true;
        Color = Color.White.WithAlpha(0);
        return new Sequence().Append(this.FadeTo(0.75f, 0.1)).Append(this.FadeTo(0, 0.1)).OnComplete(() => Object.Active = false);
    }
}
