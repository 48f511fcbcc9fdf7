namespace Ardun.Assets;

public sealed class AssetManager
{
    public static AssetManager Default { get; } = new();

    public AssetLoadingSession StartLoadingSession() => new();
}
