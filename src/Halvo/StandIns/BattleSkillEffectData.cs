namespace Halvo;

public sealed class BattleSkillEffectData(BattleSkillEffectDataInternal data)
{
    public string name { get; } = data.name;
    public string sound { get; } = data.sound;
}

public sealed class BattleSkillEffectDataInternal
{
    public string name { get; set; } = "";
    public string sound { get; set; } = "";
}
