using System.Xml;
using System.Xml.Linq;
using Engine;

namespace Halvo.ContentBuilder;

/// <summary>Screens, popups and rows: content/layouts/{Room}/{Class}.xml is the template {Room}/{Class}.</summary>
public sealed class LayoutStep : IStep
{
    public string Name => "layouts";

    public void Run(Build build)
    {
        foreach (var (file, name) in build.Files("layouts", "*.xml"))
        {
            try
            {
                _ = XDocument.Load(file);
                build.AddFile(Asset.BuiltIn, name, PackKind.Layout, file);
            }
            catch (XmlException error)
            {
                build.Error($"{file}({error.LineNumber}): {error.Message}");
            }
        }
    }
}
