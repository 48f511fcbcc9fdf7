using Engine;

namespace Halvo;

/// <summary>One picture over the whole screen.</summary>
public abstract class StoryAdvPictureLayer : BaseScript
{
    const double ShowSeconds = 4 * Const.spf, HideSeconds = 8 * Const.spf;

    [Layout] CanvasGroup group = null!;
    [Layout] protected Image picture = null!;

    public bool isShown { get; private set; }

    public Tween Show(Sprite? sprite, Color color)
    {
        isShown = true;
        return new Sequence().Call(() =>
        {
            picture.Plain = sprite == null;
            (picture.Sprite, picture.Color) = (sprite, color);
        }).Append(group.FadeTo(1, ShowSeconds));
    }

    public Tween Hide()
    {
        isShown = false;
        return group.FadeTo(0, HideSeconds);
    }
}
