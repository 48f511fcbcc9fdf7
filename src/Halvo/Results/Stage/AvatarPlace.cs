using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A place of the interface at which somebody stands. The last wish counts.</summary>
public sealed class AvatarPlace : BaseScript, IUiComponent
{
    Color _tint = Color.White;

    [Layout] float size = 140;
    [Layout] bool facesLeft = false;

    /// <summary>Now and then he does something that only he does.</summary>
    [Layout] bool ownIdle = true;

    /// <summary>He is gone as soon as the screen changes. Windows that lie over the change keep him.</summary>
    [Layout] bool leavesWithScreen = true;

    IHalvoAvatarRenderingData? _look;
    CancellationToken? _loading;

    /// <summary>He has come in, or somebody else's clothes are on.</summary>
    public event Action<HalvoAvatarController>? onLoaded;

    public HalvoAvatarController? avatar { get; private set; }

    public bool isLoading => _loading != null;

    /// <summary>Between the canvases below and above him.</summary>
    [Layout]
    public int order
    {
        get;
        set
        {
            field = value;
            avatar.OrNull()?.sortingOrder = value;
        }
    } = 84;

    public Color tint
    {
        get => _tint;
        set
        {
            _tint = value;
            avatar.OrNull()?.SetColor(value);
        }
    }

    public void Show(IHalvoAvatarRenderingData? look)
    {
        if (look == null)
        {
            Clear();
            return;
        }
        if (ReferenceEquals(look, _look)) return;
        _look = look;
        _loading?.Cancel();
        var token = _loading = new CancellationToken();
        if (avatar != null) avatar.ApplyRenderingDataAsync(look, token).OnCompleted(put => Finish(token, put.Success ? avatar : null));
        else HalvoAvatarController.CreateAsync(look, token).OnCompleted(made => Finish(token, made.Success ? made.Result : null));
    }

    public void Clear()
    {
        _loading?.Cancel();
        (_loading, _look) = (null, null);
        HalvoAvatarController.Destroy(avatar.OrNull());
        avatar = null;
    }

    public void PlayEmoticon(EmoticonType.MultiPlayerId feeling) => avatar.OrNull()?.PlayEmoticon(new EmoticonType(feeling));

    protected override void Init()
    {
        base.Init();
        if (leavesWithScreen) sceneManager.AddOnStartChangeScene(Clear);
    }

    protected override void Format()
    {
        sceneManager.RemoveOnStartChangeScene(Clear);
        Clear();
        base.Format();
    }

    void Finish(CancellationToken token, HalvoAvatarController? loaded)
    {
        if (token.IsCancellationRequested || isDestroiedObject)
        {
            if (loaded != avatar) HalvoAvatarController.Destroy(loaded);
            return;
        }
        _loading = null;
        if (loaded == null)
        {
            // The next wish tries again.
            _look = null;
            return;
        }
        if (loaded != avatar) Place(loaded);
        onLoaded?.Invoke(loaded);
    }

    void Place(HalvoAvatarController loaded)
    {
        avatar = loaded;
        loaded.Object.SetParent(Object);
        loaded.Placement.LocalPosition = Vector3.Zero;
        loaded.Placement.LocalScale = new Vector3(size, size, 1);
        loaded.sortingOrder = order;
        loaded.SetColor(_tint);
        loaded.PlayIdleAnimation(ownIdle);
        if (facesLeft) loaded.SetDirectionLeft();
        else loaded.SetDirectionRight();
    }
}
