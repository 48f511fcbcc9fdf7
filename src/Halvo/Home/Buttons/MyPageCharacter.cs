using System.Collections.Generic;
using System.Linq;
using Ardun;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The player's leader, who stands before the others at home and says what he thinks. Tapped, he says something else.</summary>
public sealed class MyPageCharacter : BaseScript, IUiComponent
{
    const string SceneName = "mypage_main_in_out_of_period";
    const double FadeDuration = 0.2;
    const double ReadingDuration = 3;
    const float DotVolume = 0.5f;

    [Layout] CanvasGroup charaImageCanvas = null!;

    /// <summary>What stands where his balloon opens, and makes room for it.</summary>
    [Layout] CanvasGroup? underBalloon = null;

    List<NpcWordsMasterData> ownLines = [];
    Tween? reading;

    [Layout] public CharacterImage charaImage { get; private set; } = null!;

    [Layout] public SerifBalloon serif { get; private set; } = null!;

    /// <summary>The leader with one of his lines for the home.</summary>
    public Operation Load(MypageResponse myPageResponse)
    {
        charaImageCanvas.Alpha = 0;
        var player = MyUserData.Instance!;
        var npcId = player.GetLastUseCharacters().OfType<CharacterLargeData>().Concat(player.characters).FirstOrDefault()?.characterMaster?.npcId ?? 0;
        var portrait = charaImage.SetupByNpcId(npcId);
        ownLines = myPageResponse.npcWordsMasters.FindAll(line => line.sceneName == SceneName && line.npcId == npcId);
        // Without a word of his own he only stands there.
        if (ownLines.Count == 0) Debug.LogWarning("マイページの応答に適切な台詞が含まれていません");
        PickLine();
        return portrait;
    }

    public Operation Load(IReadOnlyList<NpcWordsMasterData> words, SerifBalloon.OnCompleteDelegate? onComplete, bool onCompleteAllNeedClick)
    {
        charaImageCanvas.Alpha = 0;
        ownLines = [];
        serif.SetSerif(words, onComplete, onCompleteAllNeedClick);
        return charaImage.SetupByNpcId(words[0].npcId);
    }

    public Operation Load(int npcId, IReadOnlyList<string> words, SerifBalloon.OnCompleteDelegate? onComplete, bool onCompleteAllNeedClick)
    {
        charaImageCanvas.Alpha = 0;
        ownLines = [];
        serif.SetSerif(words, onComplete, null, NpcData.GetName(npcId), onCompleteAllNeedClick);
        return charaImage.SetupByNpcId(npcId);
    }

    public void ShowImmediately() => charaImageCanvas.Alpha = 1;

    public Tween Show()
    {
        charaImageCanvas.Alpha = 0;
        return charaImageCanvas.FadeTo(1, FadeDuration);
    }

    public Tween Hide()
    {
        charaImageCanvas.Alpha = 1;
        return charaImageCanvas.FadeTo(0, FadeDuration);
    }

    /// <summary>Says the line with voice and face; the balloon goes when it has been read.</summary>
    public void Speak()
    {
        if (ownLines.Count == 0) return;
        reading?.Kill();
        serif.DotVolume = DotVolume;
        serif.Object.Active = true;
        underBalloon?.FadeTo(0, FadeDuration);
        serif.Show().OnComplete(() => serif.Play(charaImage));
    }

    protected override void Format()
    {
        reading?.Kill();
        if (underBalloon != null) underBalloon.Alpha = 1;
        base.Format();
    }

    [Layout]
    void OnClickCharacter()
    {
        if (ownLines.Count == 0 || serif.Object.Active) return;
        PickLine();
        Speak();
        // He is as wide as he is high, whatever his size.
        var size = charaImage.Rect.LocalScale.X;
        new Sequence().Append(charaImage.Rect.ScaleYTo(1.04f * size, 0.08)).Append(charaImage.Rect.ScaleYTo(size, 0.16).Ease(Ease.OutBack));
    }

    void PickLine()
    {
        if (ownLines.Count == 0) return;
        var told = ownLines.FindAll(static line => line.occasion == Occasions.Latest);
        if (Occasions.Latest == Occasion.Always || told.Count == 0) told = ownLines.FindAll(static line => line.occasion.IsNow());
        Occasions.Latest = Occasion.Always;
        serif.SetSerif([NpcWordsMasterData.PickOther(told.Count > 0 ? told : ownLines)], Withdraw);
    }

    void Withdraw() => reading = Tweens.Delay(ReadingDuration, () => serif.Hide().OnComplete(() =>
    {
        serif.Object.Active = false;
        underBalloon?.FadeTo(1, FadeDuration);
    }));
}
