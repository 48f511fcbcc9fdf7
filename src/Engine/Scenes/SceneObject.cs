using System;
using System.Collections.Generic;

namespace Engine;

/// <summary>A named place in the scene tree that carries components.</summary>
public sealed partial class SceneObject : EngineObject
{
    readonly ChildList.Store children = new();
    readonly List<Component> components = [];
    bool active = true;
    bool ending;
    string layer = "Default";

    public SceneObject(string name = "SceneObject", SceneObject? parent = null) : this(name, parent, asleep: false)
    {
    }

    internal SceneObject(string name, SceneObject? parent, bool asleep)
    {
        Name = name;
        Asleep = asleep;
        MadeBy = Lifecycle.Maker;
        Placement = Attach(new Placement());
        if (parent != null) SetParent(parent);
        else
        {
            if (!asleep) World.Add(this);
            ActiveInHierarchy = !asleep;
        }
    }

    /// <summary>Position, rotation and scale. A <see cref="UiRect"/> for interface objects.</summary>
    public Placement Placement { get; private set; }

    /// <summary>The placement as a rectangle; an object that had none gets one.</summary>
    public UiRect Rect => Placement as UiRect ?? MakeRect();

    public bool HasRect => Placement is UiRect;

    public SceneObject? Parent { get; private set; }

    public ChildList Children => new(children);

    public IReadOnlyList<Component> Components => components;

    public string Tag { get; set; } = "Untagged";

    /// <summary>The name of the draw layer; children inherit it when it is set.</summary>
    public string Layer
    {
        get => layer;
        set
        {
            layer = value;
            foreach (var child in Children) child.Layer = value;
        }
    }

    /// <summary>The own switch; see <see cref="ActiveInHierarchy"/> for what counts.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (Gone || ending) return;
            if (Asleep && IsScreenRoot && value)
            {
                active = true;
                Wake();
                return;
            }
            if (active == value) return;
            active = value;
            if (!Asleep) RefreshActive();
        }
    }

    public bool ActiveInHierarchy { get; private set; }

    /// <summary>"Canvas/Panel/Icon".</summary>
    public string Path => Parent == null ? Name : Parent.Path + "/" + Name;

    /// <summary>The screen whose layout this object came with, or "" for objects of no screen.</summary>
    public string ScreenName => Top.Screen ?? "";

    public SceneObject Top
    {
        get
        {
            var top = this;
            while (top.Parent != null) top = top.Parent;
            return top;
        }
    }

    /// <summary>Whether this is the given object or lies below it.</summary>
    public bool IsWithin(SceneObject place)
    {
        for (var step = this; step != null; step = step.Parent)
            if (step == place) return true;
        return false;
    }

    public int SiblingIndex
    {
        get => Parent?.children.IndexOf(this) ?? World.IndexOf(this);
        set
        {
            if (Parent == null || SiblingIndex == value) return;
            Parent.children.Remove(this);
            Parent.children.Insert(value, this);
            TreeChanged();
        }
    }

    public void MoveToFront() => SiblingIndex = int.MaxValue;

    public void MoveToBack() => SiblingIndex = 0;

    /// <summary>Grows whenever any tree changes its shape or order: what depends on tree order is sorted again.</summary>
    public static int OrderVersion { get; internal set; }

    /// <summary>Place in the order of all trees, as of the last drawing.</summary>
    internal int TreeNumber { get; set; }

    /// <summary>What depends on this object's place in the tree is out of date.</summary>
    void TreeChanged()
    {
        OrderVersion++;
        Canvas.MarkStructure(this);
    }

    internal string? Screen { get; set; }

    internal bool IsScreenRoot { get; set; }

    /// <summary>Prototypes and screens that were never switched on: no hooks, found by no search.</summary>
    internal bool Asleep { get; private set; }

    /// <summary>Creation hooks of this tree are running; enabling waits for them.</summary>
    internal bool Waking { get; private set; }

    internal bool KeptAlive { get; set; }

    internal SceneObject? MadeBy { get; set; }

    internal System.Collections.Generic.List<Routine>? Routines { get; set; }

    public void SetTag(string tag, bool deep = false)
    {
        Tag = tag;
        if (!deep) return;
        foreach (var child in Children) child.SetTag(tag, true);
    }

    /// <summary>Keeps the local placement, or on wish the place in the world.</summary>
    public void SetParent(SceneObject? parent, bool keepWorld = false)
    {
        if (parent == Parent && parent != null || Gone) return;
        for (var above = parent; above != null; above = above.Parent)
            if (above == this) throw new InvalidOperationException($"{Name} cannot become a child of its own child {parent!.Name}.");
        var world = keepWorld ? Placement.Capture() : default;
        TreeChanged();
        if (Parent != null) Parent.children.Remove(this);
        else World.Remove(this);
        Parent = parent;
        Placement.Above = parent?.Placement;
        if (parent != null)
        {
            parent.children.Insert(int.MaxValue, this);
            parent.Placement.HasChildren = true;
            if (parent.Asleep && !Asleep && components.TrueForAll(static c => !c.Created)) MarkAsleep();
        }
        else World.Add(this);
        TreeChanged();
        Placement.MarkChanged();
        if (keepWorld) Placement.Restore(world);
        if (Asleep) return;
        RefreshActive();
        TellCanvasChanged();
    }

    internal void CopyOwn(SceneObject source)
    {
        active = source.active;
        layer = source.layer;
        HideFlags = source.HideFlags;
    }

    internal void TellCanvasChanged()
    {
        for (var i = 0; i < components.Count; i++)
            if (components[i].Created && components[i].Hooks.Has(Hook.CanvasChanged)) components[i].Call(Hook.CanvasChanged);
        foreach (var child in Children) child.TellCanvasChanged();
    }
}
