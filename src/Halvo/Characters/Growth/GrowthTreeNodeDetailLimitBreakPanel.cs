using System;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A step behind the next awakening, which an episode of the character allows.</summary>
public sealed class GrowthTreeNodeDetailLimitBreakPanel : GrowthTreeNodeDetailPanel
{
    [Layout] HeroPortrait characterImage = null!;
    [Layout] SceneObject storyButton = null!;

    CharacterStoryEpisodeMasterData? Episode => MasterData.characterstoryepisodemasters.FirstOrDefault(row => row.characterMasterId == Character.characterMasterId
        && (int)row.type - 2 == RequireLimitBreakLevel);

    protected override string GetTitle() => "キャラの覚醒";

    protected override void UpdateLabel()
    {
        characterImage.Show(Character.characterMaster!);
        storyButton.Active = Character.unlockedLimitBreakLevel < RequireLimitBreakLevel;
        if (!storyButton.Active || Episode is not { } episode) return;
        text.Value = $"{Character.npc?.name.Replace(" ", "", StringComparison.Ordinal)}のエピソード「{episode.title}」のクリアが必要です。";
    }

    [Layout]
    public void OnClickStory() => StorySceneUtil.ChangeCharacterEpisodeScene(Character.characterMasterId);
}
