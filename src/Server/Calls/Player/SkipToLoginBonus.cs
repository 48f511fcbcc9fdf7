namespace Halvo.Server;

/// <summary>Ends the lessons and gives everything that the skipped ones would have given.</summary>
sealed class SkipToLoginBonus() : PostCall("tutorial/skip_to_login_bonus", refresh: true)
{
    const int LoginBonusProgress = 7500;

    public override object? Answer(Request request)
    {
        var (player, world, now) = (request.Player, request.World, request.Now);
        player.Name = TypedText.Name(request.Input.Text("name"));
        if (player.TutorialProgress >= LoginBonusProgress) return null;
        player.TutorialProgress = LoginBonusProgress;
        var taught = request.Master.Constant("tutorial_skill_id");
        if (taught != 0 && !player.Cards.Exists(card => card.SkillId == taught)) new Cards(world, player, now).Add(taught, 1);
        new Stories(world, player, now).ClearFirstEpisode();
        TutorialSouls.Give(request);
        return null;
    }
}
