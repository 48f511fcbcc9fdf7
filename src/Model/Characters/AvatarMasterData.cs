/*
 * Master row for a figure: its size type, file name and motion names. Idle, ready and dying
 * motions are lists that may offer several choices, while the run motion is a single name.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class AvatarMasterData : MasterRow<AvatarMasterData>
{
    public Character.AvatarType avatarType { get; set; }
    public string avatarFileName { get; set; }
    public List<string> avatarIdleMotionNames { get; set; }
    public List<string> avatarCharacterIdleMotionNames { get; set; }
    public List<string> avatarReadyMotionNames { get; set; }
    public List<string> avatarDyingMotionNames { get; set; }
    public string avatarRunMotionName { get; set; }
}
