using System;

namespace Halvo.ContentBuilder;

/// <summary>The build cannot go on; the message says what whoever runs it can do.</summary>
public sealed class BuildException(string message) : Exception(message);
