using Engine;

namespace Halvo;

/// <summary>The copy of a material that a whiteout picture has to itself while it is enabled.</summary>
sealed class WhiteoutMaterial(Graphic graphic)
{
    const string AdditiveColor = "_AdditiveColor";

    Material? own;
    Color color = Color.White;

    /// <summary>Kept while the picture is disabled, and shown when it comes back.</summary>
    public Color Color
    {
        get => color;
        set
        {
            if (color == value) return;
            color = value;
            Show();
        }
    }

    public float Amount
    {
        get => color.R;
        set => Color = new Color(value, value, value, color.A);
    }

    public void Enable(Material? source)
    {
        if (own == null && source != null) graphic.Material = own = new Material(source);
        Show();
    }

    public void Disable()
    {
        own?.Destroy();
        own = null;
        graphic.Material = null;
    }

    void Show()
    {
        if (own?.Has(AdditiveColor) == true) own.SetColor(AdditiveColor, color);
    }
}
