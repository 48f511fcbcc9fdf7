using Engine;

namespace Tour.Stops.Engine;

/// <summary>An image whose picture lies in a bundle.</summary>
public sealed class BundleImage : Image
{
    string picture = "";

    [Layout]
    public string Picture
    {
        get => picture;
        set
        {
            picture = value;
            Sprite = value == "" ? null : Bundles.Find(value);
        }
    }
}
