using System;

namespace Halvo;

public abstract class PopupCustomContentBase<T> : BaseScript where T : class
{
    public T popup { get; set; } = null!;

    public virtual void InitWithParam(object popupParam) { }

    public virtual void InitAsync(Action<bool> onComplete) => onComplete(true);
}
