using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Halvo;

public sealed partial class AfterEffectsInstance
{
    readonly record struct Binding<T>(T Element, int Curve);

    readonly List<Binding<Placement>> scales = [];
    readonly List<Binding<Placement>> scalesByAxis = [];
    readonly List<Binding<Placement>> rotations = [];
    readonly List<Binding<UiRect>> rectPositions = [];
    readonly List<Binding<UiRect>> sizes = [];
    readonly List<Binding<Placement>> positions = [];
    readonly List<Binding<Graphic>> graphicOpacities = [];
    readonly List<Binding<CanvasGroup>> groupOpacities = [];
    readonly List<Binding<SpriteRenderer>> spriteOpacities = [];
    readonly List<Binding<Component>> componentVisibilities = [];
    readonly List<Binding<SceneObject>> objectVisibilities = [];

    /// <summary>One number scales both axes, a pair each for itself.</summary>
    public AfterEffectsInstance BindScale(Placement transform, string name) =>
        resource!.FindIndex(AfterEffectsCurveSet.ValueType.Float, name) != AfterEffectsCurveSet.INVALID_INDEX
            ? Bind(scales, transform, AfterEffectsCurveSet.ValueType.Float, name)
            : Bind(scalesByAxis, transform, AfterEffectsCurveSet.ValueType.Vector2, name);

    public AfterEffectsInstance BindRotation(Placement transform, string name) => Bind(rotations, transform, AfterEffectsCurveSet.ValueType.Float, name);

    public AfterEffectsInstance BindPosition(UiRect transform, string name) => Bind(rectPositions, transform, AfterEffectsCurveSet.ValueType.Vector2, name);

    public AfterEffectsInstance BindPosition(Placement transform, string name) =>
        transform is UiRect rect ? BindPosition(rect, name) : Bind(positions, transform, AfterEffectsCurveSet.ValueType.Vector2, name);

    public AfterEffectsInstance BindSize(UiRect transform, string name) => Bind(sizes, transform, AfterEffectsCurveSet.ValueType.Vector2, name);

    public AfterEffectsInstance BindOpacity(Graphic graphic, string name) => Bind(graphicOpacities, graphic, AfterEffectsCurveSet.ValueType.Float, name);

    public AfterEffectsInstance BindOpacity(CanvasGroup canvasGroup, string name) => Bind(groupOpacities, canvasGroup, AfterEffectsCurveSet.ValueType.Float, name);

    public AfterEffectsInstance BindOpacity(SpriteRenderer spriteRenderer, string name) => Bind(spriteOpacities, spriteRenderer, AfterEffectsCurveSet.ValueType.Float, name);

    public AfterEffectsInstance BindVisibility(Graphic graphic, string name) => Bind(componentVisibilities, graphic, AfterEffectsCurveSet.ValueType.Bool, name);

    public AfterEffectsInstance BindVisibility(SpriteRenderer spriteRenderer, string name) => Bind(componentVisibilities, spriteRenderer, AfterEffectsCurveSet.ValueType.Bool, name);

    public AfterEffectsInstance BindVisibility(SceneObject sceneObject, string name) => Bind(objectVisibilities, sceneObject, AfterEffectsCurveSet.ValueType.Bool, name);

    AfterEffectsInstance Bind<T>(List<Binding<T>> list, T element, AfterEffectsCurveSet.ValueType type, string name)
    {
        var curve = resource!.FindIndex(type, name);
        if (curve == AfterEffectsCurveSet.INVALID_INDEX) Debug.LogError(name + " not found in CurveSet");
        else list.Add(new Binding<T>(element, curve));
        return this;
    }

    void Unbind()
    {
        scales.Clear();
        scalesByAxis.Clear();
        rotations.Clear();
        rectPositions.Clear();
        sizes.Clear();
        positions.Clear();
        graphicOpacities.Clear();
        groupOpacities.Clear();
        spriteOpacities.Clear();
        componentVisibilities.Clear();
        objectVisibilities.Clear();
    }

    void Apply(float frame)
    {
        lastAppliedFrame = frame;
        var curves = resource!;
        foreach (var (place, curve) in scales) place.LocalScale = new Vector3(new Vector2(curves.GetFloat(curve, frame)), 1);
        foreach (var (place, curve) in scalesByAxis) place.LocalScale = new Vector3(curves.GetVector2(curve, frame), 1);
        foreach (var (place, curve) in rotations) place.LocalRotation = AfterEffectsUtil.Turn(curves.GetFloat(curve, frame));
        foreach (var (rect, curve) in rectPositions) rect.AnchoredPosition = curves.GetVector2(curve, frame) * new Vector2(1, -1);
        foreach (var (rect, curve) in sizes) rect.SizeDelta = curves.GetVector2(curve, frame);
        foreach (var (place, curve) in positions) place.LocalPosition = new Vector3(curves.GetVector2(curve, frame) * new Vector2(1, -1), place.LocalPosition.Z);
        foreach (var (graphic, curve) in graphicOpacities) graphic.Color = graphic.Color with { A = curves.GetFloat(curve, frame) };
        foreach (var (group, curve) in groupOpacities) group.Alpha = curves.GetFloat(curve, frame);
        foreach (var (sprite, curve) in spriteOpacities) sprite.Color = sprite.Color with { A = curves.GetFloat(curve, frame) };
        foreach (var (component, curve) in componentVisibilities) component.Enabled = curves.GetBool(curve, frame);
        foreach (var (place, curve) in objectVisibilities) SetActive(place, curves.GetBool(curve, frame));
    }

    static void SetActive(SceneObject place, bool active)
    {
        if (place.Active != active) place.Active = active;
    }
}
