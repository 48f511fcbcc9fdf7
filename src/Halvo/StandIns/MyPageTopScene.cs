using System;

namespace Halvo;

public sealed class MyPageTopScene : SceneRoot
{
    public void HideUI(Action onComplete) => onComplete();

    public void DisapearBackground(float duration, Action onComplete) => onComplete();
}
