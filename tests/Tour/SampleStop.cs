namespace Tour;

/// <summary>A stop without the game: a sample layout of the tour's own on the bare engine.</summary>
public abstract class SampleStop : Stop
{
    /// <summary>Pixels of the stage; the layouts keep their canvas units.</summary>
    public virtual (int Width, int Height) Size => (1136, 640);
}
