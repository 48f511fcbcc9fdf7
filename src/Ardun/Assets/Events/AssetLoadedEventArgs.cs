using System;
using System.Collections.Generic;

namespace Ardun.Assets;

/// <param name="Assets">A single request has one entry, null if there is no such asset.</param>
public sealed record AssetLoadedEventArgs(Uri Uri, Type AssetType, IReadOnlyList<Asset?> Assets);
