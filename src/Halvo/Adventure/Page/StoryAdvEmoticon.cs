using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>The sign of what somebody thinks, beside his head. It lies above all frames and follows his.</summary>
public sealed class StoryAdvEmoticon : Component, IUiComponent
{
    [Layout] Image picture = null!;

    Vector2 place;

    public void Show(Sprite? sprite, StoryAdvFrameData frame, Material? material)
    {
        StopMoving();
        var side = frame.looksLeft ? -1 : 1;
        picture.Sprite = sprite;
        picture.Material = material;
        picture.Color = Color.White;
        place = new Vector2(side * (frame.place.width / 2 - 70), frame.place.height / 4);
        Rect.LocalScale = new Vector3(0, 0, 1);
        Object.Active = sprite != null;
        Rect.ScaleTo(new Vector3(side, 1, 1), 4 * Const.spf).Ease(Ease.OutBack);
    }

    public void Hide()
    {
        if (Object.Active) picture.FadeTo(0, 2 * Const.spf).OnComplete(HideImmediately);
    }

    public void HideImmediately() => Object.Active = false;

    public void StopMoving()
    {
        Tweens.Kill(picture);
        Tweens.Kill(Rect);
    }

    public void SetMaterial(Material? material) => picture.Material = material;

    /// <param name="centre">Of the frame, which may have grown.</param>
    public void Follow(Vector2 centre, float scale)
    {
        if (Object.Active) Rect.AnchoredPosition = centre + place * scale;
    }
}
