using System;
using System.Collections.Generic;
using System.Linq;
using Ardun;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Shows what a skill looks like, on a small stage of its own.</summary>
public sealed partial class SkillPreviewController : Component, IDisposable
{
    const long PERFORMER_UNIQUE_ID_PREFIX = 1000;
    const long TARGET_UNIQUE_ID_PREFIX = 2000;

    static readonly Character.AvatarType[] _avatarTypes = [Character.AvatarType.Medium, Character.AvatarType.Girl, Character.AvatarType.Large];

    readonly BattleEffectController _effectController = new();
    readonly List<HalvoAvatarController> _avatarControllers = [];
    [Layout] Camera camera = null!;
    [Layout] SkillPreviewCharacter[] performers = [];
    [Layout] SkillPreviewCharacter[] targets = [];

    GeneralPopupManager? _popupManager;
    bool _isCameraEnable = true;

    /// <summary>Makes the figures; they are there when the operation has ended.</summary>
    public Operation Initialize()
    {
        if (_avatarControllers.Count == _avatarTypes.Length * 2) return Operation.Completed;
        DestroyAvatars();
        return Operation.WaitAll(_avatarTypes.SelectMany((type, i) => new Operation[] { Load(targets[i], type, TARGET_UNIQUE_ID_PREFIX), Load(performers[i], type, PERFORMER_UNIQUE_ID_PREFIX) }).ToList());
    }

    /// <summary>Off as well while a popup is open.</summary>
    public void SetCameraEnable(bool isEnable) => _isCameraEnable = isEnable;

    public void Dispose()
    {
        Stop();
        DestroyAvatars();
        _effectController.DestroyAll();
    }

    protected override void OnStart() => _popupManager = ServiceLocator.Current.IsRegistered<GeneralPopupManager>() ? ServiceLocator.Current.GetInstance<GeneralPopupManager>() : null;

    protected override void OnLateUpdate()
    {
        var isSeen = _isCameraEnable && _popupManager.OrNull() is not { popupCount: > 0 };
        if (camera.Enabled != isSeen) camera.Enabled = isSeen;
    }

    protected override void OnDestroy()
    {
        Dispose();
        _effectController.Dispose();
    }

    Operation Load(SkillPreviewCharacter character, Character.AvatarType type, long prefix) => HalvoAvatarController.CreateAsync(new SkillPreviewCharacterRenderingData(type)).ContinueWith(made =>
    {
        if (character.IsGone())
        {
            HalvoAvatarController.Destroy(made.Result);
            return;
        }
        character.Setup(prefix + (long)type, made.Result);
        Park(character);
        _avatarControllers.Add(made.Result);
    });

    void DestroyAvatars()
    {
        foreach (var figure in _avatarControllers) HalvoAvatarController.Destroy(figure);
        _avatarControllers.Clear();
    }
}
