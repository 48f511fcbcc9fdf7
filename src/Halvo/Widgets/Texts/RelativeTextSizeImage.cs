using Engine;

namespace Halvo;

/// <summary>A mark in layouts, without any effect.</summary>
public sealed class RelativeTextSizeImage : Component;
