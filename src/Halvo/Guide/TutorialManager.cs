using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>
/// The one guide over all screens: a spotlight that leaves only one control to be tapped, a hand that points at it, and somebody who
/// explains. It also remembers which guided walk is under way.
/// </summary>
public sealed partial class TutorialManager : BaseScript
{
    [Layout] TutorialSpotlight spotlight = null!;
    [Layout] UiRect characterRoot = null!;
    [Layout] TutorialCharacter characterTemplate = null!;
    [Layout] TutorialHand handTemplate = null!;

    /// <summary>Keeps touches away from what lies below the question.</summary>
    [Layout] SceneObject tutorialShield = null!;
    [Layout] UiRect progressWindowRoot = null!;
    [Layout] TutorialProgressWindow progressWindowTemplate = null!;
    [Layout] UiRect tutorialSkipWindowRoot = null!;
    [Layout] TutorialSkipWindow tutorialSkipWindowTemplate = null!;

    TutorialCharacter? _character;
    TutorialHand? _spothand;

    /// <summary>Of what is being shown. A spotlight that opens after it has been put away again brings no hand.</summary>
    int _show;

    [Layout] public UiRect handRoot { get; private set; } = null!;

    public TutorialCharacter character
    {
        get
        {
            if (!_character.IsGone()) return _character!;
            _character = SceneObject.Instantiate(characterTemplate, characterRoot.Object);
            TutorialUtil.SetTag(TagName.TutorialCharacter, _character.Object);
            _character.Setup();
            return _character;
        }
    }

    public bool isCharacterInstantiated => !_character.IsGone();

    /// <summary>The hand that comes with the spotlight.</summary>
    public TutorialHand spothand => _spothand ??= ShowHand();

    public bool isHandDisplayed => _spothand is { Object.Active: true };

    public bool isSpotlightDisplayed => spotlight.Object.Active;

    public bool unionTutorialStarted { get; set; }

    public bool growthTutorialStarted { get; set; }

    public bool growthTutorialCompleted { get; set; }

    /// <summary>The player is shown where his first presents lie.</summary>
    public bool tutorialPresentBoxFlag { get; set; }

    /// <summary>Whose first story the player is led to; 0 for none.</summary>
    public int charaStoryTutorialCharacterId { get; set; }

    public bool charaStoryTutorialStarted => charaStoryTutorialCharacterId > 0;

    /// <summary>The spotlight of a battle is opening.</summary>
    public bool isPlayingForBattle { get; set; }

    /// <summary>Somebody else begins: nothing that his predecessor did counts for him.</summary>
    public void ForgetPlayer()
    {
        (unionTutorialStarted, growthTutorialStarted, growthTutorialCompleted, tutorialPresentBoxFlag) = (false, false, false, false);
        (charaStoryTutorialCharacterId, hasSkippedTutorial) = (0, false);
    }

    /// <summary>The next one who speaks is a new one.</summary>
    public void ResetCharacter()
    {
        if (isCharacterInstantiated) _character!.Object.Destroy();
        _character = null;
    }

    /// <summary>Another hand, which belongs to the caller.</summary>
    public TutorialHand ShowHand() => SceneObject.Instantiate(handTemplate, handRoot.Object);

    /// <param name="tagName">What can still be touched; see <see cref="TutorialTags"/>.</param>
    public void SpotlightShow(TagName tagName, UiRect target, Action? onComplete = null, TutorialHand.Direction? handDirection = null,
        Vector2? handOffset = null, float delay = 0, float sizeRate = 1, Vector2? offset = null, Vector2? shape = null)
    {
        HideHand();
        DisableRaycasts(tagName);
        var mine = _show;
        spotlight.Show(target, () =>
        {
            if (handDirection is { } direction && mine == _show && !target.IsGone())
            {
                spothand.Object.Active = true;
                spothand.Rect.Position = TutorialSpotlight.MiddleOf(target);
                spothand.Setup(direction, handOffset, playShake: true);
            }
            onComplete?.Invoke();
        }, 0, sizeRate, offset, shape);
    }

    public void SpotlightHide(Action? onComplete = null)
    {
        EnableRaycasts();
        HideHand();
        spotlight.Hide(() => onComplete?.Invoke());
    }

    public void SpotlightHideImmediately()
    {
        EnableRaycasts();
        HideHand();
        spotlight.HideImmediately();
    }

    /// <summary>Below whoever talks.</summary>
    public void SpotlightSetAsFirstSibling() => spotlight.Object.MoveToBack();

    public void SpotlightSetAsLastSibling()
    {
        spotlight.Object.MoveToFront();
        if (_spothand != null) _spothand.Object.MoveToFront();
    }

    public void SpotlightShowForBattle(IFocusable focusable, TutorialHand.Direction? handDirection)
    {
        isPlayingForBattle = true;
        spotlight.ShowForBattle(focusable, () =>
        {
            isPlayingForBattle = false;
            if (handDirection is { } direction) ShowHandForBattle(focusable, direction);
        });
    }

    /// <summary>Follows the control.</summary>
    public void ShowHandForBattle(ILocatable locatable, TutorialHand.Direction handDirection)
    {
        var hand = spothand;
        hand.Setup(handDirection, null, playShake: true, () =>
        {
            hand.Object.Active = true;
            return locatable.GetLocalPosition(handRoot);
        });
    }

    public void SpotlightHideForBattle()
    {
        isPlayingForBattle = false;
        spotlight.HideImmediatelyForBattle();
        HideHand();
        _spothand?.Stop();
    }

    protected override void Init()
    {
        base.Init();
        spotlight.Object.Active = false;
        ResetTutorialSkip();
        _isProgressTutorialSkip = false;
    }

    void HideHand()
    {
        _show++;
        if (_spothand != null) _spothand.Object.Active = false;
    }
}
