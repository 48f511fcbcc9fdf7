using System.Collections.Generic;
using System.Linq;
using System.Reflection;
using System.Xml.Linq;

namespace Engine;

public sealed partial class LayoutReader
{
    /// <summary>Every element with its object, inner ones first; only kept for a check.</summary>
    readonly List<(XElement At, SceneObject Place)> built = [];

    /// <summary>The ids of elements that could not be built. Who misses them has no fault of his own.</summary>
    readonly HashSet<string> lost = [];

    /// <summary>Only there in a check.</summary>
    List<LayoutException>? faults;

    /// <summary>Reads a layout of the program and names all its faults, also what would only be missed when it is shown.</summary>
    public static IReadOnlyList<LayoutException> Check(string name, string text, string file)
    {
        var faults = new List<LayoutException>();
        try
        {
            Read(name, text, file, null, faults);
        }
        catch (LayoutException fault)
        {
            faults.Add(fault);
        }
        return [.. faults.OrderBy(static fault => fault.Line)];
    }

    /// <summary>A check notes the fault and reads on; a layout that shall be shown ends there.</summary>
    /// <param name="left">The element that is missing now.</param>
    bool GoesOn(LayoutException fault, XElement? left = null)
    {
        if (faults == null) return false;
        if (!fault.IsEcho) faults.Add(fault);
        if (left != null) lost.UnionWith(left.DescendantsAndSelf().Select(static element => (string?)element.Attribute("id")).OfType<string>());
        return true;
    }

    void FindGaps(List<LayoutException> faults)
    {
        var nullability = new NullabilityInfoContext();
        var seen = new HashSet<Component>();
        foreach (var (at, place) in built)
            foreach (var component in place.GetAllBelow<Component>())
                if (seen.Add(component))
                    foreach (var member in LayoutPlan.Of(component.GetType()).Members)
                        if (FaultOf(component, member, nullability) is { } fault) faults.Add(Error(at, fault));
    }

    /// <summary>Whoever writes a reference as "" leaves it to the layouts that use this one.</summary>
    string? FaultOf(Component component, LayoutMember member, NullabilityInfoContext nullability)
    {
        if (member.Type.IsValueType) return null;
        var value = member.Get(component);
        if (value == null)
            return member.AllowsNull(nullability) || written.Contains((component, member.Name)) || lost.Contains(member.Name) ? null : $"nothing fills \"{member.Name}\" of {component.GetType().Name}";
        if (member.Member.GetCustomAttribute<ClassNameAttribute>() is not { } names) return null;
        foreach (var name in value as IEnumerable<string> ?? [(string)value])
            if (name != "" && !names.Fits(name)) return $"{member.Name}: there is no screen \"{name}\"";
        return null;
    }
}
