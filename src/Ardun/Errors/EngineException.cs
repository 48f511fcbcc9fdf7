using System;

namespace Ardun;

/// <summary>An uncaught error that the engine logged.</summary>
public sealed class EngineException(string message) : Exception(message);
