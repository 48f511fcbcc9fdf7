/*
 * Turns the attributes and nested elements of a layout into values on components and on plain
 * objects inside them. SetField picks between a builder and a member, and SetMember picks by the
 * member's type how the text is read. Plain values are set at once, while builders, event bindings
 * and references are queued in links, because they work with objects and ids of the layout.
 * SetNested and AddItem go down into inner elements through FillNested, which comes back to
 * SetMember for their attributes.
 */
using System;
using System.Collections.Generic;
using System.Xml.Linq;

namespace Engine;

public sealed partial class LayoutReader
{
    void SetField(XAttribute attribute, SceneObject place, Component? component, XElement element, string? field = null)
    {
        // GoesOn is asked in the exception filter: in a check it notes the fault and only this
        // attribute is skipped, otherwise it gives false and the exception travels on to the
        // caller.
        try
        {
            SetField(attribute, place, component, element.Name.LocalName, field ?? attribute.Name.LocalName);
        }
        catch (LayoutException fault) when (GoesOn(fault))
        {
        }
    }

    void SetField(XAttribute attribute, SceneObject place, Component? component, string element, string name)
    {
        // Builder names come before members, so a component's field of the same name is not
        // reached from here. A builder also works on an element without a component.
        if (Builders.TryGetValue(name, out var build))
        {
            if (page != null) throw Error(attribute, $"a delivered page cannot use \"{name}\"");
            links.Add(() => Try(attribute, () => build(new LayoutPlace(place, component, ids), attribute.Value)));
            return;
        }
        if (component == null) throw Error(attribute, $"\"{element}\" has no component that \"{name}\" could be set on");
        SetMember(attribute, component, name, place);
    }

    /// <summary>Sets a member of a component or of a plain object nested in one.</summary>
    void SetMember(XObject at, object target, string name, SceneObject? place)
    {
        var text = ((XAttribute)at).Value;
        if (LayoutPlan.Of(target.GetType()).Member(name) is not { } member)
            throw Error(at, $"{target.GetType().Name} has no layout field \"{name}\"");
        // Noted even for an empty text: BindByName then leaves the field alone, and a check does
        // not report it as unfilled.
        if (IsReference(member.Type)) written.Add((target, member.Name));
        // The order of the cases matters. An empty text sets a single reference to null at once,
        // but gives a list of references no items.
        if (typeof(EventHook).IsAssignableFrom(member.Type))
        {
            if (page != null) throw Error(at, "a delivered page cannot bind events");
            links.Add(() => Try(at, () => BindEvents(at, (EventHook)EnsureValue(member, target), text, place!)));
        }
        else if (IsReference(member.Type) && text != "") links.Add(() => Set(at, member, target, Refer(at, text, member.Type, place)));
        else if (ListItem(member.Type) is { } item && IsReference(item)) links.Add(() => Set(at, member, target, ReferList(at, text, member.Type, item, place)));
        else Set(at, member, target, text == "" && IsReference(member.Type) ? null : Convert(at, text, member.Type));
    }

    void Set(XObject at, LayoutMember member, object target, object? value) => Try(at, () => member.Set(target, value));

    void Try(XObject at, Action action)
    {
        try
        {
            // A LayoutException already knows its place and passes through. Others get the place
            // of this attribute, with the inner message where a call by reflection has wrapped the
            // real error.
            action();
        }
        catch (Exception error) when (error is not LayoutException)
        {
            throw Error(at, (error.InnerException ?? error).Message);
        }
    }

    static object EnsureValue(LayoutMember member, object target)
    {
        // A value that is there is kept, so that several attributes or elements can add to the
        // same object. A new one needs a constructor without parameters, which may be non-public.
        if (member.Get(target) is { } present) return present;
        var made = Activator.CreateInstance(member.Type, nonPublic: true)!;
        member.Set(target, made);
        return made;
    }

    object Convert(XAttribute attribute, Type type) => Convert(attribute, attribute.Value, type);

    object Convert(XObject at, string text, Type type)
    {
        try
        {
            if (LayoutValues.Knows(type)) return LayoutValues.Read(type, text);
            if (ListItem(type) is { } item)
            {
                // Items that hold commas themselves, such as points, are parted by blanks.
                var parted = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
                // Commas only part numbers, other primitives and enums, and only if there are no
                // blanks: "1,2,3" gives three ints, while "a,b" stays one string. An empty text
                // gives an empty list.
                if (parted.Length == 1 && (item.IsPrimitive || item.IsEnum)) parted = text.Split(',');
                return MakeList(type, Array.ConvertAll(parted, part => (object?)Convert(at, part, item)));
            }
        }
        catch (Exception error) when (error is FormatException or OverflowException or IndexOutOfRangeException or ArgumentException)
        {
            // A bad item throws a LayoutException from the inner Convert, which this catch does
            // not take, so the message names the item and not the whole list.
            throw Error(at, $"\"{text}\" is no {type.Name}: {error.Message}");
        }
        throw Error(at, $"a field of the kind {type.Name} cannot be written as text");
    }

    void SetNested(XElement element, object target, string name)
    {
        if (LayoutPlan.Of(target.GetType()).Member(name) is not { } member) throw Error(element, $"{target.GetType().Name} has no layout field \"{name}\"");
        FillNested(element, EnsureValue(member, target));
    }

    void AddItem(XElement element, object target, string name)
    {
        if (LayoutPlan.Of(target.GetType()).Member(name) is not { } member || ListItem(member.Type) is not { } item)
            throw Error(element, $"{target.GetType().Name} has no layout list \"{name}\"");
        var value = Activator.CreateInstance(item, nonPublic: true)!;
        var items = new List<object?>();
        // The list is built anew with the earlier items in front, as the field may be an array,
        // which cannot grow. Several elements for the same list thus add up in their written
        // order.
        if (member.Get(target) is System.Collections.IEnumerable present)
            foreach (var earlier in present) items.Add(earlier);
        items.Add(value);
        member.Set(target, MakeList(member.Type, items));
        FillNested(element, value);
    }

    void FillNested(XElement element, object value)
    {
        // Without a place, "." does not mean the object itself here, and an event finds its
        // methods only through "#id".
        foreach (var attribute in element.Attributes()) SetMember(attribute, value, attribute.Name.LocalName, null);
        foreach (var inner in element.Elements())
        {
            var name = inner.Name.LocalName;
            // "Value.Look" fills the member Look, and "Item.Rows" adds one item to the list Rows.
            // Both may nest to any depth.
            if (name.StartsWith("Value.", StringComparison.Ordinal)) SetNested(inner, value, name["Value.".Length..]);
            else if (name.StartsWith("Item.", StringComparison.Ordinal)) AddItem(inner, value, name["Item.".Length..]);
            else throw Error(inner, $"\"{name}\" cannot stand inside \"{element.Name.LocalName}\"");
        }
    }

    /// <summary>
    /// Gives the item type, or null for what is no list: int for int[] and List&lt;int&gt;, null
    /// for string, which is not generic, and for a dictionary, which has two type arguments.
    /// </summary>
    static Type? ListItem(Type type)
    {
        if (type.IsArray) return type.GetElementType();
        return type.IsGenericType && type.GetGenericArguments().Length == 1 && typeof(System.Collections.IEnumerable).IsAssignableFrom(type)
            ? type.GetGenericArguments()[0]
            : null;
    }
}
