using System;
using Engine;

namespace Halvo;

public abstract partial class AfterEffectsAnimation
{
    [Layout("compositionSource")] Composition? source;
    [Layout("compositionLayers")] SceneObject[] layers = [];

    /// <summary>Makes a composition while the game runs. The layout attribute <c>composition</c> does the same beforehand.</summary>
    public static T Create<T>(string composition, SceneObject? parent = null) where T : AfterEffectsAnimation, new()
    {
        var place = new SceneObject(typeof(T).Name, parent);
        var shown = place.Add<T>();
        if (Assets.Load<Composition>(composition) is { } found) CompositionBuilder.Build(shown, found);
        else Debug.LogError($"There is no composition \"{composition}\".");
        return shown;
    }

    /// <summary>Shows a composition that has no class, such as one that is just being written.</summary>
    public static AfterEffectsAnimation Create(Composition composition, SceneObject? parent = null)
    {
        var shown = new SceneObject(composition.Name, parent).Add<CompositionView>();
        shown.Show(composition);
        return shown;
    }

    internal void SetLayers(Composition composition, SceneObject[] made)
    {
        (source, layers) = (composition, made);
        SetFirstFrame();
        instance = null;
    }

    /// <summary>What all instances of the class share.</summary>
    protected virtual AfterEffectsResource GetResource() =>
        source?.Resource ?? throw new InvalidOperationException($"{Object.Path} shows no composition: its layout has to name one.");

    /// <summary>Binds the layers to their curves. Overrides add what the text of the composition cannot say, such as a speed of 0.</summary>
    protected virtual void InitializeInstance(AfterEffectsInstance instance)
    {
        for (var i = 0; i < layers.Length; i++) Bind(instance, source!.Layers[i], layers[i]);
    }

    /// <summary>Shows every layer as in frame 0, without playing.</summary>
    public virtual void SetFirstFrame()
    {
        Initialize();
        instance!.Show(0);
    }

    static void Bind(AfterEffectsInstance instance, CompositionLayer layer, SceneObject target)
    {
        var name = layer.Name;
        if (layer.Curves.HasFlag(CompositionCurves.Position)) instance.BindPosition(target.Rect, name + "_position");
        if (layer.Curves.HasFlag(CompositionCurves.Scale)) instance.BindScale(target.Rect, name + "_scale");
        if (layer.Curves.HasFlag(CompositionCurves.Rotation)) instance.BindRotation(target.Rect, name + "_rotation");
        if (layer.Curves.HasFlag(CompositionCurves.Size)) instance.BindSize(target.Rect, name + "_size");
        var group = target.Get<CanvasGroup>();
        if (layer.Curves.HasFlag(CompositionCurves.Opacity))
        {
            if (group != null) instance.BindOpacity(group, name + "_opacity");
            else instance.BindOpacity(target.Get<Graphic>()!, name + "_opacity");
        }
        if (!layer.Curves.HasFlag(CompositionCurves.Visibility)) return;
        if (group != null) instance.BindVisibility(target, name + "_visibility");
        else instance.BindVisibility(target.Get<Graphic>()!, name + "_visibility");
    }
}
