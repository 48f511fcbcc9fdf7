using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The colour in which a character's rooms are kept: that of the job.</summary>
public static class HeroColours
{
    static readonly Color[] byJob = [HouseColours.Red, HouseColours.Green, HouseColours.Blue, Color.Parse("#7A45E0")];

    extension(CharacterMasterData character)
    {
        public Color GetColour() => byJob[Math.Clamp(character.jobId - 1, 0, byJob.Length - 1)];
    }
}
