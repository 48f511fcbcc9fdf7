using System;

namespace Engine;

/// <summary>A text that is no JSON, does not fit the wanted type, or lacks a required key.</summary>
public sealed class JsonError(string message, Exception? inner = null) : FormatException(message, inner);
