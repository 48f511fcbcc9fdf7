/*
 * Shows the name, job, level and cards of one member, with a spike pointing at him. Show opens the
 * panel and Hide closes it, and index tells which of the two came last.
 */
using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The cards that a member brings along.</summary>
public sealed class BattleLoadingDeck : Component, IUiComponent
{
    const int Closed = -1;

    [Layout] SceneObject root = null!;
    [Layout] CharacterImage character = null!;
    [Layout] Text userNameAndJob = null!;
    [Layout] Text userLevel = null!;
    [Layout] BattleLoadingCard charaSkill = null!;
    [Layout] BattleLoadingCard[] skills = [];

    /// <summary>Each points at one member.</summary>
    [Layout] SceneObject[] spikes = [];

    /// <summary>Whose cards are shown; below 0 while it is closed.</summary>
    public int index { get; private set; } = Closed;

    public void Show(RoomUserData? user, int index)
    {
        this.index = index;
        root.Active = true;
        // An index outside the array lights no spike.
        for (var i = 0; i < spikes.Length; i++) spikes[i].Active = i == index;
        if (user?.selectedCharacter is not { } selected) return;
        if (selected.npc is { } npc) character.Setup(npc);
        userNameAndJob.Value = $"{user.user.name}:{selected.characterMaster?.job?.name}";
        userLevel.Value = selected.levelString;
        // Find gives null if there is no such card, and Setup then hides the place.
        charaSkill.Setup(selected, user.characterSkillCards.Find(IsCharacterSkill));
        Deal(selected, user.characterSkillCards);
    }

    public void Hide()
    {
        index = Closed;
        root.Active = false;
    }

    protected override void OnCreate() => root.Active = false;

    /// <summary>The character's own card has a place of its own; the others close the gap.</summary>
    void Deal(CharacterNormalData selected, List<SkillCardData> cards)
    {
        var next = 0;
        for (var i = 0; i < skills.Length; i++)
        {
            // Cards are drawn by next, not by i, as one may be passed over. With A, the
            // character's own C, and B in three places, the first gets A, the second draws C and
            // takes B instead, and the third finds next at 3 and gets null.
            var card = i < cards.Count && next < cards.Count ? cards[next++] : null;
            if (card != null && IsCharacterSkill(card)) card = next < cards.Count ? cards[next++] : null;
            skills[i].Setup(selected, card);
        }
    }

    static bool IsCharacterSkill(SkillCardData card) => card.skillMasterData?.usableType == Skill.UsableType.Character;
}
