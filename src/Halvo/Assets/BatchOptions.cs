using Ardun.Rendering;
using Engine;

namespace Halvo;

public static class BatchOptions
{
    static DynamicSpriteBatchOptions? battleAvatars;

    static BatchOptions() => EngineHost.Reset += () => battleAvatars = null;

    /// <summary>Figures are drawn at half the size of their pictures.</summary>
    public static DynamicSpriteBatchOptions BattleAvatarBatchOptions => battleAvatars ??= new DynamicSpriteBatchOptions
    {
        InitialTextureWidth = 1024,
        InitialTextureHeight = 512,
        RenderScale = 0.5,
        AssetManager = new HalvoAssetManager(),
    }.MakeShared();
}
