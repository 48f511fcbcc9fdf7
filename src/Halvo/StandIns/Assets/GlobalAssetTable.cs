namespace Ardun.Assets;

public static class GlobalAssetTable
{
    public static void SetSizeLimit(int limit) { }
}
