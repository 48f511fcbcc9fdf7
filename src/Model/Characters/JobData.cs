/*
 * Job master row; GetName gives an empty string for an unknown id, so callers can show the result
 * without a null check.
 */
namespace Halvo.Models.Data;

public class JobData : MasterRow<JobData>
{
    public string name { get; set; }

    public static string GetName(int jobId) => Get(jobId)?.name ?? "";
}
