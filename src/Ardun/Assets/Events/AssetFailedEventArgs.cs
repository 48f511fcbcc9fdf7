using System;

namespace Ardun.Assets;

public sealed record AssetFailedEventArgs(Uri Uri, Type AssetType, Exception Exception);
