using Halvo.Models.Data;

namespace Halvo;

/// <summary>One line that somebody says, and how.</summary>
public sealed record SerifData(string serif, string voiceName, Npc.FacialExpressionType faceType, CharacterImageBase.MouthTweenType mouthTweenType)
{
    public SerifData(NpcWordsMasterData row) : this(row.words, row.GetPlayVoiceName(), row.facialExpressionType, row.mouthTweenType)
    {
    }

    /// <summary>Said with a normal face and without a voice.</summary>
    public SerifData(string serif) : this(serif, "", Npc.FacialExpressionType.Normal, CharacterImageBase.MouthTweenType.Tweening)
    {
    }
}
