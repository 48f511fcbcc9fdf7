using System.Numerics;

namespace Halvo;

/// <summary>Something that fades at the edges of a <see cref="SoftClip"/>.</summary>
public interface ISoftClipTarget
{
    void UpdateClipParam(Vector4 clipRange, Vector2 clipArgs);

    void SetEnable(bool isEnable);
}
