using System;

namespace Halvo;

/// <summary>The properties of a layer that have a curve.</summary>
[Flags]
public enum CompositionCurves { None = 0, Position = 1, Scale = 2, Rotation = 4, Opacity = 8, Visibility = 16, Size = 32 }
