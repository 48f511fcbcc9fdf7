namespace Engine;

/// <summary>Fades everything below it, and keeps touches away from it.</summary>
[PageElement]
public class CanvasGroup : Component, IUiComponent
{
    /// <summary>Multiplies down the tree.</summary>
    [Layout]
    public float Alpha { get; set; } = 1;

    /// <summary>Below 1 everything lies in the shade, whatever its colours. Multiplies down the tree.</summary>
    public float Light { get; set; } = 1;

    /// <summary>Controls below react. One that does not still covers what lies behind it.</summary>
    [Layout]
    public bool Interactable { get; set; } = true;

    /// <summary>Off: touches pass through everything below.</summary>
    [Layout]
    public bool BlocksTouches { get; set; } = true;

    internal CanvasGroup? Above { get; set; }

    internal Color TotalTint
    {
        get
        {
            var (light, alpha) = (1f, 1f);
            for (var group = this; group != null; group = group.Above)
                if (group.Enabled) (light, alpha) = (light * group.Light, alpha * group.Alpha);
            return new Color(light, light, light, alpha);
        }
    }

    internal bool TotalBlocksTouches
    {
        get
        {
            for (var group = this; group != null; group = group.Above)
                if (group is { Enabled: true, BlocksTouches: false }) return false;
            return true;
        }
    }

    /// <summary>Whether all groups from an object upwards let its controls react.</summary>
    public static bool AllowsInteraction(SceneObject place)
    {
        for (var step = place; step != null; step = step.Parent)
            if (step.Get<CanvasGroup>() is { Enabled: true, Interactable: false }) return false;
        return true;
    }

    protected override void OnCreate() => Canvas.MarkAround(Object);

    protected override void OnDestroy() => Canvas.MarkAround(Object);
}
