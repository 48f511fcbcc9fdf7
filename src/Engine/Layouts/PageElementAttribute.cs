using System;

namespace Engine;

/// <summary>A component that pages delivered in bundles may use.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class PageElementAttribute : Attribute;
