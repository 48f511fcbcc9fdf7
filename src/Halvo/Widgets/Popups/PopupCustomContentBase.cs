using System;

namespace Halvo;

/// <summary>
/// What a popup shows besides or instead of its messages. It lives as long as its popup: handlers that run at the closing can
/// still read its result.
/// </summary>
/// <typeparam name="T">The popup, <see cref="GeneralPopup"/> for all contents of the game.</typeparam>
public abstract class PopupCustomContentBase<T> : BaseScript where T : class
{
    T? host;

    /// <summary>Set once, before anything else is called.</summary>
    public T popup
    {
        get => host!;
        set => host ??= value;
    }

    /// <summary>Called at once, if the caller gave a parameter. Injected members may not be there yet.</summary>
    public virtual void InitWithParam(object popupParam) { }

    /// <summary>Fetches what is to be shown. The popup opens on true; on false it stays closed.</summary>
    public virtual void InitAsync(Action<bool> onComplete) => onComplete(true);

    /// <summary>The popup stands open.</summary>
    public virtual void OnOpen() { }

    public virtual void OnWillShow() { }

    public virtual void OnDidShow() { }

    public virtual void OnWillHide() { }

    public virtual void OnDidHide() { }
}
