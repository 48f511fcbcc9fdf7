/*
 * Makes a thumbnail answer to touch on demand. The button gets its two listeners once, and they
 * read onClick, onLongPress and the product only when touched. The setters can therefore swap a
 * callback at any time, before or after the data is set, without adding listeners.
 */
using System;

namespace Halvo;

public partial class ItemThumbnailBase
{
    Action<ProductData?>? onClick;
    Action<ProductData?>? onLongPress;
    ButtonBase? buttonValue;

    /// <summary>Made when somebody asks for it; most thumbnails only show.</summary>
    public ButtonBase button
    {
        get
        {
            if (buttonValue != null) return buttonValue;
            buttonValue = Object.GetOrAdd<ButtonBase>();
            // Added only on the first request; adding them again would run each callback twice per
            // tap.
            buttonValue.onClick.Add(() => onClick?.Invoke(productData));
            buttonValue.onLongPress.Add(() => onLongPress?.Invoke(productData));
            return buttonValue;
        }
    }

    public CommonButtonEffect buttonEffect => Object.GetOrAdd<CommonButtonEffect>();

    public RaycastTarget2D buttonRaycast => Object.GetOrAdd<RaycastTarget2D>();

    /// <summary>A tap tells what the thing is.</summary>
    public ItemThumbnailBase SetOnClickDefault() => SetOnClickCustom(OpenDetail);

    public ItemThumbnailBase SetOnClick(Action? callback, bool isEnableEffect = true)
    {
        EnableTouch(isEnableEffect);
        // With a null callback the thumbnail still takes the touch, but nothing happens.
        onClick = _ => callback?.Invoke();
        return this;
    }

    public ItemThumbnailBase SetOnClickCustom(Action<ProductData?> onClick)
    {
        EnableTouch(true);
        this.onClick = onClick;
        return this;
    }

    /// <summary>Holding it tells what the thing is.</summary>
    public ItemThumbnailBase SetOnLongPressDefault(bool isEnableEffect)
    {
        // Leaves onClick alone, so a tap set earlier works beside the long press.
        EnableTouch(isEnableEffect);
        button.isLongPressEnabled = true;
        onLongPress = OpenDetail;
        return this;
    }

    /// <summary>
    /// The callbacks stay; the next setter switches touch on again.
    /// </summary>
    internal void DisableTouch() => button.Enabled = buttonEffect.Enabled = buttonRaycast.Enabled = false;

    void EnableTouch(bool isEnableEffect)
    {
        button.Enabled = buttonRaycast.Enabled = true;
        buttonEffect.Enabled = isEnableEffect;
    }

    void OpenDetail(ProductData? product)
    {
        if (product != null) product.OpenDetail(sceneManager, null);
        else Debug.LogError("データがありません");
    }
}
