namespace Halvo;

public sealed class LoadingShield : Shield
{
    public void Display(bool useTip) => Display();

    public void SetFaction(int factionId) { }

    public void DisposeMonoEmblem() { }
}
