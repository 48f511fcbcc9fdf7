using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Lets every touch flash, and knows when the last one was.</summary>
public sealed class TapEffectManager : Component, IUiComponent
{
    const int StartCount = 5;

    readonly List<TapEffect> effects = [];

    [Layout] Template effectTemplate = null!;

    int factionId;

    /// <summary>In seconds since the start of the program.</summary>
    public float lastTapTime { get; set; }

    public void SetFactionId(int id) => factionId = id;

    public void Emmit(Vector2 screenPosition)
    {
        lastTapTime = (float)Time.Real;
        if (!Rect.ScreenToLocal(screenPosition, Camera.Main, out var place)) return;
        var effect = effects.Find(static effect => !effect.Enabled) ?? Create();
        effect.SetFactionId(TutorialUtil.GetIsCleared(TutorialUtil.Read1_5) ? factionId : 0);
        effect.Enabled = true;
        effect.Rect.AnchoredPosition = place;
        effect.Rect.Angles = new Vector3(0, 0, Rng.Range(0f, 360f));
    }

    protected override void OnCreate()
    {
        while (effects.Count < StartCount) Create();
    }

    protected override void OnUpdate()
    {
        for (var i = 0; i < Pointers.Touches.Count; i++)
            if (Pointers.Touches[i] is { Phase: TouchPhase.Began } touch) Emmit(touch.Position);
    }

    TapEffect Create()
    {
        var effect = SceneObject.Instantiate<TapEffect>(effectTemplate, Object);
        effect.Enabled = false;
        effects.Add(effect);
        return effect;
    }
}
