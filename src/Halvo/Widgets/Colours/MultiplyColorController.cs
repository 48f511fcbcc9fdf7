/*
 * Multiplies the saved tints of the graphics below by one factor. SaveColor has to run first,
 * since the other methods work on its list and do nothing while that is empty. The setter applies
 * a new factor at once, and OnUpdate applies it again when it differs from the one last seen
 * there.
 */
using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>Fades or tints the graphics below it and keeps what each of them had when their colours were saved.</summary>
public sealed class MultiplyColorController : Component, IUiComponent
{
    readonly List<GraphicData> graphicDataList = [];
    Color factor = Color.White;
    Color prevColor = Color.White;

    [Layout]
    public Color color
    {
        get => factor;
        set
        {
            factor = value;
            UpdateColor();
        }
    }

    public float alpha
    {
        get => factor.A;
        set => color = factor.WithAlpha(value);
    }

    public void SaveColor()
    {
        // Whatever tint a graphic has now becomes its base, so save before a factor is applied, or
        // after ResetColor.
        graphicDataList.Clear();
        foreach (var graphic in Object.GetAllBelow<Graphic>()) graphicDataList.Add(new GraphicData(graphic));
    }

    public void ResetColor()
    {
        foreach (var data in graphicDataList) data.Reset();
    }

    public void UpdateColor()
    {
        foreach (var data in graphicDataList) data.Multiply(factor);
    }

    protected override void OnUpdate()
    {
        if (factor == prevColor) return;
        prevColor = factor;
        UpdateColor();
    }

    /// <summary>A graphic with the tint that it had.</summary>
    public sealed class GraphicData(Graphic graphic)
    {
        readonly Color _baseColor = graphic.RendererColor;

        public void Reset() => Set(_baseColor);

        /// <summary>
        /// Starts from the saved tint, not the present one, so factors don't pile up: a saved alpha
        /// of 0.8 gives 0.4 at 0.5, and 0.8 again at 1.
        /// </summary>
        public void Multiply(Color color) => Set(_baseColor * color);

        public void Set(Color color)
        {
            if (!graphic.IsGone()) graphic.RendererColor = color;
        }
    }
}
