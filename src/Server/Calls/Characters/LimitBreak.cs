namespace Halvo.Server;

/// <summary>Pays every level on the way.</summary>
sealed class LimitBreak() : PostCall("character/growth/limit_break", refresh: true)
{
    public override object? Answer(Request request)
    {
        var (fighter, level) = (Owned.Fighter(request), request.Input.Int("limit_break_level"));
        if (level <= fighter.LimitBreakLevel) throw Refusal.Malformed();
        Refusal.When(level > fighter.UnlockedLimitBreakLevel, "覚醒するには、キャラストーリーを進めてください。");
        for (var step = fighter.LimitBreakLevel + 1; step <= level; step++)
        {
            var row = request.Master.Document.limitBreakLevelMasters.Find(row => row.characterMasterId == fighter.MasterId && row.level == step) ?? throw Refusal.Malformed();
            request.Bank.PaySouls(row.requiredSouls);
        }
        fighter.LimitBreakLevel = level;
        return null;
    }
}
