using System.Numerics;

namespace Halvo;

/// <summary>What an <see cref="IOverAvatarUi"/> follows: a fighter on the board, or a place of the interface.</summary>
public interface IOverAvatarUiLocator
{
    bool isLeft { get; }

    /// <summary>Emoticons stay where the anchor was when they began.</summary>
    bool stayAtFirstPosition { get; }

    /// <summary>On the ground of the stage, or in the world of the interface's camera.</summary>
    Vector3 position { get; }

    bool is3d { get; }

    /// <summary>The row of the board: nearer ones are drawn later.</summary>
    int stageY { get; }

    float offsetX { get; }

    float offsetY { get; }

    /// <summary>Null goes back to the anchor's own place.</summary>
    void SetOverridePositionRelative(Vector3? position);
}
