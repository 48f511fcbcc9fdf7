namespace Halvo;

/// <summary>Something that the tutorial points at by dimming all the rest.</summary>
public interface IHighlightable
{
    void OnHighlight();

    void OnUnhighlight();
}
