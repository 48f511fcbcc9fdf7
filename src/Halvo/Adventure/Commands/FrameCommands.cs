using Ardun;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Chooses the next page. The old one goes when the story has come here.</summary>
public sealed class StoryAdvCmdFrameSetLoad : StoryAdvCmdBase
{
    public StoryAdvCmdFrameSetLoad(StoryAdvCmdSource source) : base(source, ["名前"]) =>
        source.script.frameSet = AdventureFrameSetMasterData.GetByName(this["名前"]) is not { } page ? throw Fault($"フレームセット名:{this["名前"]}がマスターに登録されていません")
            : StoryAdvPictures.PageArt(page.id) == null ? throw Fault($"フレームセット名:{this["名前"]}の絵がありません") : page;

    protected override void OnRun()
    {
        player.frames.ReturnAllFrame();
        player.messages.SetDisplay(false);
        SetCompleted();
    }
}

/// <summary>What a frame shows is read and checked at once, and loaded ahead.</summary>
public abstract class StoryAdvCmdFrameLoadBase : StoryAdvCmdBase, IStoryAdvCmdLoadAsync
{
    protected StoryAdvCmdFrameLoadBase(StoryAdvCmdSource source)
        : base(source, ["名前"], ("キャラ名", ""), ("背景名", StoryAdvPictures.White), ("色", "#FFFFFFFF"), ("表示", "表示"), ("向き", "右"), ("エフェクト", "なし"))
    {
        frameIndex = ParseInt("名前") - 1;
        var page = source.script.frameSet ?? throw Fault("フレームロードされていないのにフレーム設定しようとしました");
        var places = page.GetFramesData();
        if (frameIndex < 0 || frameIndex >= places.Count) throw Fault($"{frameIndex + 1}フレーム目の設定が無効です\n登録できるフレーム数は{page.frameCount}個です");
        var name = this["キャラ名"];
        var character = name == "" ? null : AdventureCharacterMasterData.GetByName(name) ?? throw Fault($"キャラ名:{name}がキャラクターデータマスターに定義されていません。");
        if (character is { npcId: null }) throw Fault($"キャラ名:{name} 立ち絵が存在しないキャラクターはフレームに設定できません");
        if (character == null && this["背景名"] == "") throw Fault("フレーム設定に失敗しました。キャラ名または背景名を指定する必要があります");
        if (!StoryAdvPictures.Exists(this["背景名"])) throw Fault($"背景名:{this["背景名"]}が背景マスターに定義されていません。");
        data = new StoryAdvFrameData(places[frameIndex], $"{StoryAdvPictures.PageArt(page.id)}_{frameIndex + 1}", name, character?.npcId, this["背景名"], ReadColor(this["色"] == "" ? character?.defaultBgColorCode ?? "#FFFFFF" : this["色"]), ReadWord("向き", "向きの解析に失敗しました\n右、左で設定してください", "右", "左") == 1)
        {
            isShown = ReadWord("表示", "表示の解析に失敗しました\n表示、非表示で設定してください", "表示", "非表示") == 0,
            isSilhouette = ReadWord("エフェクト", "エフェクトの解析に失敗しました\nなし、シルエットで設定してください", "なし", "シルエット") == 1,
        };
    }

    public bool isCompletedLoadAsync { get; private set; }

    protected int frameIndex { get; }

    protected StoryAdvFrameData data { get; }

    public void LoadAsync()
    {
        var portrait = data.npcId is { } id && NpcData.Get(id) is { } npc ? CharacterImageDataManager.Current.LoadAsync(npc) : Operation.Completed;
        var picture = StoryAdvPictures.Load(data.backgroundName, player.Object) ?? Operation.Completed;
        Operation.WaitAll([portrait, picture]).OnCompleted(_ => isCompletedLoadAsync = true);
    }
}

/// <summary>Puts a frame on the page, which comes in later.</summary>
public sealed class StoryAdvCmdFrameLoad(StoryAdvCmdSource source) : StoryAdvCmdFrameLoadBase(source)
{
    protected override void OnRun() => player.frames.Place(frameIndex, data).OnCompleted(_ => SetCompleted());
}

/// <summary>Exchanges a frame of the page that is seen.</summary>
public sealed class StoryAdvCmdFrameReplace(StoryAdvCmdSource source) : StoryAdvCmdFrameLoadBase(source)
{
    protected override void OnRun()
    {
        player.messages.SetDisplay(false);
        Play(player.frames.Replace(frameIndex, data).Wait(0.5));
    }
}
