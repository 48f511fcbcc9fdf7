using System;
using System.Collections.Generic;
using System.Linq;
using System.Reflection;
using System.Xml.Linq;

namespace Engine;

/// <summary>What a page delivered from outside may hold.</summary>
internal sealed class PageRules
{
    const int MostObjects = 2000;
    const int MostLevels = 30;

    int count;

    /// <summary>Layouts of the program that pages may use.</summary>
    public static HashSet<string> Widgets { get; } = [];

    public void Count(string file, XElement element)
    {
        if (++count > MostObjects) throw new LayoutException(file, element, $"a page has at most {MostObjects} objects");
        if (element.Ancestors().Count() >= MostLevels) throw new LayoutException(file, element, $"a page is at most {MostLevels} levels deep");
    }

    public void Check(string file, XElement element, Type type)
    {
        if (type.GetCustomAttribute<PageElementAttribute>() == null)
            throw new LayoutException(file, element, $"a page cannot use \"{type.Name}\"");
    }

    public void CheckUse(string file, XElement element, string path)
    {
        if (!Widgets.Contains(path)) throw new LayoutException(file, element, $"a page cannot use the layout \"{path}\"");
    }
}
