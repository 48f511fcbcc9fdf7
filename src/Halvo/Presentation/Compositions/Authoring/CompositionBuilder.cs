/*
 * Turns a composition's layers into scene objects below the animation that shows it. Build runs
 * through the layers once, in their order: it makes or takes over an object, fills it, places it
 * and hands it to a field of the same name, and at the end gives the animation all objects in
 * layer order. A layer that is itself a composition leads back into Build with an animation of its
 * own. The only state kept between calls is the additive material that light layers share.
 */
using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>
/// Makes the objects of a composition's layers. What the layout has put inside already takes the place of the layer with its name,
/// and fields of the component with the name of a layer get it.
/// </summary>
static class CompositionBuilder
{
    static Material? light;

    static CompositionBuilder() => EngineHost.Reset += () => light = null;

    public static void Build(LayoutPlace place, string path)
    {
        if (place.Component is not AfterEffectsAnimation shown) throw new FormatException("only the class of a composition can show one");
        Build(shown, Assets.Load<Composition>(path) ?? throw new FormatException($"there is no composition \"{path}\""));
    }

    public static void Build(AfterEffectsAnimation shown, Composition composition)
    {
        // Gathered before Stage can add an object of its own, so that one is not taken for a
        // layer's content. Of two children with one name the later wins.
        var present = new Dictionary<string, SceneObject>();
        foreach (var child in shown.Object.Children) present[child.Name] = child;
        var stage = Stage(shown.Rect, composition.Size);
        var made = new SceneObject[composition.Layers.Count];
        for (var i = 0; i < made.Length; i++)
        {
            var layer = composition.Layers[i];
            // Relies on parents coming before their children: the parent's object is already in
            // made.
            var parent = layer.Parent < 0 ? stage.Object : made[layer.Parent];
            made[i] = present.GetValueOrDefault(layer.Name) ?? new SceneObject(layer.Name, parent);
            made[i].SetParent(parent);
            // An object taken over would otherwise keep its old place among its siblings; moving
            // each to the front in turn gives the order of the layers.
            made[i].MoveToFront();
            Fill(made[i], layer, isOwn: !present.ContainsKey(layer.Name));
            Place(made[i], layer);
            SetField(shown, layer.Name, made[i]);
        }
        shown.SetLayers(composition, made);
    }

    /// <summary>A composition keeps its size; inside a rectangle that follows the screen it lies in the middle.</summary>
    static UiRect Stage(UiRect rect, Vector2 size)
    {
        if (rect.AnchorMin != rect.AnchorMax) rect = new SceneObject("Stage", rect.Object).Rect;
        rect.SizeDelta = size;
        return rect;
    }

    static void Fill(SceneObject target, CompositionLayer layer, bool isOwn)
    {
        _ = target.Rect;
        if (isOwn) AddContent(target, layer);
        // Comes after the content, so that a written size wins over a picture's native one or the
        // 600 by 100 of a text.
        if (layer.Size is { } size) target.Rect.SizeDelta = size;
        // What holds others fades and hides as a whole.
        if ((layer.IsParent || target.Get<Graphic>() == null) && target.Get<CanvasGroup>() == null) target.Add<CanvasGroup>().BlocksTouches = !isOwn;
    }

    static void AddContent(SceneObject target, CompositionLayer layer)
    {
        target.Rect.SizeDelta = Vector2.Zero;
        switch (layer.Kind)
        {
            case CompositionLayerKind.Picture:
                var image = Add<Image>(target, layer);
                image.Sprite = Assets.Load<Sprite>(layer.Content) ?? throw new FormatException($"there is no picture \"{layer.Content}\"");
                image.SetNativeSize();
                break;
            case CompositionLayerKind.Plain:
                Add<Image>(target, layer).Plain = true;
                break;
            case CompositionLayerKind.Text:
                var text = Add<Text>(target, layer);
                text.Style = TextStyle.Find(layer.Style) ?? throw new FormatException($"there is no text style \"{layer.Style}\"");
                // White is the layer's default and counts as not given: the style keeps its
                // colour.
                if (layer.Color != Color.White) text.Color = layer.Color;
                text.Align = Align.Center;
                text.Value = layer.Content;
                target.Rect.SizeDelta = new Vector2(600, 100);
                break;
            case CompositionLayerKind.Composition:
                // "Effects/Burst" looks for a class Burst. Without a slash the whole content is
                // the name, as -1 + 1 is 0.
                var type = LayoutTypes.Find(layer.Content[(layer.Content.LastIndexOf('/') + 1)..]) ?? typeof(CompositionView);
                // It plays when it is switched on, and by then it has to know that and be whole.
                target.Active = false;
                var inner = (AfterEffectsAnimation)target.Add(type);
                inner.playOnEnable = true;
                Build(inner, Assets.Load<Composition>(layer.Content) ?? throw new FormatException($"there is no composition \"{layer.Content}\""));
                target.Active = true;
                break;
        }
    }

    static T Add<T>(SceneObject target, CompositionLayer layer) where T : Graphic, new()
    {
        var graphic = target.Add<T>();
        graphic.Touchable = false;
        if (layer.Kind != CompositionLayerKind.Text) graphic.Color = layer.Color;
        if (layer.IsLight) graphic.Material = light ??= new Material("UI/Additive") { HideFlags = HideFlags.NotUnloaded };
        return graphic;
    }

    /// <summary>Outer layers count from the upper left corner of the composition, inner ones from the point of the layer around them.</summary>
    static void Place(SceneObject target, CompositionLayer layer)
    {
        var rect = target.Rect;
        rect.AnchorMin = rect.AnchorMax = layer.Parent < 0 ? new Vector2(0, 1) : target.Parent!.Rect.Pivot;
        // The anchor counts down from the top, the pivot up from the bottom: the anchor (0.5, 0),
        // a top edge, gives the pivot (0.5, 1).
        rect.Pivot = new Vector2(layer.Anchor.X, 1 - layer.Anchor.Y);
        rect.AnchoredPosition = layer.Position * new Vector2(1, -1);
        rect.LocalScale = new Vector3(layer.Scale / 100, 1);
        rect.LocalRotation = AfterEffectsUtil.Turn(layer.Rotation);
        // Full opacity changes nothing, so an object from the layout keeps its own alpha.
        // Otherwise 40 becomes 0.4, on the group if there is one, as that also takes in what lies
        // inside.
        if (layer.Opacity == 100) return;
        if (target.Get<CanvasGroup>() is { } group) group.Alpha = layer.Opacity / 100;
        else if (target.Get<Graphic>() is { } graphic) graphic.Color = graphic.Color with { A = layer.Opacity / 100 };
    }

    static void SetField(AfterEffectsAnimation shown, string name, SceneObject target)
    {
        // A layer without a field of its name is passed over; a field whose component the layer
        // lacks is an error.
        if (LayoutPlan.Of(shown.GetType()).Member(name) is not { } field) return;
        object? value = field.Type == typeof(SceneObject) ? target : field.Type == typeof(UiRect) ? target.Rect : target.Get(field.Type);
        field.Set(shown, value ?? throw new FormatException($"the layer \"{name}\" has no {field.Type.Name}"));
    }
}
