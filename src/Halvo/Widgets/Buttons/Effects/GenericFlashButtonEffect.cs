using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>Shows a bright picture over a button.</summary>
public class GenericFlashButtonEffect : FlashEffect
{
    readonly List<Graphic> optionalGraphic = [];

    /// <summary>The bright picture; its object is shown only while it shines.</summary>
    [Layout] Graphic? flashEffectImage = null;

    float strength;

    public float alpha
    {
        get => strength;
        set
        {
            strength = value;
            foreach (var graphic in optionalGraphic) graphic.Color = graphic.Color.WithAlpha(value);
        }
    }

    protected override float Strength
    {
        get => alpha;
        set => alpha = value;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (targetButton == null) return;
        if (flashEffectImage == null)
        {
            Debug.LogError("Flash Image is not set.");
            return;
        }
        flashEffectImage.Object.Active = false;
        flashEffectImage.Object.GetAllBelow(optionalGraphic);
        alpha = flashFromAlpha;
    }

    protected override void PlayPress()
    {
        FinishSequence();
        Show(true);
        base.PlayPress();
    }

    protected override void PlayRelease()
    {
        if (targetButton is not { isInteractable: true }) return;
        FinishSequence();
        Show(true);
        base.PlayRelease();
    }

    protected override void Rest()
    {
        base.Rest();
        Show(false);
    }

    void Show(bool shown)
    {
        if (flashEffectImage != null) flashEffectImage.Object.Active = shown;
    }
}
