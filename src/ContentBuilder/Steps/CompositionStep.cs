using System.IO;
using Engine;

namespace Halvo.ContentBuilder;

/// <summary>Takes over the texts of content/compositions, after reading each as the program will.</summary>
public sealed class CompositionStep : IStep
{
    public string Name => "compositions";

    public void Run(Build build)
    {
        foreach (var (file, name) in build.Files("compositions", "*.comp"))
            try
            {
                var path = Path.ChangeExtension(name, null).Replace('\\', '/');
                foreach (var layer in Composition.Parse(name, File.ReadAllText(file)).Layers)
                    if (layer.Kind is CompositionLayerKind.Picture or CompositionLayerKind.Composition)
                        build.Need(layer.Content, $"compositions/{path}");
                build.AddFile(Asset.BuiltIn, name, PackKind.Composition, file);
            }
            catch (LayoutException error)
            {
                build.Error("compositions/" + error.Message);
                build.KeepEarlier(name, PackKind.Composition);
            }
    }
}
