using Halvo.Models.Data;

namespace Halvo;

/// <summary>Whoever is chosen for a fight has something to say.</summary>
static class ChosenVoice
{
    public static void Play(int npcId) => BaseScene.PlayVoice(NpcWordsMasterData.GetData("battle_matching_member_selected", npcId).GetPlayVoiceName(), npcId);
}
