using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Which cards somebody holds: the exclusive one and the first three others. An enemy holds all that it has.</summary>
static class Hand
{
    const int Others = 3, Rest = 2;

    public static Skill.AvailableType Of(Combatant holder, HandCard card, SkillData skill)
    {
        if (!Holds(holder, card)) return Skill.AvailableType.Unavailable;
        if (card.Sealed > 0) return Skill.AvailableType.Sealing;
        return skill.triggerType == Skill.TriggerType.NotMovedYet && holder.LastMoved != null ? Skill.AvailableType.UnavailableByTrigger : Skill.AvailableType.Available;
    }

    public static bool Holds(Combatant holder, HandCard card) =>
        holder.Enemy != null || card.IsExclusive || holder.Cards.Where(other => !other.IsExclusive).Take(Others).Contains(card);

    /// <summary>The deck comes in another order in each battle: every card can be among the first.</summary>
    public static void Shuffle(Combatant holder, Dice dice) =>
        holder.Cards = [.. holder.Cards.OrderByDescending(static card => card.IsExclusive).ThenBy(_ => dice.Roll())];

    /// <summary>An exclusive card rests, any other goes under the deck.</summary>
    public static void Spend(Combatant holder, HandCard card)
    {
        if (holder.Enemy != null) return;
        if (card.IsExclusive)
        {
            card.Wait = Rest;
            return;
        }
        holder.Cards.Remove(card);
        holder.Cards.Add(card);
    }
}
