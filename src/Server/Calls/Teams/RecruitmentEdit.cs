using System;
using Halvo.Models.Data;

namespace Halvo.Server;

sealed class RecruitmentEdit() : PostCall("team/member_recruitment/edit")
{
    public override object? Answer(Request request)
    {
        Teams.LedOrAssisted(request).Requirement = Read(request.Input);
        return null;
    }

    public static TeamRequirementData Read(Input input)
    {
        var (style, time) = ((TeamRequirement.PlayStyle)input.Int("play_style"), (TeamRequirement.ActivityTime)input.Int("activity_time"));
        if (!Enum.IsDefined(style) || !Enum.IsDefined(time)) throw Refusal.Malformed();
        return new TeamRequirementData
        {
            playStyle = style,
            activityTime = time,
            comment = TypedText.Comment(input.Text("comment")),
            registered = input.OptionalFlag("registered"),
        };
    }
}
