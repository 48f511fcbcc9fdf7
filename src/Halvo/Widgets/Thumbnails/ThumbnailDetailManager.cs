using Engine;

namespace Halvo;

/// <summary>Closes the balloon of a thumbnail with the next tap anywhere.</summary>
public sealed class ThumbnailDetailManager : Component
{
    PassiveEffectThumbnail? thumbnail;
    PressStatus pressStatus;

    public enum PressStatus
    {
        /// <summary>The press that opened the balloon still lasts.</summary>
        None = 0,
        Released = 1,
        Touched = 2,
    }

    public void Register(PassiveEffectThumbnail thumbnail)
    {
        Close();
        this.thumbnail = thumbnail;
    }

    protected override void OnUpdate()
    {
        if (thumbnail == null) return;
        var isPressed = Pointers.Touches.Count > 0 || Pointers.IsHeld || Pointers.IsPressed;
        if (isPressed)
        {
            if (pressStatus == PressStatus.Released) pressStatus = PressStatus.Touched;
        }
        else if (pressStatus == PressStatus.Touched) Close();
        else pressStatus = PressStatus.Released;
    }

    void Close()
    {
        pressStatus = PressStatus.None;
        if (!thumbnail.IsGone()) thumbnail.OnCloseThumbnalDetail();
        thumbnail = null;
    }
}
