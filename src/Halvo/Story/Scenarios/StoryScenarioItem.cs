using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A scenario: what is read lies on paper, what is fought on ink and red. Its goals, what it brings, and why it is closed.</summary>
public sealed class StoryScenarioItem : StoryRow<StoryScenarioListData>
{
    static readonly Color ink = Color.Parse("#16121C"), paper = Color.Parse("#FFFBEF"), quietInk = Color.Parse("#5A5068"), quietPaper = Color.Parse("#FF9FB4");

    [Layout] SceneObject scenarioRoot = null!;
    [Layout] SceneObject partitionRoot = null!;
    [Layout] Text partitionText = null!;
    [Layout] ButtonBase scenarioButton = null!;
    [Layout] ButtonBase rewardButton = null!;
    [Layout] Image ground = null!;
    [Layout] Sprite adventureSprite = null!;
    [Layout] Sprite battleSprite = null!;
    [Layout] Sprite bossSprite = null!;

    /// <summary>Fights of events, from no difficulty to the highest.</summary>
    [Layout] Sprite[] difficultySprites = [];
    [Layout] Image enemy = null!;
    [Layout] Sprite enemySprite = null!;
    [Layout] Sprite bossEnemySprite = null!;
    [Layout] SceneObject tellerRoot = null!;
    [Layout] UIMeshPolygon tellerGround = null!;
    [Layout] HeroPortrait teller = null!;
    [Layout] Text subTitle = null!;
    [Layout] Text title = null!;
    [Layout] List<Image> stars = [];
    [Layout] Sprite starSprite = null!;
    [Layout] Sprite emptyStarSprite = null!;
    [Layout] SceneObject clearedImage = null!;
    [Layout] SceneObject newImage = null!;
    [Layout] StoryLockLabel lockLabel = null!;
    [Layout] Image rewardFrame = null!;
    [Layout] Sprite rewardLight = null!;
    [Layout] Sprite rewardDark = null!;
    [Layout] Image reward = null!;
    [Layout] Sprite defaultReward = null!;
    [Layout] SceneObject limitRoot = null!;
    [Layout] Text limitText = null!;

    readonly PictureSlot slot = new();

    public override Vector2 OnUpdateSize() => new(690, data?.partition switch { null => 132, "" => 8, _ => 44 });

    protected internal override void OnDidUpdateData()
    {
        base.OnDidUpdateData();
        var row = data!;
        scenarioRoot.Active = row.partition == null;
        partitionRoot.Active = !string.IsNullOrEmpty(row.partition);
        if (row.partition != null) partitionText.Value = row.partition;
        else Show(row, row.scenario.story);
    }

    protected override void OnDidClearData() => slot.Dispose();

    protected override void OnDestroy()
    {
        slot.Dispose();
        base.OnDestroy();
    }

    void Show(StoryScenarioListData row, IStoryMasterData story)
    {
        var isBattle = story.type == Story.Type.Pve;
        var isBoss = isBattle && story.enemyType == Story.EnemyType.Boss;
        ground.Sprite = !isBattle ? adventureSprite
            : story is EventStoryMasterData { eventStoryEpisodeMasterData: { } episode } ? difficultySprites[(int)episode.difficultyType]
            : isBoss ? bossSprite : battleSprite;
        enemy.Object.Active = isBattle && story.enemyType != null;
        enemy.Sprite = isBoss ? bossEnemySprite : enemySprite;
        title.Value = story.title;
        title.Color = isBattle ? paper : ink;
        subTitle.Value = row.subTitle ?? $"シナリオ{story.scenarioNumber} {(isBattle ? "ソロバトル" : "アドベンチャー")}";
        subTitle.Color = isBattle ? quietPaper : quietInk;
        newImage.Active = row.scenario.isNewScenario;
        clearedImage.Active = row.scenario.isClearedScenario && row.subTitle == null;
        lockLabel.Show(row.scenario.isPlayableScenario ? null : row.lockMessage);
        scenarioButton.SetInteractable(row.scenario.isPlayableScenario);
        ShowTeller(story as FactionStoryMasterData);
        ShowGoals(row.challengeInfo, story, isBattle);
        ShowReward(row, story, isBattle);
    }

    /// <summary>What a faction tells shows its colour and somebody of its people.</summary>
    void ShowTeller(FactionStoryMasterData? story)
    {
        tellerRoot.Active = story != null;
        if (story == null) return;
        tellerGround.Color = FactionData.IsValidId(story.factionId) ? FactionData.GetToneColor(story.factionId) : quietInk;
        teller.Person.SetupByNpcId(story.npcId).OnCompleted(load =>
        {
            if (load.Success && !this.IsGone()) teller.Person.eyeTweenType = CharacterImageBase.EyeTweenType.Stoped;
        });
    }

    void ShowGoals(ChallengeInfoData? goals, IStoryMasterData story, bool isBattle)
    {
        var total = goals == null ? 0 : isBattle ? 3 : story.firstChallengeData != null ? 1 : 0;
        bool[] reached = [goals is { isFirstChallengeCleared: true }, goals is { isSecondChallengeCleared: true }, goals is { isThirdChallengeCleared: true }];
        var count = 0;
        foreach (var goal in reached) count += goal ? 1 : 0;
        for (var i = 0; i < stars.Count; i++)
        {
            stars[i].Object.Active = i < total;
            stars[i].Sprite = i < count ? starSprite : emptyStarSprite;
        }
        limitRoot.Active = isBattle && goals != null && data!.scenario.isPlayableScenario;
        if (goals != null) limitText.Value = goals.isUnlimitedRewardCount ? "報酬 何度でも" : goals.canGetReward ? $"報酬 あと{goals.dailyRewardCount}回" : "本日終了";
    }

    void ShowReward(StoryScenarioListData row, IStoryMasterData story, bool isBattle)
    {
        rewardButton.Object.Active = row.challengeInfo == null || isBattle || story.firstChallengeData != null;
        rewardButton.SetInteractable(!row.isRewardClosed);
        rewardFrame.Sprite = isBattle ? rewardDark : rewardLight;
        reward.Sprite = defaultReward;
        if (FindBestSoul(story) is not { } soul) return;
        slot.Load(token => soul.LoadThumbnailAsync(reward.Object, token), sprite =>
        {
            if (sprite != null && data == row) reward.Sprite = sprite;
        });
    }

    /// <summary>The most valuable soul that the quest can bring; of equal ones the first.</summary>
    static ProductData? FindBestSoul(IStoryMasterData story)
    {
        if (story.type != Story.Type.Pve || story is EventStoryMasterData || story.questId is not { } quest) return null;
        (ProductData? Best, int Grade) found = (null, 0);
        foreach (var row in StoryDrops.GetNormal(quest).Concat(StoryDrops.GetRare(quest)).Where(static row => row.productType == Product.Type.Soul))
            if (SoulData.Get(row.productNumber) is { } soul && soul.grade > found.Grade) found = (new ProductData(row.productType, row.productNumber), soul.grade);
        return found.Best;
    }

    [Layout]
    void OnClickScenario()
    {
        if (data is { partition: null, scenario.isPlayableScenario: true }) data.onClick(data);
    }

    [Layout] void OnClickReward() => data?.onClickReward(data);
}
