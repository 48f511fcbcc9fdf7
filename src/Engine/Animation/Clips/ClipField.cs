using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.Linq.Expressions;
using System.Numerics;
using System.Reflection;

namespace Engine;

/// <summary>Something that a clip can move: a common value of every object, or a layout field of one of its components.</summary>
public abstract class ClipField(string name, Type type)
{
    static readonly ConcurrentDictionary<string, ClipField> known = new();

    static readonly Dictionary<string, ClipField> common = new()
    {
        ["pos"] = new ClipField<Vector2>("pos", static (o, v) =>
        {
            if (o.HasRect) o.Rect.AnchoredPosition = v;
            else o.Placement.LocalPosition = new Vector3(v, o.Placement.LocalPosition.Z);
        }),
        ["x"] = new ClipField<float>("x", static (o, v) =>
        {
            if (o.HasRect) o.Rect.X = v;
            else o.Placement.LocalPosition = o.Placement.LocalPosition with { X = v };
        }),
        ["y"] = new ClipField<float>("y", static (o, v) =>
        {
            if (o.HasRect) o.Rect.Y = v;
            else o.Placement.LocalPosition = o.Placement.LocalPosition with { Y = v };
        }),
        ["size"] = new ClipField<Vector2>("size", static (o, v) => o.Rect.SizeDelta = v),
        ["rot"] = new ClipField<float>("rot", static (o, v) => o.Placement.LocalAngles = new Vector3(0, 0, v)),
        ["scale"] = new ClipField<Vector2>("scale", static (o, v) => o.Placement.LocalScale = new Vector3(v, o.Placement.LocalScale.Z)),
        ["active"] = new ClipField<bool>("active", static (o, v) => o.Active = v),
        ["alpha"] = new ClipField<float>("alpha", SetAlpha),
        ["color"] = new ClipField<Color>("color", SetColor),
    };

    public string Name { get; } = name;

    public Type Type { get; } = type;

    internal virtual EngineObject? FindTarget(SceneObject place) => place;

    /// <summary>"alpha", or "Component.field".</summary>
    public static ClipField Find(string name) => common.GetValueOrDefault(name) ?? known.GetOrAdd(name, Make);

    static ClipField Make(string name)
    {
        var dot = name.LastIndexOf('.');
        if (dot < 0) throw new FormatException($"\"{name}\" is none of {string.Join(", ", common.Keys)} and no Component.field");
        var component = name[..dot] == "Rect" ? typeof(UiRect) : LayoutTypes.Find(name[..dot]) ?? throw new FormatException($"there is no component \"{name[..dot]}\"");
        var member = LayoutPlan.Of(component).Member(name[(dot + 1)..]) ?? throw new FormatException($"{component.Name} has no layout field \"{name[(dot + 1)..]}\"");
        return (ClipField)Activator.CreateInstance(typeof(ClipField<>).MakeGenericType(member.Type), name, component, MakeSetter(member.Member, member.Type))!;
    }

    /// <summary>A compiled setter: values are written in every frame and must not be boxed.</summary>
    static Delegate MakeSetter(MemberInfo member, Type type)
    {
        var target = Expression.Parameter(typeof(EngineObject));
        var value = Expression.Parameter(type);
        var body = Expression.Assign(Expression.MakeMemberAccess(Expression.Convert(target, member.DeclaringType!), member), value);
        return Expression.Lambda(typeof(Action<,>).MakeGenericType(typeof(EngineObject), type), Expression.Block(body, Expression.Empty()), target, value).Compile();
    }

    static void SetAlpha(SceneObject place, float alpha)
    {
        if (place.Get<CanvasGroup>() is { } group) group.Alpha = alpha;
        else if (place.Get<Graphic>() is { } graphic) graphic.Color = graphic.Color.WithAlpha(alpha);
        else if (place.Get<SpriteRenderer>() is { } sprite) sprite.Color = sprite.Color.WithAlpha(alpha);
    }

    static void SetColor(SceneObject place, Color color)
    {
        if (place.Get<Graphic>() is { } graphic) graphic.Color = color;
        else if (place.Get<SpriteRenderer>() is { } sprite) sprite.Color = color;
    }
}

sealed class ClipField<T> : ClipField
{
    readonly Type? component;
    readonly Action<EngineObject, T> set;

    public ClipField(string name, Action<SceneObject, T> set) : base(name, typeof(T)) => this.set = (target, value) => set((SceneObject)target, value);

    public ClipField(string name, Type component, Action<EngineObject, T> set) : base(name, typeof(T)) => (this.component, this.set) = (component, set);

    public void Set(EngineObject target, T value) => set(target, value);

    internal override EngineObject? FindTarget(SceneObject place) => component == null ? place : place.Get(component);
}
