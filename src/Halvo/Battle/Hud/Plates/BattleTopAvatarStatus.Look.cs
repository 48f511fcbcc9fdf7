using System;
using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>Plates step back while their fighter acts, and darken when the tutorial points elsewhere.</summary>
public sealed partial class BattleTopAvatarStatus
{
    const float FadeAlpha = 0.5f, FadeSeconds = 0.2f;

    OpaqueType overrideOpaqueType;
    Tween? fadeOutSequence;
    List<Graphic>? highlightables;

    public enum OpaqueType { Auto = 0, Opaque = 1, Translucent = 2, Cleanness = 3 }

    public void EnableOverrideOpaque(OpaqueType type)
    {
        overrideOpaqueType = type;
        SetOpaque(type);
    }

    /// <summary>The next wish counts again.</summary>
    public void DisableOverrideOpaque() => overrideOpaqueType = OpaqueType.Auto;

    public void SetOpaque(OpaqueType opaqueType)
    {
        if (overrideOpaqueType != OpaqueType.Auto) opaqueType = overrideOpaqueType;
        switch (opaqueType)
        {
            case OpaqueType.Auto:
                break;
            case OpaqueType.Opaque:
                StopStatusFadeoutAnimation();
                overheadCanvasGroup.Alpha = 1;
                break;
            case OpaqueType.Translucent:
                fadeOutSequence ??= overheadCanvasGroup.FadeTo(FadeAlpha, FadeSeconds);
                break;
            case OpaqueType.Cleanness:
                StopStatusFadeoutAnimation();
                overheadCanvasGroup.Alpha = 0;
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(opaqueType));
        }
    }

    public void StopStatusFadeoutAnimation()
    {
        fadeOutSequence?.Finish();
        fadeOutSequence = null;
    }

    public void OnHighlight() => SetGrayout(false);

    public void OnUnhighlight() => SetGrayout(true);

    public void SetGrayout(bool grayout)
    {
        highlightables ??= Object.GetAllBelow<Graphic>();
        var v = grayout ? 0.4f : 1;
        foreach (var graphic in highlightables) graphic.RendererColor = new Color(v, v, v, graphic.RendererColor.A);
    }

    void ShowOpaque()
    {
        DisableOverrideOpaque();
        SetOpaque(OpaqueType.Opaque);
    }
}
