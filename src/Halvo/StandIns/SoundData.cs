namespace Halvo;

public static class SoundData
{
    public enum Bgm { Faction1 = 21, Faction2 = 22, Faction3 = 23, Faction4 = 24, Faction5 = 25 }
}
