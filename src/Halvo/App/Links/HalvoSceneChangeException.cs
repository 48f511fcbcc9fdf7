using System;

namespace Halvo;

/// <summary>Why a link cannot be followed; the player reads it.</summary>
public sealed class HalvoSceneChangeException(string message, string? title = null) : Exception(message)
{
    public string? title { get; } = title;
}
