using System;

namespace Engine;

/// <summary>A text, or a list of texts, that names component classes of this kind. The content build reports a name that none has.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class ClassNameAttribute(Type kind) : Attribute
{
    public bool Fits(string name) => LayoutTypes.Find(name)?.IsSubclassOf(kind) == true;
}
