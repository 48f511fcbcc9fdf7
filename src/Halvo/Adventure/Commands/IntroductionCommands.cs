using Ardun;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A card over the whole screen. It waits for a tap, or goes by itself if the story does.</summary>
public abstract class StoryAdvCmdIntroduction(StoryAdvCmdSource source, string[] needed, params (string, string)[] optional)
    : StoryAdvCmdBase(source, needed, optional), IStoryAdvCmdLoadAsync, IStoryAdvCmdClickStopper
{
    bool isShown;

    public bool isCompletedLoadAsync { get; private set; }

    public void LoadAsync() => Load().OnCompleted(_ => isCompletedLoadAsync = true);

    protected abstract Operation Load();

    /// <summary>Fills the card and says how it comes in.</summary>
    protected abstract Sequence Show();

    protected virtual void OnShown() { }

    protected override void OnRun() => new Sequence().Wait(0.1).Call(() => player.messages.SetDisplay(false)).Append(player.frames.SetAllCharacterNotTalking()).Wait(0.6).OnComplete(() => Show().OnComplete(() =>
    {
        isShown = true;
        OnShown();
        if (player.isAuto) new Sequence().Wait(2).OnComplete(OnClick);
    }));

    protected override void OnClick()
    {
        if (!isShown) return;
        isShown = false;
        player.introductions.Hide().OnComplete(SetCompleted);
    }
}

public sealed class StoryAdvCmdIntroductionCharacter : StoryAdvCmdIntroduction
{
    readonly NpcData npc;
    readonly int? factionId;
    readonly AdventureCharacterVoiceMasterData? voice;

    public StoryAdvCmdIntroductionCharacter(StoryAdvCmdSource source) : base(source, ["名前"], ("連合ID", ""), ("声再生", ""))
    {
        factionId = this["連合ID"] == "" ? null : ParseInt("連合ID");
        var row = AdventureCharacterMasterData.GetByName(this["名前"]) ?? throw Fault($"{this["名前"]}がAdventureCharacterMasterDataに見つかりません");
        npc = NpcData.Get(row.npcId) ?? throw Fault($"{this["名前"]}にnpcIdが設定されていません");
        voice = this["声再生"] == "" ? null : AdventureCharacterVoiceMasterData.GetByName(this["声再生"]) ?? throw Fault($"キャラボイス「{this["声再生"]}」が見つかりません");
    }

    protected override Operation Load() => Operation.WaitAll([CharacterImageDataManager.Current.LoadAsync(npc), voice == null ? Operation.Completed : player.sound.Load(voice.path)]);

    protected override Sequence Show() => player.introductions.Show(npc, factionId);

    protected override void OnShown()
    {
        if (voice != null) player.sound.PlayVoice(voice.path);
    }
}

public sealed class StoryAdvCmdIntroductionFaction : StoryAdvCmdIntroduction
{
    readonly FactionData faction;

    public StoryAdvCmdIntroductionFaction(StoryAdvCmdSource source) : base(source, ["連合ID"]) =>
        faction = FactionData.Get(ParseInt("連合ID")) ?? throw Fault($"連合IDId:{this["連合ID"]}がFactionData.idが見つかりません");

    protected override Operation Load() => Operation.WaitAll([
        FactionData.LoadHomeBgAsync(player.Object, faction.id), faction.LoadFactionEmblemAsync(player.Object, FactionData.FactionEmblemType.Size500x500)]);

    protected override Sequence Show() => player.introductions.Show(faction);
}
