using System;
using Halvo.Models.Data;

namespace Halvo;

public static class FactionMusic
{
    extension(FactionData faction)
    {
        public SoundData.Bgm bgm => FactionData.IsValidId(faction.id)
            ? SoundData.Bgm.Faction1 + (faction.id - 1)
            : throw new InvalidOperationException("Undefined FactionId.");
    }
}
