namespace Engine;

/// <summary>Draws a line around the letters of the text beside it, under them.</summary>
[PageElement]
public class Outline : Component, IUiComponent, IMeshModifier
{
    Color color = Color.Black;
    float width = 4;

    [Layout]
    public Color Color
    {
        get => color;
        set
        {
            if (color == value) return;
            color = value;
            MarkText();
        }
    }

    /// <summary>Full width; half of it shows.</summary>
    [Layout]
    public float Width
    {
        get => width;
        set
        {
            if (width == value) return;
            width = value;
            MarkText();
        }
    }

    public void Modify(MeshBuilder mesh)
    {
        if (Enabled) Get<Text>()?.AddOutline(mesh, width, color);
    }

    protected override void OnEnable() => MarkText();

    protected override void OnDisable() => MarkText();

    void MarkText()
    {
        if (Object != null) Get<Text>()?.MarkVertices();
    }
}
