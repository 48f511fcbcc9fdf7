using System;
using Ardun.Practices.ServiceLocation;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Leaving the lessons out: a question, a name, and the server gives all that they would have given.</summary>
public sealed partial class TutorialManager
{
    TutorialProgressWindow? _progressWindow;
    TutorialSkipWindow? _tutorialSkipWindow;
    bool _isProgressTutorialSkip;
    Action? _onWillOpenTutorialSkipWindow;
    Action? _onCancelTutorialSkipWindow;
    Action? _onCompleteSuccessNameInput;

    public TutorialProgressWindow progressWindow
    {
        get
        {
            if (!_progressWindow.IsGone()) return _progressWindow!;
            _progressWindow = SceneObject.Instantiate(progressWindowTemplate, progressWindowRoot.Object);
            _progressWindow.Setup();
            _progressWindow.Object.Active = false;
            return _progressWindow;
        }
    }

    public bool isProgressWindowInstantiated => !_progressWindow.IsGone();

    public TutorialSkipWindow tutorialSkipWindow =>
        _tutorialSkipWindow.IsGone() ? _tutorialSkipWindow = SceneObject.Instantiate(tutorialSkipWindowTemplate, tutorialSkipWindowRoot.Object) : _tutorialSkipWindow!;

    public bool isSkipWindowOpen => _tutorialSkipWindow is { isOpen: true };

    /// <summary>The player is being asked, or his answer is on its way.</summary>
    public bool isProgressTutorialSkip => _isProgressTutorialSkip;

    /// <summary>In this run of the program.</summary>
    public bool hasSkippedTutorial { get; private set; }

    /// <summary>Whoever shows a skip button says here what it means for him.</summary>
    public void SetupTutorialSkip(Action? onWillOpenTutorialSkipWindow, Action? onCancelTutorialSkipWindow, Action? onCompleteSuccessUserNameInput)
    {
        (_onWillOpenTutorialSkipWindow, _onCancelTutorialSkipWindow, _onCompleteSuccessNameInput) = (onWillOpenTutorialSkipWindow, onCancelTutorialSkipWindow, onCompleteSuccessUserNameInput);
        _isProgressTutorialSkip = false;
    }

    public void ResetTutorialSkip()
    {
        tutorialShield.Active = false;
        (_onWillOpenTutorialSkipWindow, _onCancelTutorialSkipWindow, _onCompleteSuccessNameInput) = (null, null, null);
    }

    /// <summary>The title has opened: nobody waits for an answer any more.</summary>
    public void AbandonTutorialSkip()
    {
        ResetTutorialSkip();
        _isProgressTutorialSkip = false;
        if (isProgressWindowInstantiated) progressWindow.Abandon();
    }

    public void SkipTutorial()
    {
        if (_isProgressTutorialSkip || hasSkippedTutorial || TutorialUtil.GetIsAllCleared()) return;
        _isProgressTutorialSkip = true;
        tutorialShield.Active = true;
        _onWillOpenTutorialSkipWindow?.Invoke();
        tutorialSkipWindow.Setup(new TutorialSkipWindow.Param(Confirm, Cancel));
        tutorialSkipWindow.Show();
    }

    void Confirm()
    {
        if (TutorialUtil.GetIsAllBattleCleared()) SkipToLoginBonus(MyUserData.Instance!.user.name);
        else PlayerNameDialog.Open("", SkipToLoginBonus);
        tutorialShield.Active = false;
    }

    void Cancel()
    {
        _isProgressTutorialSkip = false;
        tutorialShield.Active = false;
        _onCancelTutorialSkipWindow?.Invoke();
    }

    /// <summary>A name that the server refuses can be typed again; only the way back to the title ends the question.</summary>
    public void SkipToLoginBonus(string username)
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        var call = Services.Get<TutorialService>().SkipToLoginBonus(username);
        call.OnCompleted(_ =>
        {
            wait.Dispose();
            if (!call.Success)
            {
                var error = call.Exception is { } failure ? ErrorData.GetFromException(failure) : null;
                if (error?.actionType == Error.ActionType.ReturnToTop) AbandonTutorialSkip();
                else PlayerNameDialog.Open("", SkipToLoginBonus);
                return;
            }
            Managers.Get<GeneralHeader>().Setup(nameof(MyPageTopScene), GeneralHeader.DisplayType.CoinAndStone);
            hasSkippedTutorial = true;
            _isProgressTutorialSkip = false;
            _onCompleteSuccessNameInput?.Invoke();
        });
    }
}
