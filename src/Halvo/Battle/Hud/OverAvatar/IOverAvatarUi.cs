using System;
using Engine;

namespace Halvo;

/// <summary>Something of the interface that follows somebody on the board.</summary>
public interface IOverAvatarUi : IDisposable
{
    bool leftAllowed { get; }

    bool rightAllowed { get; }

    /// <summary>Stands beside its anchor and is told on which side. Otherwise it stands above it.</summary>
    bool xOffsetEnabled { get; }

    bool visible { get; }

    SceneObject sceneObject { get; }

    /// <summary>Who holds it; null while it is free.</summary>
    object? owner { get; set; }

    /// <summary>May take its time: <see cref="visible"/> tells when it has gone.</summary>
    void Hide();

    void SetDirection(bool isLeft);
}
