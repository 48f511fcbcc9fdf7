using System.Collections;
using Engine;

namespace Halvo;

/// <summary>Stands between a battle and the next station: shows what has been reached and goes on.</summary>
public sealed class TutorialLoadingScene : SceneRoot
{
    int _nextProgress;
    bool _isSendClear = true;
    bool _isStartScene;
    bool _resumeCalled;

    /// <summary>There is nothing to close and nowhere to go back to.</summary>
    public override bool TryBack() => true;

    /// <param name="sceneParam">A step that is to be stored, a <see cref="Param"/>, or nothing.</param>
    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        (_nextProgress, _isSendClear) = sceneParam switch
        {
            int step => (step, true),
            Param param => (param.nextProgress, param.isSendClear),
            _ => (0, true),
        };
    }

    public override void StartScene()
    {
        base.StartScene();
        generalHeader.HideImmediately();
        generalBackButton.HideImmediately();
        _isStartScene = true;
    }

    /// <summary>Another step, without a change of screens.</summary>
    public void ResetNextTutorial(int nextProgress) => (_nextProgress, _isSendClear, _resumeCalled) = (nextProgress, true, false);

    protected override void Format()
    {
        (_nextProgress, _isSendClear, _isStartScene, _resumeCalled) = (0, true, false, false);
        base.Format();
    }

    protected override void OnUpdate()
    {
        if (!_isStartScene || _resumeCalled || sceneManager.isChanging || sceneManager.GetScene<BattleScene>() != null || BattleScene.instance != null) return;
        _resumeCalled = true;
        var step = _nextProgress;
        if (step < 1) StartRoutine(CoResume());
        else if (_isSendClear) TutorialUtil.Clear(step).OnCompleted(_ => Celebrate(step));
        else Celebrate(step);
    }

    void Celebrate(int step) => guide.progressWindow.Show(step).OnCompleted(_ =>
    {
        if (!this.IsGone() && Object.Active) StartRoutine(CoResume());
    });

    IEnumerator CoResume()
    {
        yield return null;
        while (guide.isProgressWindowInstantiated && guide.progressWindow.Object.Active) yield return null;
        TutorialUtil.Resume();
    }

    /// <param name="isSendClear">Whether the server still has to be told of the step.</param>
    public sealed record Param(int nextProgress, bool isSendClear);
}
