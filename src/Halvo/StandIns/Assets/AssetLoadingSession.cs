namespace Ardun.Assets;

public sealed class AssetLoadingSession
{
    public void Close() { }
}
