/*
 * Numbers the sort columns that MemberSortColumnExtension turns into labels.
 */
namespace Halvo.Models.Data.Scene;

public class MyTeamSceneData
{
    public enum MemberSortColumn { LastAccessedAt = 0, Level = 1, Ability = 2 }
}
