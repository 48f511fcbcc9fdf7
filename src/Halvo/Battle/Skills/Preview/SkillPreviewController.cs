/*
 * Runs skill previews with a stock of ready avatars, one performer and one target for each build.
 * Initialize loads them and parks them off screen; Play picks a pair, sets up a PreviewSkillUnit
 * and starts a routine for each block that has one. The end reaches onComplete through the unit's
 * callback, through CoSkip when there are no figures, or through OnUpdate when a routine has
 * failed. Stop is the common way back to rest and runs before every new performance.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Ardun;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Shows what a skill looks like, on a small stage of its own.</summary>
public sealed class SkillPreviewController : Component, IDisposable
{
    const long PERFORMER_UNIQUE_ID_PREFIX = 1000;
    const long TARGET_UNIQUE_ID_PREFIX = 2000;
    const int _performerX = 0;
    const int _targetNearX = 4;
    const int _targetFarX = 6;
    const int _outOfScreenX = 10000;

    /// <summary>
    /// The index in this list also picks the slot in performers and targets, so both layouts need
    /// at least as many entries.
    /// </summary>
    static readonly Character.AvatarType[] _avatarTypes = [Character.AvatarType.Medium, Character.AvatarType.Girl, Character.AvatarType.Large];

    readonly BattleEffectController _effectController = new();
    readonly List<HalvoAvatarController> _avatarControllers = [];

    [Layout] Camera camera = null!;
    [Layout] SkillPreviewCharacter[] performers = [];
    [Layout] SkillPreviewCharacter[] targets = [];

    GeneralPopupManager? _popupManager;
    bool _isCameraEnable = true;

    readonly List<Routine> _routines = [];
    PreviewSkillUnit? _skillUnit;
    SkillPreviewCharacter? _currentPerformer;
    SkillPreviewCharacter? _currentTarget;

    public event PreviewSkillUnit.OnSkillPlayCompleteHandler? onComplete;

    public bool isPlaying { get; private set; }

    /// <summary>Makes the figures; they are there when the operation has ended.</summary>
    public Operation Initialize()
    {
        // Three builds on two sides make six avatars; with fewer, the ones present are destroyed
        // and the whole set is loaded again.
        if (_avatarControllers.Count == _avatarTypes.Length * 2) return Operation.Completed;
        DestroyAvatars();
        return Operation.WaitAll(_avatarTypes.SelectMany((type, i) => new Operation[] { Load(targets[i], type, TARGET_UNIQUE_ID_PREFIX), Load(performers[i], type, PERFORMER_UNIQUE_ID_PREFIX) }).ToList());
    }

    /// <summary>Off as well while a popup is open.</summary>
    public void SetCameraEnable(bool isEnable) => _isCameraEnable = isEnable;

    /// <summary>
    /// Leaves the effect controller itself undisposed and the avatar list empty, so Initialize can
    /// load anew; OnDestroy disposes of the controller as well.
    /// </summary>
    public void Dispose()
    {
        Stop();
        DestroyAvatars();
        _effectController.DestroyAll();
    }

    /// <param name="cardData">Says how strong the skill is.</param>
    public void Play(SkillData skillData, SkillCardData? cardData)
    {
        Stop();
        // Comes after Stop, which clears the flag.
        isPlaying = true;
        if (!ChooseCharacters(skillData))
        {
            _routines.Add(StartRoutine(CoSkip()));
            return;
        }
        var (performer, target) = (_currentPerformer!, _currentTarget!);
        var unit = _skillUnit = new PreviewSkillUnit();
        unit.Setup(performer, target, skillData, cardData?.skillValueType ?? Skill.ValueType.None, cardData?.skillValue, MakeEffects(skillData, performer, target), _effectController, OnSkillPlayComplete);
        unit.isEnableSE = false;
        // Walks over a copy, so a part that changes the dictionary as it starts can't break the
        // loop.
        foreach (var block in unit.blockDictionary.Values.ToArray())
            if (block.coStartEnumerator is { } part) _routines.Add(StartRoutine(part));
    }

    /// <summary>Tells nobody.</summary>
    public void Stop()
    {
        foreach (var routine in _routines) routine.Stop();
        _routines.Clear();
        isPlaying = false;
        // Forget precedes Reset, so an end reported during the reset reaches nobody.
        _skillUnit?.Forget();
        _skillUnit?.Reset();
        foreach (var character in performers.Concat(targets)) Park(character);
    }

    protected override void OnStart() => _popupManager = Managers.Find<GeneralPopupManager>();

    protected override void OnLateUpdate()
    {
        // Having no popup manager counts as having no open popup.
        var isSeen = _isCameraEnable && _popupManager.OrNull() is not { popupCount: > 0 };
        if (camera.Enabled != isSeen) camera.Enabled = isSeen;
    }

    protected override void OnDestroy()
    {
        Dispose();
        _effectController.Dispose();
    }

    /// <summary>Whoever waits for the end of a performance gets it, even if one of the parts has broken down.</summary>
    protected override void OnUpdate()
    {
        if (!_routines.Exists(static part => part.Error != null)) return;
        // Stop empties the routine list, so the same error isn't found again in the next frame and
        // the end is reported once.
        Stop();
        OnSkillPlayComplete(SkillUnitBase.SkillEndReason.Completed);
    }

    Operation Load(SkillPreviewCharacter character, Character.AvatarType type, long prefix) => HalvoAvatarController.CreateAsync(new SkillPreviewCharacterRenderingData(type)).ContinueWith(made =>
    {
        // The figure may have been destroyed while its avatar was being made; nobody would own the
        // avatar then, so it is destroyed here.
        if (character.IsGone())
        {
            HalvoAvatarController.Destroy(made.Result);
            return;
        }
        // The prefixes keep performer and target of one build apart, since the blocks are looked
        // up by id.
        character.Setup(prefix + (long)type, made.Result);
        Park(character);
        _avatarControllers.Add(made.Result);
    });

    void DestroyAvatars()
    {
        foreach (var figure in _avatarControllers) HalvoAvatarController.Destroy(figure);
        _avatarControllers.Clear();
    }

    /// <summary>There are no figures.</summary>
    IEnumerator CoSkip()
    {
        yield return null;
        OnSkillPlayComplete(SkillUnitBase.SkillEndReason.Completed);
    }

    static void Park(SkillPreviewCharacter character) => character.SetPosition(_outOfScreenX);

    /// <summary>The build says whose skill it is; both have the same.</summary>
    bool ChooseCharacters(SkillData skillData)
    {
        var type = SkillPreviewCharacterRenderingData.TransferJobIdToAvatarType(skillData);
        // Without a figure of the wanted build, the one from the last performance is kept; the
        // method fails only if there is none either.
        _currentPerformer = Find(performers, type) ?? _currentPerformer;
        var isForSelf = skillData.targetType == Skill.TargetType.Self || skillData.isSelfTargeting;
        _currentTarget = isForSelf ? _currentPerformer : Find(targets, type) ?? _currentTarget;
        if (_currentPerformer == null || _currentTarget == null) return false;
        _currentPerformer.SetPosition(_performerX);
        // For a skill on oneself the target is the performer, and this move would push him from
        // cell 0 to cell 4 or 6.
        if (!isForSelf) _currentTarget.SetPosition(skillData.isRanged ? _targetFarX : _targetNearX);
        return true;
    }

    static SkillPreviewCharacter? Find(SkillPreviewCharacter[] characters, Character.AvatarType type) =>
        Array.Find(characters, character => character.avatarController.OrNull()?.renderingData?.avatarMaster?.avatarType == type);

    static List<SkillActionEffectData> MakeEffects(SkillData skillData, SkillPreviewCharacter performer, SkillPreviewCharacter target)
    {
        // Cell 4 in the performer's row, at local X 4 * 0.325 = 1.3, serves both for drawing and
        // for moving, even when a ranged target stands at 6.
        var near = SkillActionEffectMoveToData.Create(SkillPreviewUtil.ToLocalPosition(_targetNearX, performer.positionY), _targetNearX, performer.positionY);
        return SkillActionEffectData.GenerateSkillEffects(performer.id, target.id, null, skillData, drawTo: near, moveTo: near, isDamageReduced: false);
    }

    void OnSkillPlayComplete(SkillUnitBase.SkillEndReason reason)
    {
        // Cleared before the event, so a listener may call Play at once without its new flag being
        // wiped.
        isPlaying = false;
        onComplete?.Invoke(reason);
    }
}
