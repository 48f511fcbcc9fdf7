using System.Text;

namespace Ardun.Assets;

public static partial class GlobalAssetTable
{
    /// <summary>For developers: the assets of bundles that have at least so many uses.</summary>
    public static string DisplayAssetTable(int count)
    {
        var text = new StringBuilder();
        foreach (var info in Assets.Values)
        {
            if (info.ReferenceCount >= count && !string.IsNullOrEmpty(info.Name!.AssetBundleName)) text.Append($"Name: {info.Name.fullName} refCount: {info.ReferenceCount}\n");
        }
        return text.ToString();
    }
}
