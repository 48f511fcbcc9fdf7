namespace Halvo.Server;

sealed class HireSubleader() : PostCall("user/team/hire_subleader", refresh: true)
{
    public override object? Answer(Request request)
    {
        var team = Teams.Led(request);
        var member = Teams.Member(request, team);
        Refusal.When(team.SubleaderIds.Contains(member), "すでにサブリーダーです。");
        Refusal.When(team.SubleaderIds.Count >= TeamState.MaxSubleaders, "サブリーダーの人数が上限に達しています。");
        team.SubleaderIds.Add(member);
        return null;
    }
}
