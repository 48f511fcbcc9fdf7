namespace Halvo.ContentBuilder;

/// <summary>
/// A part of the content build. Steps run in the order of <see cref="Program"/>; each adds assets to the build
/// or uses what earlier ones added. What takes time goes through <see cref="Build.Cache"/>.
/// </summary>
public interface IStep
{
    string Name { get; }
    void Run(Build build);
}
