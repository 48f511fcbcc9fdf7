using System.Numerics;

namespace Halvo;

/// <summary>Something that a hand can point at.</summary>
public interface ILocatable
{
    /// <summary>In pixels of the screen.</summary>
    Vector2 GetScreenPoint();
}
