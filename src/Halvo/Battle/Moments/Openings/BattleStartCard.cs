using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Somebody who is going to fight, on the colour of his side.</summary>
public sealed class BattleStartCard : Component, IUiComponent
{
    [Layout] CharacterImage portrait = null!;
    [Layout] Graphic ground = null!;

    public void Show(NpcData npc, Color color)
    {
        Object.Active = true;
        ground.Color = color;
        portrait.Setup(npc);
    }
}
