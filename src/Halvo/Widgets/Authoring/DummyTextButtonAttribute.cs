using System;

namespace Halvo;

/// <summary>Design tools may show a button that fills in samples.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class DummyTextButtonAttribute : Attribute;
