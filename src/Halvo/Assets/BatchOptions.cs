using Ardun.Rendering;
using Engine;

namespace Halvo;

public static class BatchOptions
{
    static DynamicSpriteBatchOptions? battleAvatars, distantAvatars;

    static BatchOptions() => EngineHost.Reset += () => battleAvatars = distantAvatars = null;

    /// <summary>Figures are drawn at half the size of their pictures.</summary>
    public static DynamicSpriteBatchOptions BattleAvatarBatchOptions => battleAvatars ??= new DynamicSpriteBatchOptions
    {
        InitialTextureWidth = 1024,
        InitialTextureHeight = 512,
        RenderScale = 0.5,
        AssetManager = new HalvoAssetManager(),
    }.MakeShared();

    /// <summary>
    /// The same for figures on a battle's board, which the camera shows at hardly more than half the size that they have elsewhere. Their atlas takes
    /// a third of the memory.
    /// </summary>
    public static DynamicSpriteBatchOptions DistantAvatarBatchOptions => distantAvatars ??= new DynamicSpriteBatchOptions
    {
        InitialTextureWidth = 768,
        InitialTextureHeight = 512,
        RenderScale = 0.3,
        UseCompactLayout = true,
        AssetManager = BattleAvatarBatchOptions.AssetManager,
    }.MakeShared();
}
