using System;

namespace Halvo.ContentBuilder;

/// <summary>A fault in a master-data source; the message begins with file and line.</summary>
public sealed class SourceFault(string message) : Exception(message);
