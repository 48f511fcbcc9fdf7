using System;

namespace Halvo;

/// <summary>A script that cannot be played. The message names its line.</summary>
public sealed class StoryAdvCmdParseException(string message) : Exception(message);
