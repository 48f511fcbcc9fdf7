namespace Halvo;

public sealed class PassiveEffectThumbnail : BaseScript
{
    public void OnCloseThumbnalDetail() { }
}
