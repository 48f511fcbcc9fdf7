/*
 * Sends the request to enhance one skill card. The card's id is wrapped in a record and posted,
 * and the typed response arrives through the returned operation.
 */
using Ardun;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

public sealed class SkillCardService : HalvoServiceBase<SkillCardService.Api>
{
    public enum Api { Enhance }

    public Operation<SkillCardEnhanceResponse> Enhance(long skillCardId, CancellationToken? cancellationToken = null) =>
        Post<SkillCardEnhanceResponse>(Api.Enhance, "api/skill_card/enhance", new EnhanceRequest(skillCardId), cancellationToken);

    public sealed record EnhanceRequest(long skillCardId) : SessionRequest;
}
