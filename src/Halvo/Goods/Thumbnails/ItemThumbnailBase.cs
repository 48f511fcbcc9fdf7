using System;
using Ardun;
using Ardun.Assets;
using Ardun.Collections;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>
/// The square under which every screen shows a thing: ground, picture, frame, stars, level and slots. How these are drawn is up to the
/// derived classes. Rows that are used again call <see cref="Reset"/> first.
/// </summary>
public abstract partial class ItemThumbnailBase : BaseScript, IReusable
{
    readonly PictureSlot picture = new();

    [Layout] SceneObject levelRoot = null!;
    [Layout] SceneObject rareRoot = null!;
    [Layout] SceneObject passiveEffectRoot = null!;
    [Layout] SceneObject levelMaxLabel = null!;
    [Layout] Sprite? backgroundSpriteDefault = null;

    /// <summary>One for each number of stars.</summary>
    [Layout] Sprite?[] backgroundSprites = [];
    [Layout] Sprite? frameSpriteDefault = null;

    /// <summary>Frames that name a body size: small, medium, large.</summary>
    [Layout] Sprite?[] frameSpritesSized = [];

    /// <summary>For four stars: without a size, small, medium, large.</summary>
    [Layout] Sprite?[] frameSpritesSilver = [];

    /// <summary>For five stars.</summary>
    [Layout] Sprite?[] frameSpritesGold = [];

    /// <summary>An empty slot, then the colours of effects.</summary>
    [Layout] Sprite[] slotColorSprites = [];

    protected ProductData? productData;
    bool isFilled;

    /// <summary>A picture has been put in, or found missing.</summary>
    public event Action? onSetImage;

    /// <summary>A product or face is on its way: others are not taken until it is there, or until <see cref="Reset"/>.</summary>
    public bool isLoadingImage { get; private set; }

    public abstract Placement backgroundTrans { get; }

    public abstract Color color { get; set; }

    public bool isImageLoaded => GetItemSprite() != null;

    public abstract Sprite? GetItemSprite();

    public virtual void SetRenderSetting(int orderInLayer, MaskMode maskInteraction)
    {
    }

    public void SetSizeType(ItemThumbnail.SizeType sizeType)
    {
        Placement.LocalScale = sizeType.GetScale();
    }

    public void Cleanup()
    {
    }

    public void Reset()
    {
        picture.Dispose();
        isLoadingImage = isFilled = false;
        passiveEffectRoot.Active = rareRoot.Active = false;
        SetLevelHidden();
        SetThumbnailFrame(backgroundSpriteDefault, frameSpriteDefault);
        SetColors(Color.White, Color.White);
        PutImage(null);
        TintImage(Color.White);
    }

    public virtual void SetImage(Sprite? sprite)
    {
        PutImage(sprite);
        isLoadingImage = false;
        onSetImage?.Invoke();
    }

    public abstract void SetThumbnailFrame(Sprite? background, Sprite? frame);

    public abstract void SetColors(Color backgroundColor, Color frameColor);

    public void SetLevel(int level, bool isLevelMax)
    {
        levelMaxLabel.Active = isLevelMax;
        levelRoot.Active = !isLevelMax;
        PutLevel(level);
    }

    public void SetLevel(ProductParametersData? parameters, bool isLevelMax)
    {
        if (parameters?.level is { } level) SetLevel(level, isLevelMax);
    }

    public void SetLevelHidden() => levelRoot.Active = levelMaxLabel.Active = false;

    public void SetRare(int rare)
    {
        rareRoot.Active = true;
        PutRare(rare);
    }

    protected override void OnDestroy()
    {
        picture.Dispose();
        base.OnDestroy();
    }

    protected abstract void PutImage(Sprite? sprite);

    protected abstract void TintImage(Color color);

    protected abstract void PutLevel(int level);

    protected abstract void PutRare(int rare);

    /// <summary>Icons are never larger than the thumbnail; faces fill it.</summary>
    protected float FactorOf(Sprite sprite)
    {
        var factor = ItemThumbnail.DefaultSize / MathF.Max(sprite.Size.X, sprite.Size.Y);
        return isFilled ? factor : MathF.Min(1, factor);
    }

    void Load(Func<CancellationToken, Operation<Asset<Sprite>>?> load, Action<Sprite?> show) => picture.Load(load, show);
}
