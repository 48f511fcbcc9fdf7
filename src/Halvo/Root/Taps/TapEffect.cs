using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>A flash where a finger has touched the screen, in the colour of the player's faction. It switches itself off.</summary>
public sealed class TapEffect : Component, IUiComponent
{
    const int LastFrame = 3;
    const int FirstFrameLength = 2;
    const float FadePerSecond = 4;

    [Layout] List<Sprite> whiteSprite = [];
    [Layout] List<Sprite> greenSprites = [];
    [Layout] List<Sprite> redSprites = [];
    [Layout] List<Sprite> blueSprites = [];
    [Layout] List<Sprite> yellowSprites = [];
    [Layout] List<Sprite> blackSprites = [];
    [Layout] Image effect = null!;

    int factionId;
    int spriteIndex;
    int remainWaitFrame = FirstFrameLength;

    List<Sprite> Sprites => factionId switch
    {
        1 => greenSprites,
        2 => redSprites,
        3 => blueSprites,
        4 => yellowSprites,
        5 => blackSprites,
        _ => whiteSprite,
    };

    public void SetFactionId(int id) => factionId = id;

    protected override void OnEnable()
    {
        spriteIndex = 0;
        remainWaitFrame = FirstFrameLength;
        SetAlpha(1);
        ShowFrame();
    }

    protected override void OnDisable() => SetAlpha(0);

    protected override void OnUpdate()
    {
        if (spriteIndex < LastFrame)
        {
            if (remainWaitFrame > 0) remainWaitFrame--;
            else spriteIndex++;
            ShowFrame();
        }
        else if (effect.RendererColor.A <= 0) Enabled = false;
        else SetAlpha(effect.RendererColor.A - FadePerSecond * Time.UnscaledDelta);
    }

    void SetAlpha(float alpha) => effect.RendererColor = Color.White.WithAlpha(alpha);

    void ShowFrame()
    {
        if (Sprites.Count <= spriteIndex || effect.Sprite == Sprites[spriteIndex]) return;
        effect.ReplaceSprite(Sprites[spriteIndex]);
        effect.SetNativeSize();
    }
}
