using Engine;
using Halvo.Models.Data;

namespace Halvo;

public sealed class StoryAdvCmdSoundBgmPlay : StoryAdvCmdBase, IStoryAdvCmdLoadAsync
{
    readonly AdventureBgmMasterData row;

    public StoryAdvCmdSoundBgmPlay(StoryAdvCmdSource source) : base(source, ["名前"]) => row = AdventureBgmMasterData.GetByName(this["名前"]) ?? throw Fault($"{this["名前"]} が見つかりません");

    public bool isCompletedLoadAsync { get; private set; }

    public void LoadAsync() => player.sound.Load(row.path).OnCompleted(_ => isCompletedLoadAsync = true);

    protected override void OnRun()
    {
        player.sound.PlayBgm(row.path);
        SetCompleted();
    }
}

public sealed class StoryAdvCmdSoundBgmStop(StoryAdvCmdSource source) : StoryAdvCmdBase(source)
{
    protected override void OnRun()
    {
        player.sound.StopBgm();
        SetCompleted();
    }
}

public sealed class StoryAdvCmdSoundSePlay : StoryAdvCmdBase, IStoryAdvCmdLoadAsync
{
    readonly AdventureSeMasterData row;
    readonly bool isWait;

    public StoryAdvCmdSoundSePlay(StoryAdvCmdSource source) : base(source, ["名前"], ("待機", "無"))
    {
        row = AdventureSeMasterData.GetByName(this["名前"]) ?? throw Fault($"{this["名前"]} が見つかりません");
        isWait = ReadWord("待機", "待機：有,無で設定してください", "無", "有") == 1;
    }

    public bool isCompletedLoadAsync { get; private set; }

    public void LoadAsync() => player.sound.Load(row.path).OnCompleted(_ => isCompletedLoadAsync = true);

    protected override void OnRun()
    {
        player.sound.PlaySe(row.path);
        if (isWait) Play(new Sequence().Wait(player.sound.GetClipLength(row.path)));
        else SetCompleted();
    }
}

/// <summary>Cuts off whoever was heard before.</summary>
public sealed class StoryAdvCmdSoundVoicePlay : StoryAdvCmdBase, IStoryAdvCmdLoadAsync
{
    readonly AdventureCharacterVoiceMasterData row;
    readonly bool isWait;

    public StoryAdvCmdSoundVoicePlay(StoryAdvCmdSource source) : base(source, ["名前"], ("待機", "有"))
    {
        row = AdventureCharacterVoiceMasterData.GetByName(this["名前"]) ?? throw Fault($"キャラボイス「{this["名前"]}」が見つかりません");
        isWait = ReadWord("待機", "待機：有,無で設定してください", "無", "有") == 1;
    }

    public bool isCompletedLoadAsync { get; private set; }

    public void LoadAsync() => player.sound.Load(row.path).OnCompleted(_ => isCompletedLoadAsync = true);

    protected override void OnRun()
    {
        player.sound.PlayVoice(row.path);
        if (isWait) Play(new Sequence().Wait(player.sound.GetClipLength(row.path)));
        else SetCompleted();
    }
}

public sealed class StoryAdvCmdSoundStop(StoryAdvCmdSource source) : StoryAdvCmdBase(source)
{
    protected override void OnRun()
    {
        player.sound.StopAll();
        SetCompleted();
    }
}
