namespace Engine;

/// <summary>An attachment that shows a part of an atlas. Without one it is not drawn.</summary>
public abstract class PictureAttachment(string name, string path) : Attachment(name)
{
    AtlasRegion? region;

    /// <summary>The name of its picture.</summary>
    public string Path { get; } = path;

    public Color Color { get; init; } = Color.White;

    /// <summary>Assigning one brings the shape in line with it at once.</summary>
    public AtlasRegion? Region
    {
        get => region;
        set
        {
            region = value;
            if (value != null) Fit(value);
        }
    }

    private protected abstract void Fit(AtlasRegion fitted);
}
