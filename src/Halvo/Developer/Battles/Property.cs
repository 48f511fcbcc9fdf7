using System;

namespace Halvo;

/// <summary>A value that tells when it is set. Keep it in a field: a copy would tell, but change nothing.</summary>
public struct Property<T>(T value, Action? onChange)
{
    readonly Action? onChange = onChange;
    T _value = value;

    /// <summary>Setting it always tells, even if nothing changes.</summary>
    public T value
    {
        readonly get => _value;
        set
        {
            _value = value;
            onChange?.Invoke();
        }
    }

    public static implicit operator T(Property<T> property) => property._value;
}
