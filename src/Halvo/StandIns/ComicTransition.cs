using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

public sealed class ComicTransition : Component
{
    public void Transition(string sceneName, object? sceneParam) =>
        ServiceLocator.Current.GetInstance<SceneManager>().ChangeScene(sceneName, sceneParam, true);
}
