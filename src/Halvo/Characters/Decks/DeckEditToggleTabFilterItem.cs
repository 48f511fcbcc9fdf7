using System.Numerics;
using Engine;

namespace Halvo;

public sealed class DeckEditToggleTabFilterItem : BaseScript, IUiComponent
{
    const float Padding = 24;
    const float OpenHeight = 48;
    const float ClosedHeight = 38;

    static readonly Color open = Color.Parse("#EFE6CF");
    static readonly Color closed = Color.Parse("#4A3565");

    [Layout] UiRect face = null!;
    [Layout] Image backgroundImage = null!;
    [Layout] Image whiteImage = null!;
    [Layout] Text label = null!;
    [Layout] ButtonBase button = null!;

    [Layout] public void OnClickItem() => Object.GetAbove<DeckEditToggleTabFilter>()!.OnClickItem(this);

    public void SetSelected(bool selected)
    {
        backgroundImage.Color = selected ? open : closed;
        backgroundImage.Rect.Height = selected ? OpenHeight : ClosedHeight;
        label.Color = selected ? Const.HalvoBlack : Const.HalvoWhite;
        button.SetInteractable(!selected);
    }

    public void UpdateText(string text)
    {
        label.Value = text;
        Rect.Width = label.PreferredWidth + 2 * Padding;
    }

    public void Flash()
    {
        whiteImage.Object.Active = true;
        whiteImage.Color = Color.White.WithAlpha(0);
        face.LocalScale = Vector3.One;
        new Sequence().Append(face.ScaleTo(1.3f, 0.5).Ease(Ease.OutBack)).Join(whiteImage.FadeTo(0.8f, 0.5).Ease(Ease.OutBack))
            .Append(face.ScaleTo(1, 0.4).Ease(Ease.InBack)).Join(whiteImage.FadeTo(0, 0.4)).OnComplete(() => whiteImage.Object.Active = false);
    }
}
