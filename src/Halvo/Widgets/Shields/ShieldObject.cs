using System;
using Ardun.Practices.ServiceLocation;

namespace Halvo;

/// <summary>Holds one shield up until it is disposed: <c>using var wait = new ShieldObject(ShieldObject.Type.Network);</c></summary>
public sealed class ShieldObject : IDisposable
{
    Type held;

    public ShieldObject(Type type) => Enable(type);

    public enum Type
    {
        None = 0,
        Clear = 1,
        Network = 2,
        Loading = 3,
    }

    public bool isEnabled => held != Type.None;

    static HalvoShield Shields => Managers.Get<HalvoShield>();

    /// <summary>Whether anybody holds the shield.</summary>
    public static bool IsEnabled(Type type) => Find(type)?.isDisplaying == true;

    /// <summary>Lets go of the shield held so far and holds another.</summary>
    public void Enable(Type type)
    {
        Disable();
        if (type == Type.None) return;
        if (type == Type.Loading) Shields.loadingShield.Display(useTip: false);
        else Find(type)!.Display();
        held = type;
        Shields.Add(this);
    }

    public void Disable()
    {
        if (held == Type.None) return;
        Find(held)!.Hide();
        held = Type.None;
        Shields.Remove(this);
    }

    public void Dispose() => Disable();

    static Shield? Find(Type type) => type switch
    {
        Type.Clear => Shields.clearShield,
        Type.Network => Shields.networkingShield,
        Type.Loading => Shields.loadingShield,
        _ => null,
    };
}
