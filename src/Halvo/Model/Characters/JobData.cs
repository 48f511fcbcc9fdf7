/*
 * Names a job that characters and skills refer to by jobId.
 */
namespace Halvo.Models.Data;

public partial class JobData : MasterRow<JobData>
{
    public string name { get; set; }
}
