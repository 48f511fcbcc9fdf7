using System;

namespace Ardun.Assets;

/// <summary>An asset is about to be loaded. A handler may send the request elsewhere or refuse it.</summary>
public sealed class AssetLoadingEventArgs(Uri uri, Type assetType)
{
    public Uri Uri { get; set; } = uri;

    public Type AssetType { get; } = assetType;

    public bool Cancel { get; set; }
}
