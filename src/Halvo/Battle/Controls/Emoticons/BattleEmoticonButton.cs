using System;
using Engine;

namespace Halvo;

/// <summary>The tab of the menu: a small face, or a wide label while the words are open.</summary>
public sealed class BattleEmoticonButton : Component, IUiComponent, IPointerClick, IDisposable
{
    const float ExpandedWidth = 190;
    const float IconizedWidth = 60;
    const float IconizedX = -10;
    const float MatchingOffsetX = 130;
    const float SlidesPerSecond = 10;

    [Layout] Image shadow = null!;
    [Layout] Image image = null!;
    [Layout] Image faceImage = null!;
    [Layout] Text text = null!;
    [Layout] Sprite battleSprite = null!;
    [Layout] Sprite matchingSprite = null!;
    [Layout] Sprite battleFaceSprite = null!;
    [Layout] Sprite matchingFaceSprite = null!;

    BattleEmoticonMenu? _menu;
    bool _forMatching;
    float _restX;

    public UiRect rectTransform => Rect;

    public void Setup(BattleEmoticonMenu menu)
    {
        (_menu, _restX) = (menu, Rect.AnchoredPosition.X);
        image.Rect.AnchoredPosition = new(IconizedX, 0);
    }

    /// <summary>In a room the tab stands farther in.</summary>
    public void SetStyle(bool forMatching)
    {
        Debug.Assert(_menu != null, "call Setup()");
        _forMatching = forMatching;
        Rect.SetAnchoredPositionX(_restX + (forMatching ? MatchingOffsetX : 0));
        SetWidth(IconizedWidth);
        SetSprites(forMatching);
    }

    public void SetWidth(float w) => image.Rect.SetSizeDeltaX(w);

    public void SetSprites(bool forMatching)
    {
        image.Sprite = forMatching ? matchingSprite : battleSprite;
        faceImage.Sprite = forMatching ? matchingFaceSprite : battleFaceSprite;
    }

    public void UpdatePerFrame(BattleEmoticonMenu.State state, float time)
    {
        var part = Math.Clamp(time * SlidesPerSecond, 0, 1);
        if (state == BattleEmoticonMenu.State.Appearing) Open(part);
        else if (state == BattleEmoticonMenu.State.Hiding) Open(1 - part);
        else SetWidth(state == BattleEmoticonMenu.State.Appeared ? ExpandedWidth : IconizedWidth);
        text.Object.Active = state == BattleEmoticonMenu.State.Appeared;
        shadow.Enabled = state == BattleEmoticonMenu.State.Hided && _forMatching;
        SetSprites(_forMatching && state != BattleEmoticonMenu.State.Appeared);
    }

    public void OnPointerClick(Pointer pointer) => _menu?.NotifyButtonClick();

    public void Dispose() => _menu = null;

    void Open(float part)
    {
        image.Rect.SetAnchoredPositionX(IconizedX * (1 - part));
        SetWidth(IconizedWidth + (ExpandedWidth - IconizedWidth) * part);
    }
}
