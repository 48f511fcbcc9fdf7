/*
 * Gives readers a mission list without a setter for replacing it.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public interface OrdealMissionInfo
{
    List<OrdealUserMissionData> missions { get; }
}
