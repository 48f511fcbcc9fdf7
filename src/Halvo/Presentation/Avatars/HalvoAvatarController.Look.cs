using Engine;

namespace Halvo;

public sealed partial class HalvoAvatarController
{
    static readonly Color Dimmed = new Color32(150, 150, 150, 255);

    Color baseColor = Color.White;
    Color baseBlendNormalColor;
    Color? overwriteColor;
    Color? overwriteBlendNormalColor;

    public Color avatarColor => overwriteColor ?? baseColor;

    /// <summary>-1 without a figure.</summary>
    public int sortingOrder
    {
        get => avatar?.meshRenderer.OrNull()?.Order ?? -1;
        set
        {
            if (avatar?.meshRenderer.OrNull() is { } renderer) renderer.Order = value;
        }
    }

    /// <summary>Kept for those who place the figure.</summary>
    public bool? isAboveSortingOrder { get; set; }

    public void SetColor(Color color)
    {
        baseColor = color;
        ApplyColors();
    }

    /// <summary>Hides the colour until it is null again.</summary>
    public void SetOverwriteColor(Color? color)
    {
        overwriteColor = color;
        ApplyColors();
    }

    public void SetBlendNormalColor(Color color)
    {
        baseBlendNormalColor = color;
        ApplyBlendColors();
    }

    public void SetOverwriteBlendNormalColor(Color? color)
    {
        overwriteBlendNormalColor = color;
        ApplyBlendColors();
    }

    /// <inheritdoc cref="HalvoSpineAvatar.SetVeil"/>
    public void SetVeil(float veil) => avatar.OrNull()?.SetVeil(veil);

    public void OnHighlight() => avatar?.SetMaskColor(Color.White);

    public void OnUnhighlight() => avatar?.SetMaskColor(Dimmed);

    /// <summary>White for a moment.</summary>
    public Sequence Flash()
    {
        var fade = 1f;
        return new Sequence().Call(() => avatar?.SetFade(1)).Wait(0.1).Append(Tweens.To(() => fade, Fade, 0, 0.2)).Target(this);

        void Fade(float value)
        {
            fade = value;
            avatar?.SetFade(value);
        }
    }

    void ApplyColors() => avatar?.ApplyColor(avatarColor);

    void ApplyBlendColors() => avatar?.SetBlendNormalColor(overwriteBlendNormalColor ?? baseBlendNormalColor);
}
