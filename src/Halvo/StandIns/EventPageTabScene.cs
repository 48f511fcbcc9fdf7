using System;

namespace Halvo;

public sealed class EventPageTabScene : UnbuiltScene
{
    public sealed record Param(string? paramStr, string fromScene, object? fromSceneParam, Action? onCompleteCancelLoading);
}
