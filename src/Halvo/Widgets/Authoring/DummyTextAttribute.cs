using System;

namespace Halvo;

/// <summary>The text comes only while the game runs: design tools may fill in a sample.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class DummyTextAttribute : Attribute;
