using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What happened in a year: a picture, a title, and a text that writes itself.</summary>
public sealed class CitadelHistoryPage : Component, IUiComponent
{
    const float SecondsPerLetter = 0.1f;

    [Layout] Image picture = null!;
    [Layout] CanvasGroup messageRoot = null!;
    [Layout] Text message = null!;
    [Layout] UiRect titleRoot = null!;
    [Layout] UiRect titleGround = null!;
    [Layout] Text title = null!;

    public void Fill(string titleText, Sprite sprite)
    {
        picture.ReplaceSprite(sprite);
        (messageRoot.Alpha, message.Value, title.Value) = (0, "", titleText);
        titleRoot.LocalScale = new(1, 0, 1);
        titleGround.Size = titleGround.Size with { X = title.PreferredWidth + 62 };
    }

    public Tween Show(TaleMasterData tale) => new Sequence()
        .Append(Rect.ScaleTo(1, 6 * Const.spf))
        .Wait(6 * Const.spf)
        .Append(messageRoot.FadeTo(1, 10 * Const.spf))
        .Join(titleRoot.ScaleYTo(1, 4 * Const.spf).Delay(4 * Const.spf))
        .Append(message.TypeTo(tale.description, tale.description.Length * SecondsPerLetter).Ease(Ease.Linear));

    public Tween Hide() => Rect.ScaleTo(0, 6 * Const.spf);

    public void HideImmediately() => Rect.LocalScale = new(0, 0, 1);
}
