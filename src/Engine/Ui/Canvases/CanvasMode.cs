namespace Engine;

public enum CanvasMode
{
    /// <summary>Fills the view of its camera; above all cameras as long as there is none.</summary>
    Camera,

    /// <summary>Above all cameras, in screen pixels.</summary>
    Overlay,

    /// <summary>Stands in the world like anything else.</summary>
    World,
}
