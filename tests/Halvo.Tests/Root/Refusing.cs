using System;

namespace Halvo.Tests.Root;

/// <summary>A screen that has set up its bar when it finds out that it cannot open.</summary>
public sealed class Refusing : SceneRoot
{
    protected override void Init()
    {
        base.Init();
        generalHeader.Setup(nameof(Refusing), GeneralHeader.DisplayType.Description, Fail).HideHeaderBackButton().ShowHeaderTitle("Refusing").ShowImmediately();
        generalHeader.SetupHeaderNameButton(Fail);
        generalBackButton.Setup(GeneralBackButton.BackButtonBackgroundType.Town, Fail);

        static void Fail() => throw new InvalidOperationException("This screen has never opened.");
    }

    public override void InitAsync(Action onComplete)
    {
        sceneManager.CancelLoading();
        base.InitAsync(onComplete);
    }
}
