using System.Linq;
using Engine;

namespace Halvo.Tests.App;

/// <summary>Screens without layouts: an object with nothing but the root component of that name.</summary>
public static class BareScreens
{
    public static void Use()
    {
        LayoutTypes.Register(typeof(BareScreens).Assembly);
        LayoutTypes.Register(typeof(SceneRoot).Assembly);
        Screens.First = "none";
        Screens.Source = name =>
        {
            var type = LayoutTypes.Find(name) ?? LayoutTypes.Find("Halvo.Tests.App." + name);
            return type == null ? null : Template.Build(name, place => place.Add(type));
        };
    }

    /// <summary>How many instances of each screen lie in memory, open or not.</summary>
    public static ILookup<System.Type, SceneRootBase> InMemory() => World.FindInMemory<SceneRootBase>().ToLookup(root => root.GetType());
}
