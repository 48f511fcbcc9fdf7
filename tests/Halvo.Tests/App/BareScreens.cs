using System;
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Halvo.Tests.App;

/// <summary>Screens without layouts: an object with nothing but the root component of that name.</summary>
public static class BareScreens
{
    const string BareComposition = "cut 0+2 -> loop\ncut loop 2+2 loop\ncut tap 4+2";

    /// <summary>These get an empty part for each field that a layout would fill, so that their own code can run.</summary>
    static readonly HashSet<Type> furnished = [typeof(TopScene), typeof(TopMaintenanceWindow), typeof(TopNotificationDescriptionWindow)];

    public static void Use()
    {
        LayoutTypes.Register(typeof(BareScreens).Assembly);
        LayoutTypes.Register(typeof(SceneRoot).Assembly);
        Screens.First = "none";
        Screens.Source = name =>
        {
            var type = LayoutTypes.Find(name) ?? LayoutTypes.Find("Halvo.Tests.App." + name);
            return type == null ? null : Template.Build(name, place => Build(place, type));
        };
    }

    /// <summary>How many instances of each screen lie in memory, open or not.</summary>
    public static ILookup<Type, SceneRootBase> InMemory() => World.FindInMemory<SceneRootBase>().ToLookup(root => root.GetType());

    static void Build(SceneObject place, Type type)
    {
        var screen = place.Add(type);
        if (furnished.Contains(type)) Furnish(screen);
    }

    static void Furnish(Component component)
    {
        if (component is AfterEffectsAnimation shown) shown.SetLayers(Composition.Parse("bare", BareComposition), []);
        foreach (var member in LayoutPlan.Of(component.GetType()).Members)
        {
            if (member.Get(component) != null) continue;
            if (member.Type == typeof(SceneObject)) member.Set(component, new SceneObject(member.Name, component.Object));
            else if (member.Type.IsSubclassOf(typeof(Component)) && !member.Type.IsAbstract)
            {
                var part = new SceneObject(member.Name, component.Object).Add(member.Type);
                member.Set(component, part);
                if (component is SceneRoot || part is AfterEffectsAnimation) Furnish(part);
            }
        }
    }
}
