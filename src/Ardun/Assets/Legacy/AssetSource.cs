namespace Ardun.Assets.Legacy;

public enum AssetSource
{
    ResourcesFolder = 0,
    AssetBundle = 1,
    Other = 2,
}
