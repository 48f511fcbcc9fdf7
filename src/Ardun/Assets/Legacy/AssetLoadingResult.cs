namespace Ardun.Assets.Legacy;

/// <param name="Asset">What was loaded.</param>
/// <param name="SkipCache">The next request loads again.</param>
public sealed record AssetLoadingResult(object? Asset, bool SkipCache = false);
