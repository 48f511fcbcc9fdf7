using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>
/// Builds the sleeping prototype of one layout file. Elements become objects with their main component; references
/// and events are resolved when the whole tree stands.
/// </summary>
public sealed partial class LayoutReader
{
    static readonly HashSet<string> placementNames = ["anchor", "stretch", "pivot", "pos", "size", "scale", "rot", "z"];
    static readonly HashSet<string> objectNames = ["name", "id", "active", "tag", "layer"];

    readonly string file;
    readonly PageRules? page;
    readonly Dictionary<string, EngineObject> ids = [];
    readonly List<(XElement At, string Id, EngineObject Item, SceneObject Place)> named = [];
    readonly HashSet<string> repeated = [];
    readonly HashSet<(object Target, string Field)> written = [];
    readonly HashSet<(Component Target, string Field)> bound = [];
    readonly List<Action> links = [];
    readonly List<Action> lastLinks = [];

    LayoutReader(string file, PageRules? page)
    {
        this.file = file;
        this.page = page;
    }

    /// <summary>Attributes that build something instead of setting a field, such as the layers of a composition.</summary>
    public static Dictionary<string, Action<LayoutPlace, string>> Builders { get; } = [];

    /// <summary>Reads a layout of the program itself.</summary>
    public static Template Read(string name, string text, string file) => Read(name, text, file, null);

    /// <summary>Reads a page that came from outside: a closed list of elements, no events, limits on size and depth.</summary>
    public static Template ReadPage(string name, string text, string file) => Read(name, text, file, new PageRules());

    static Template Read(string name, string text, string file, PageRules? page, List<LayoutException>? faults = null)
    {
        XElement root;
        try
        {
            var settings = new XmlReaderSettings { DtdProcessing = DtdProcessing.Prohibit, XmlResolver = null };
            using var reader = XmlReader.Create(new System.IO.StringReader(text), settings);
            root = XDocument.Load(reader, LoadOptions.SetLineInfo).Root!;
        }
        catch (XmlException error)
        {
            throw new LayoutException(file, error.LineNumber, error.Message);
        }
        var layout = new LayoutReader(file, page) { faults = faults };
        var prototype = layout.Build(root, null);
        if (root.Attribute("name") == null) prototype.Name = name[(name.LastIndexOf('/') + 1)..];
        layout.RunLinks();
        layout.BindByName();
        layout.links.AddRange(layout.lastLinks);
        layout.RunLinks();
        if (faults != null) layout.FindGaps(faults);
        foreach (var id in layout.repeated) layout.ids.Remove(id);
        return new Template(name, prototype) { Ids = layout.ids };
    }

    /// <summary>What "Set" sets at the end may be references again.</summary>
    void RunLinks()
    {
        for (var i = 0; i < links.Count; i++)
            try
            {
                links[i]();
            }
            catch (LayoutException fault) when (GoesOn(fault))
            {
            }
        links.Clear();
    }

    SceneObject Build(XElement element, SceneObject? parent)
    {
        try
        {
            var place = BuildPlace(element, parent);
            if (faults != null) built.Add((element, place));
            return place;
        }
        catch (Exception error) when (error is not LayoutException)
        {
            // A class of the element did not take what is written here.
            throw Error(element, (error.InnerException ?? error).Message);
        }
    }

    SceneObject BuildPlace(XElement element, SceneObject? parent)
    {
        page?.Count(file, element);
        if (element.Name.LocalName == "Use") return BuildUse(element, parent);
        var name = element.Name.LocalName;
        var type = TypeOf(element, name);
        var place = new SceneObject(NameOf(element, name), parent, asleep: true);
        // A rectangle without a place of its own lies at its anchor, wherever the parent's pivot is.
        if (WantsRect(element, type, parent)) place.Rect.AnchoredPosition = Vector2.Zero;
        var main = type == null ? null : place.Add(type);
        SetObject(element, place);
        SetPlacement(element, place);
        SetFields(element, place, main, element);
        BuildInner(element, place, main);
        return place;
    }

    /// <summary>"Rect" and "Object" are plain places without a component of their own.</summary>
    Type? TypeOf(XElement element, string name)
    {
        if (name is "Rect" or "Object") return null;
        if (LayoutTypes.Find(name) is { } type)
        {
            page?.Check(file, element, type);
            return type;
        }
        throw Error(element, LayoutTypes.IsAmbiguous(name) ? $"\"{name}\" is the name of several classes; write it in full" : $"there is no element \"{name}\"");
    }

    static string NameOf(XElement element, string fallback) =>
        (string?)element.Attribute("name") ?? (string?)element.Attribute("id") ?? fallback[(fallback.LastIndexOf('.') + 1)..];

    static bool WantsRect(XElement element, Type? type, SceneObject? parent) =>
        element.Name.LocalName != "Object" &&
        (parent is { HasRect: true } || element.Name.LocalName == "Rect" || typeof(IUiComponent).IsAssignableFrom(type)
         || element.Attribute("size") != null || element.Attribute("anchor") != null || element.Attribute("stretch") != null);

    void BuildInner(XElement element, SceneObject place, Component? main)
    {
        foreach (var inner in element.Elements())
            try
            {
                BuildInner(inner, inner.Name.LocalName, place, main);
            }
            catch (LayoutException fault) when (GoesOn(fault, inner))
            {
            }
    }

    void BuildInner(XElement inner, string name, SceneObject place, Component? main)
    {
        if (name == "Set")
        {
            foreach (var attribute in inner.Attributes())
            {
                lastLinks.Add(() => SetField(attribute, place, main, inner));
                if (main != null) written.Add((main, attribute.Name.LocalName));
            }
        }
        else if (name == "Template") BuildTemplate(inner, place);
        else if (name.StartsWith("With.", StringComparison.Ordinal)) BuildWith(inner, place);
        else if (name.StartsWith("Value.", StringComparison.Ordinal)) SetNested(inner, (object?)main ?? place, name["Value.".Length..]);
        else if (name.StartsWith("Item.", StringComparison.Ordinal)) AddItem(inner, (object?)main ?? place, name["Item.".Length..]);
        else Build(inner, place);
    }

    void BuildWith(XElement element, SceneObject place)
    {
        var type = TypeOf(element, element.Name.LocalName["With.".Length..])!;
        // A used template may bring the component already: then its fields are changed.
        var component = type == typeof(UiRect) ? place.Rect : place.Get(type) is { } present && present.GetType() == type ? present : place.Add(type);
        if ((string?)element.Attribute("id") is { } id) AddId(element, id, component, place);
        foreach (var attribute in element.Attributes())
            if (attribute.Name.LocalName != "id") SetField(attribute, place, component, element);
        foreach (var inner in element.Elements())
        {
            var name = inner.Name.LocalName;
            if (name.StartsWith("Value.", StringComparison.Ordinal)) SetNested(inner, component, name["Value.".Length..]);
            else if (name.StartsWith("Item.", StringComparison.Ordinal)) AddItem(inner, component, name["Item.".Length..]);
            else throw Error(inner, $"\"{name}\" cannot stand inside \"{element.Name.LocalName}\"");
        }
    }

    void BuildTemplate(XElement element, SceneObject place)
    {
        if (element.Elements().Count() != 1) throw Error(element, "an inline template holds exactly one element");
        if ((string?)element.Attribute("id") is not { } id) throw Error(element, "an inline template needs an id");
        var prototype = Build(element.Elements().First(), null);
        AddId(element, id, new Template(id, prototype), place);
    }

    SceneObject BuildUse(XElement element, SceneObject? parent)
    {
        if ((string?)element.Attribute("template") is not { } path) throw Error(element, "\"Use\" needs a template");
        page?.CheckUse(file, element, path);
        var template = Layouts.Get(path) ?? throw Error(element, Layouts.Exists(path) ? $"the layout \"{path}\" is broken" : $"there is no layout \"{path}\"");
        var (place, copies) = Copier.CopyWithPartners(template.Prototype);
        place.Name = NameOf(element, template.Prototype.Name);
        if (parent != null) place.SetParent(parent);
        var main = MainOf(place);
        SetObject(element, place);
        SetPlacement(element, place);
        foreach (var attribute in element.Attributes())
        {
            var name = attribute.Name.LocalName;
            if (name == "template" || objectNames.Contains(name) || placementNames.Contains(name)) continue;
            var dot = name.IndexOf('.');
            if (dot < 0) SetField(attribute, place, main, element);
            else SetInner(attribute, template, copies, name[..dot], name[(dot + 1)..], element);
        }
        BuildInner(element, place, main);
        return place;
    }

    void SetInner(XAttribute attribute, Template template, IReadOnlyDictionary<EngineObject, EngineObject> copies, string id, string field, XElement element)
    {
        if (template.Ids.GetValueOrDefault(id) is not { } known || !copies.TryGetValue(known, out var target))
            throw Error(attribute, $"the layout \"{template.Name}\" has no element \"{id}\"");
        var place = target as SceneObject ?? ((Component)target).Object;
        if (placementNames.Contains(field) || objectNames.Contains(field))
        {
            var change = new XElement("Change", new XAttribute(field, attribute.Value));
            SetObject(change, place);
            SetPlacement(change, place, attribute);
        }
        else SetField(attribute, place, target as Component ?? MainOf(place), element, field);
    }

    static Component? MainOf(SceneObject place)
    {
        foreach (var component in place.Components)
            if (component is not Engine.Placement) return component;
        return null;
    }

    void SetObject(XElement element, SceneObject place)
    {
        if ((string?)element.Attribute("id") is { } id) AddId(element, id, place, place.Parent);
        if (element.Attribute("active") is { } active) place.Active = (bool)Convert(active, typeof(bool));
        if ((string?)element.Attribute("tag") is { } tag) place.Tag = tag;
        if ((string?)element.Attribute("layer") is { } layer) place.Layer = layer;
    }

    void AddId(XElement element, string id, EngineObject item, SceneObject? owner)
    {
        if (!ids.TryAdd(id, item)) repeated.Add(id);
        if (owner != null) named.Add((element, id, item, owner));
    }

    void SetFields(XElement element, SceneObject place, Component? main, XElement at)
    {
        foreach (var attribute in element.Attributes())
        {
            var name = attribute.Name.LocalName;
            if (!objectNames.Contains(name) && !placementNames.Contains(name)) SetField(attribute, place, main, at);
        }
    }

    LayoutException Error(XObject place, string message) => new(file, place, message);

    static IList MakeList(Type type, IReadOnlyList<object?> items)
    {
        if (type.IsArray)
        {
            var array = Array.CreateInstance(type.GetElementType()!, items.Count);
            for (var i = 0; i < items.Count; i++) array.SetValue(items[i], i);
            return array;
        }
        var list = (IList)Activator.CreateInstance(type.IsInterface ? typeof(List<>).MakeGenericType(type.GetGenericArguments()) : type)!;
        foreach (var item in items) list.Add(item);
        return list;
    }
}
