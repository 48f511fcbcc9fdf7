using Ardun;
using Ardun.Assets;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>One picture instead of the page, and captions instead of speech. "なし" brings the page back.</summary>
public sealed class StoryAdvCmdBackgroundShow : StoryAdvCmdBase, IStoryAdvCmdLoadAsync
{
    readonly bool isHiding;
    readonly Color color;
    Sprite? picture;

    public StoryAdvCmdBackgroundShow(StoryAdvCmdSource source) : base(source, ["名前"], ("色", ""))
    {
        isHiding = this["名前"] == "なし";
        if (!isHiding && !StoryAdvPictures.Exists(this["名前"])) throw Fault($"マスターデータに名前{this["名前"]}が登録されていません");
        color = this["色"] == "" ? Color.White : ReadColor(this["色"]);
    }

    public bool isCompletedLoadAsync { get; private set; }

    public void LoadAsync()
    {
        if (isHiding || StoryAdvPictures.Load(this["名前"], player.Object) is not { } load) isCompletedLoadAsync = true;
        else load.OnCompleted((Operation<Asset<Sprite>> done) => (picture, isCompletedLoadAsync) = (done.Success ? done.Result?.AssetObject : null, true));
    }

    protected override void OnRun()
    {
        var steps = new Sequence();
        if (isHiding) steps.Call(() => player.messages.SetMessageType(StoryAdvMessageManager.MessageType.BottomMessage)).Append(player.background.Hide()).Append(player.frames.ShowAll());
        else steps.Call(() => player.messages.SetMessageType(StoryAdvMessageManager.MessageType.MiddeleMessage)).Append(player.frames.SetAllCharacterNotTalking()).Append(player.frames.HideAll()).Wait(4 * Const.spf).Append(player.background.Show(picture, color));
        Play(steps);
    }
}

/// <summary>A picture over everything.</summary>
public sealed class StoryAdvCmdForegroundShow : StoryAdvCmdBase, IStoryAdvCmdLoadAsync
{
    readonly AdventureForegroundMasterData? row;
    Sprite? picture;

    public StoryAdvCmdForegroundShow(StoryAdvCmdSource source) : base(source, ["名前"]) =>
        row = this["名前"] == "なし" ? null : AdventureForegroundMasterData.GetByName(this["名前"]) ?? throw Fault($"マスターデータに名前{this["名前"]}が登録されていません");

    public bool isCompletedLoadAsync { get; private set; }

    public void LoadAsync()
    {
        if (row == null) isCompletedLoadAsync = true;
        else row.LoadAsync(player.Object).OnCompleted((Operation<Asset<Sprite>> done) => (picture, isCompletedLoadAsync) = (done.Success ? done.Result?.AssetObject : null, true));
    }

    protected override void OnRun() => Play(new Sequence().Append(picture == null ? player.foreground.Hide() : player.foreground.Show(picture, Color.White)));
}

/// <summary>The whole screen shakes, darkens, flashes, or loses its colours.</summary>
public sealed class StoryAdvCmdScreenEffect : StoryAdvCmdBase
{
    readonly int count = 1;
    readonly Color? color;

    public StoryAdvCmdScreenEffect(StoryAdvCmdSource source) : base(source, ["名前"], ("値", ""), ("色", ""))
    {
        if (!StoryAdvScreenEffectManager.Knows(this["名前"]))
            throw Fault($"{this["名前"]}の解析に失敗しました。以下の名前から選択してください\nデフォルトマテリアル、グレースケールマテリアル、セピアマテリアル\n画面シェイク、画面暗転、画面フラッシュ、画面バー移動\n");
        // Elsewhere they mean nothing.
        var isFlash = this["名前"] == "画面フラッシュ";
        if (isFlash && this["値"] != "") count = ParseInt("値");
        if ((isFlash || this["名前"] == "画面暗転") && this["色"] != "") color = ReadColor(this["色"]);
    }

    protected override void OnRun() => Play(new Sequence().Append(player.frames.SetAllCharacterNotTalking()).Call(() => player.messages.SetDisplay(false)).Append(player.effects.Play(this["名前"], count, color)));
}
