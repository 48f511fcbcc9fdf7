/*
 * Connects the objects of a layout with each other, with assets and with methods. BindByName fills
 * empty fields from ids, Refer and ReferList resolve what an attribute names, and BindEvents ties
 * hooks to methods. The lookups share ids, repeated and lost, and Part decides what of a found
 * item fits a field. The sets written and bound tell BindByName which fields an attribute has
 * claimed and which it has filled itself.
 */
using System;
using System.Collections.Generic;
using System.Xml.Linq;

namespace Engine;

public sealed partial class LayoutReader
{
    /// <summary>Engine objects and interfaces of components are named, never written out.</summary>
    static bool IsReference(Type type) =>
        !LayoutValues.Knows(type) && (typeof(EngineObject).IsAssignableFrom(type) || type.IsInterface && ListItem(type) == null);

    /// <summary>An element goes by itself into the empty field of its name, on the nearest object above that has one it fits.</summary>
    void BindByName()
    {
        foreach (var (at, id, item, place) in named)
            try
            {
                // The work is done in the condition: the climb ends at the first object where Bind
                // knows a fitting field, even if that field was already filled.
                for (var above = place; above != null && !Bind(at, id, item, above); above = above.Parent) { }
            }
            catch (LayoutException fault) when (GoesOn(fault))
            {
            }
    }

    bool Bind(XElement at, string id, EngineObject item, SceneObject place)
    {
        var known = false;
        foreach (var component in place.Components)
        {
            if (component == item || LayoutPlan.Of(component.GetType()).Member(id) is not { } member || member.Name != id || !IsReference(member.Type)) continue;
            // A field of the right name but an unfitting type does not count as known, so the
            // search goes on further up.
            if (Part(item, member.Type) is not { } part) continue;
            known = true;
            // Has to come before the test for a filled field: the first element with this id has
            // filled it, and the second would otherwise be passed over in silence.
            if (bound.Contains((component, id))) throw Error(at, $"the id \"{id}\" is taken");
            if (written.Contains((component, id)) || member.Get(component) != null) continue;
            member.Set(component, part);
            bound.Add((component, id));
        }
        return known;
    }

    object? Refer(XObject at, string text, Type type, SceneObject? own)
    {
        if (text == "." && own != null) return Pick(at, text, own, type);
        // The text must not be empty here. SetMember sets an empty one to null itself, and
        // ReferList drops empty parts.
        if (text[0] == '#') return Pick(at, text, ById(at, text), type);
        if (LayoutValues.LoadAsset == null) return null;
        // A damaged one was reported when it was read; the rest of the layout does without it.
        return LayoutValues.LoadAsset(type, text) ?? (Assets.Exists(type, text) ? null : throw Error(at, $"there is no {type.Name} \"{text}\""));
    }

    object ReferList(XObject at, string text, Type list, Type item, SceneObject? own)
    {
        var found = new List<object?>();
        foreach (var part in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (part.EndsWith("/*", StringComparison.Ordinal))
            {
                if (LayoutValues.LoadAssets == null) continue;
                var assets = LayoutValues.LoadAssets(item, part[..^2]);
                if (assets.Count == 0) throw Error(at, $"there is no {item.Name} in \"{part}\"");
                found.AddRange(assets);
            }
            else found.Add(Refer(at, part, item, own));
        }
        return MakeList(list, found);
    }

    /// <summary>
    /// Repeated ids are asked first, so that none of several elements is picked by chance. An id in
    /// lost makes the fault an echo, which GoesOn does not list, as the element's own fault is
    /// already noted.
    /// </summary>
    EngineObject ById(XObject at, string text) =>
        repeated.Contains(text[1..]) ? throw Error(at, $"several elements have the id \"{text[1..]}\"")
        : ids.TryGetValue(text[1..], out var item) ? item
        : throw new LayoutException(file, at, $"there is no element with the id \"{text[1..]}\"") { IsEcho = lost.Contains(text[1..]) };

    /// <summary>The type of the field decides what of the named element is meant.</summary>
    object Pick(XObject at, string text, EngineObject item, Type type) => Part(item, type) ?? throw Error(at, $"\"{text}\" has no {type.Name}");

    static object? Part(EngineObject item, Type type)
    {
        // An item that fits the type itself wins, so a Template field gets the template and a
        // component field gets that component of its prototype. Null means nothing fits: Bind then
        // looks further, and Pick throws.
        if (type.IsInstanceOfType(item)) return item;
        var place = item switch
        {
            Template template => template.Prototype,
            SceneObject same => same,
            Component component => component.Object,
            _ => null,
        };
        if (place == null) return null;
        if (type == typeof(SceneObject)) return place;
        return type == typeof(UiRect) ? place.Rect : place.Get(type);
    }

    void BindEvents(XObject at, EventHook hook, string text, SceneObject place)
    {
        foreach (var part in text.Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)) BindEvent(at, hook, part, place);
    }

    void BindEvent(XObject at, EventHook hook, string call, SceneObject place)
    {
        string? constant = null;
        // "Show(3)" becomes the call "Show" with the constant "3". "Show()" gives an empty
        // constant, which is not the same as none: null means that the event's own value is handed
        // over.
        if (call.EndsWith(')') && call.IndexOf('(') is var open and > 0)
        {
            constant = call[(open + 1)..^1].Trim();
            call = call[..open];
        }
        var start = place;
        // "#menu.Open" looks only at the object of that element; a plain "Open" starts at the own
        // object and climbs through its parents.
        if (call[0] == '#')
        {
            var dot = call.IndexOf('.');
            if (dot < 0) throw Error(at, $"\"{call}\" names no method");
            start = ById(at, call[..dot]) switch
            {
                SceneObject same => same,
                Component component => component.Object,
                _ => throw Error(at, $"\"{call[..dot]}\" is a template: nothing can be called on it"),
            };
            call = call[(dot + 1)..];
            if (BindTo(at, hook, start, call, constant)) return;
            throw Error(at, $"\"{start.Name}\" has no method \"{call}\" marked for layouts");
        }
        for (var above = start; above != null; above = above.Parent)
            if (BindTo(at, hook, above, call, constant)) return;
        throw Error(at, $"no component above has a method \"{call}\" marked for layouts");
    }

    bool BindTo(XObject at, EventHook hook, SceneObject place, string method, string? constant)
    {
        foreach (var component in place.Components)
        {
            // The first component with such a method decides. If its parameters do not fit, that
            // is a fault, and no later component or parent is tried.
            if (LayoutPlan.Of(component.GetType()).Method(method) is not { } found) continue;
            var parameters = found.GetParameters();
            if (parameters.Length > 1) throw Error(at, $"\"{method}\" takes more than one argument");
            if (constant != null && parameters.Length == 0) throw Error(at, $"\"{method}\" takes no argument");
            // Without a constant the value of the event must fit the parameter, unless that has a
            // default. Handed is null for a plain event, and then no type fits.
            if (constant == null && parameters.Length == 1 && !parameters[0].ParameterType.IsAssignableFrom(hook.Handed) && !parameters[0].HasDefaultValue)
                throw Error(at, $"\"{method}\" wants a {parameters[0].ParameterType.Name}, and the event hands over {hook.Handed?.Name ?? "nothing"}");
            // Read once while binding, not at each raise. Empty brackets on a method with a
            // parameter hand over null in place of the event's value.
            var argument = string.IsNullOrEmpty(constant) ? null : Constant(at, constant, parameters[0].ParameterType);
            hook.Bind(new BoundCall(component, found, constant != null, argument));
            return true;
        }
        return false;
    }

    object? Constant(XObject at, string text, Type type)
    {
        if (text[0] == '#') return Pick(at, text, ById(at, text), type);
        // Quotes around the text are taken off: 'Main' gives Main. A parameter of type object gets
        // the text as a string, since object itself names no way to read it.
        return Convert(at, text.Trim('\'', '"'), type == typeof(object) ? typeof(string) : type);
    }
}
