using Engine;

namespace Halvo;

public sealed class FlashImage : Image
{
    public Sequence Flash() => new Sequence().Append(this.FadeTo(0.75f, 0.1)).Append(this.FadeTo(0, 0.1));
}
