namespace Engine;

/// <summary>Where particles begin and which way they leave.</summary>
public enum ParticleShape
{
    /// <summary>In the middle, upwards within the angle.</summary>
    Point,

    /// <summary>In a flat disc, away from its middle.</summary>
    Circle,

    /// <summary>In a box, upwards within the angle.</summary>
    Box,
}
