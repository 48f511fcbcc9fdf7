namespace Halvo.ContentBuilder;

/// <summary>
/// A part of the content build. Steps run in the order of <see cref="Program"/>; each adds assets to the build
/// or uses what earlier ones added; those that only add run side by side. What takes time goes through <see cref="Build.Cache"/>.
/// </summary>
public interface IStep
{
    string Name { get; }
    void Run(Build build);
}
