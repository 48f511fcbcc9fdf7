using Engine;

namespace Halvo;

/// <summary>As many stars as a thing is rare.</summary>
public sealed class StarRow : Component, IUiComponent
{
    [Layout] Graphic[] stars = [];

    public int number
    {
        get;
        set
        {
            field = value;
            for (var i = 0; i < stars.Length; i++) stars[i].Object.Active = i < value;
        }
    }
}
