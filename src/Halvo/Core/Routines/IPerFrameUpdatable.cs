using System;

namespace Halvo;

/// <summary>Updated by its owner once a frame, in the owner's order.</summary>
public interface IPerFrameUpdatable : IDisposable
{
    bool IsDisposed { get; }

    void UpdatePerFrame(float deltaTime);
}
