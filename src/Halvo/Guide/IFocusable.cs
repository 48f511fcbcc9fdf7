using System.Numerics;

namespace Halvo;

/// <summary>A control of a battle that the tutorial can put into its spotlight.</summary>
public interface IFocusable : ILocatable, IHighlightable
{
    /// <summary>Whether it can be pointed at now.</summary>
    bool isFocusable { get; }

    /// <summary>Of the circle that frames it, in canvas units.</summary>
    float GetFocusDiameter();

    /// <summary>In the world of the camera that shows it.</summary>
    Vector3 GetFocusCenter();
}
