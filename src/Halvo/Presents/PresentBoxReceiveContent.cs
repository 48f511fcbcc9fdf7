using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Makes its popup as high as it is itself. What is higher than the screen becomes smaller.</summary>
public abstract class PresentBoxReceiveContent : PopupCustomContentBase<GeneralPopup>
{
    const float Width = 806;
    const float Frame = 239, AboveButton = 22;
    const float Highest = 570;

    /// <summary>The popup is never lower.</summary>
    protected virtual float MinHeight => 0;

    public override void InitAsync(Action<bool> onComplete)
    {
        Layout.Now(Rect);
        var height = MathF.Min(Rect.Height, Highest - Frame);
        popup.SetSize(new Vector2(Width, MathF.Max(height + Frame, MinHeight)));
        Rect.LocalScale = new Vector3(height / Rect.Height, height / Rect.Height, 1);
        Rect.Y = AboveButton;
        base.InitAsync(onComplete);
    }

    protected static void AddIcon(SceneObject parent, ProductDataWithAmount product) =>
        ItemThumbnailWithAmount.Create(ItemThumbnail.SizeType.Size72x72, ItemThumbnailWithAmount.AmountType.ShowUnderBgBlack, parent).SetData(product);

    protected static string List(IEnumerable<Gift.FilterType> categories)
    {
        var text = "";
        foreach (var category in categories) text += $"･{category.GetLabel()} ";
        return text;
    }
}
