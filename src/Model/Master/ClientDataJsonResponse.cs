using System.Collections.Generic;
using System.Linq;
using System.Reflection;
using Ardun.Data;

namespace Halvo.Models.Data;

/// <summary>The master-data document: global values, then one list for each master table in the order of loading.</summary>
public class ClientDataJsonResponse
{
    public int version { get; set; }
    public List<int> firstSelectableCharacterMasterIds { get; set; }
    public List<int> phaseWarPeriodTimeOfDates { get; set; }
    public int phaseWarPeriodMin { get; set; }
    public List<int> phaseWarDominanceLabelPercentageList { get; set; }
    public List<ShopAgeAuthTypeLimitAmountData> shopAgeAuthTypeLimitAmounts { get; set; }
    public List<Skill.EffectType> additionalAttackableSkillEffectTypes { get; set; }
    public int mvpAdditionalRewardPercentage { get; set; }
    public int mvpCategoryAdditionalRewardPercentage { get; set; }
    public string officialTwitterUrl { get; set; }
    public string strategyWikiUrl { get; set; }
    public string rubyDescription { get; set; }

    public List<ConstData> constants { get; set; }
    public List<FactionData> factions { get; set; }
    public List<StageData> stages { get; set; }
    public List<StageBackgroundData> stageBackgrounds { get; set; }
    public List<StageInitialPositionData> stageInitialPositions { get; set; }
    public List<JobData> jobs { get; set; }
    public List<CharacterMasterData> characterMasters { get; set; }
    public List<StampData> stamps { get; set; }
    public List<ErrorData> errors { get; set; }
    public List<SkillData> skills { get; set; }
    public List<SkillMotionEffectSetData> skillMotionEffectSets { get; set; }
    public List<SkillMotionEffectData> skillMotionEffects { get; set; }
    public List<SkillMotionCommonEffectData> skillMotionCommonEffects { get; set; }
    public List<SkillMotionPatternData> skillMotionPatterns { get; set; }
    public List<SkillEffectMasterData> skillEffectMasters { get; set; }
    public List<SkillEffectRangeMasterData> skillEffectRangeMasters { get; set; }
    public List<SkillLevelMasterData> skillLevelMasters { get; set; }
    public List<SkillEffectLabelMasterData> skillEffectLabelMasters { get; set; }
    public List<SkillEffectTypeMasterData> skillEffectTypeMasters { get; set; }
    public List<HeaderContentMinimumData> headerContents { get; set; }
    public List<NpcData> npcs { get; set; }
    public List<NpcFacialExpressionData> npcFacialExpressions { get; set; }
    public List<BattleItemData> battleItems { get; set; }
    public List<BattleItemGradeMasterData> battleItemGradeMasters { get; set; }
    public List<BattleItemLevelGrowthValueData> battleItemLevelGrowthValues { get; set; }
    public List<BattleItemParamGrowthValueData> battleItemParamGrowthValues { get; set; }
    public List<ExchangeStoneToCoinData> exchangeStoneToCoins { get; set; }
    public List<ShopProductMultiData> shopProductMultis { get; set; }
    public List<ShopProductContentData> shopProductContents { get; set; }
    public List<ItemData> items { get; set; }
    public List<CollectionData> collections { get; set; }
    public List<CollectionPartsData> collectionPartsList { get; set; }
    public List<CollectionIncentiveData> collectionIncentives { get; set; }
    public List<CollectionCardTermData> collectionCardTerms { get; set; }
    public List<CollectionCardData> collectionCards { get; set; }
    public List<GachaData> gachas { get; set; }
    public List<ColorData> colors { get; set; }
    public List<MovingRangeData> movingRanges { get; set; }
    public List<EnemyMasterData> enemyMasters { get; set; }
    public List<EnemyVisualMasterData> enemyVisualMasters { get; set; }
    public List<AreaData> areas { get; set; }
    public List<SpotData> spots { get; set; }
    public List<SpotGradeMasterData> spotGradeMasters { get; set; }
    public List<SpotLevelMasterData> spotLevelMasters { get; set; }
    public List<SoulData> souls { get; set; }
    public List<GrowthTreeMasterData> growthTreeMasters { get; set; }
    public List<LimitBreakLevelMasterData> limitBreakLevelMasters { get; set; }
    public List<UserSymbolMasterData> userSymbolMasters { get; set; }
    public List<TeamSymbolMasterData> teamSymbolMasters { get; set; }
    public List<NpcWordsMasterData> npcWordsMasters { get; set; }
    public List<AvatarMasterData> avatarMasters { get; set; }
    public List<GameStoryEpisodeMasterData> gameStoryEpisodeMasters { get; set; }
    public List<GameStoryMasterData> gameStoryMasters { get; set; }
    public List<GameStoryChallengeMasterData> gameStoryChallengeMasters { get; set; }
    public List<CharacterStoryEpisodeMasterData> characterStoryEpisodeMasters { get; set; }
    public List<CharacterStoryMasterData> characterStoryMasters { get; set; }
    public List<CharacterStoryChallengeMasterData> characterStoryChallengeMasters { get; set; }
    public List<EventCharacterStoryDisplayMasterData> eventCharacterStoryDisplayMasters { get; set; }
    public List<EventStoryEpisodeMasterData> eventStoryEpisodeMasters { get; set; }
    public List<EventStoryMasterData> eventStoryMasters { get; set; }
    public List<EventStoryChallengeMasterData> eventStoryChallengeMasters { get; set; }
    public List<FactionStoryEpisodeMasterData> factionStoryEpisodeMasters { get; set; }
    public List<FactionStoryMasterData> factionStoryMasters { get; set; }
    public List<FactionStoryChallengeMasterData> factionStoryChallengeMasters { get; set; }
    public List<NpcBattleReactionMasterData> npcBattleReactionMasters { get; set; }
    public List<WeeklyScoreRankingRewardSectionData> weeklyScoreRankingRewardSections { get; set; }
    public List<WeeklyScoreRankingRewardSectionProductData> weeklyScoreRankingRewardSectionProducts { get; set; }
    public List<SeasonMeritPointRankingRewardSectionData> seasonMeritPointRankingRewardSections { get; set; }
    public List<SeasonMeritPointRankingRewardSectionProductData> seasonMeritPointRankingRewardSectionProducts { get; set; }
    public List<DevoteRubyRewardMasterData> devoteRubyRewardMasters { get; set; }
    public List<DropItemProductData> dropItemProducts { get; set; }
    public List<QuestDropItemMasterData> questDropItemMasters { get; set; }
    public List<QuestEnemyDropItemMasterData> questEnemyDropItemMasters { get; set; }
    public List<AdventureCharacterMasterData> adventureCharacterMasters { get; set; }
    public List<AdventureCharacterVoiceMasterData> adventureCharacterVoiceMasters { get; set; }
    public List<AdventureBackgroundMasterData> adventureBackgroundMasters { get; set; }
    public List<AdventureBgmMasterData> adventureBgmMasters { get; set; }
    public List<AdventureForegroundMasterData> adventureForegroundMasters { get; set; }
    public List<AdventureSeMasterData> adventureSeMasters { get; set; }
    public List<AdventureFrameSetMasterData> adventureFrameSetMasters { get; set; }
    public List<AdventureFrameMasterData> adventureFrameMasters { get; set; }
    public List<AdventureEmoticonMasterData> adventureEmoticonMasters { get; set; }
    public List<PassiveEffectMasterData> passiveEffectMasters { get; set; }
    public List<PassiveEffectLevelMasterData> passiveEffectLevelMasters { get; set; }
    public List<PassiveEffectLabelMasterData> passiveEffectLabelMasters { get; set; }
    public List<BattleItemPassiveEffectSetData> battleItemPassiveEffectSets { get; set; }
    public List<BattleItemPassiveEffectUnlockData> battleItemPassiveEffectUnlocks { get; set; }
    public List<HelpData> helps { get; set; }
    public List<AgreementData> agreements { get; set; }
    public List<ArenaRankMasterData> arenaRankMasters { get; set; }
    public List<ArenaRankRewardSectionData> arenaRankRewardSections { get; set; }
    public List<ArenaRankRewardSectionProductData> arenaRankRewardSectionProducts { get; set; }
    public List<MarketItemLargeData> marketItems { get; set; }
    public List<BannerData> banners { get; set; }
    public List<SkillCharacterBonusMasterData> skillCharacterBonusMasters { get; set; }
    public List<TaleMasterData> taleMasters { get; set; }
    public List<TipMasterData> tipMasters { get; set; }
    public List<SpotMeshMasterData> spotMeshMasters { get; set; }
    public List<EventMasterData> eventMasters { get; set; }
    public List<EventMissionMasterData> eventMissionMasters { get; set; }
    public List<EventGachaMasterData> eventGachaMasters { get; set; }
    public List<EventCollectionMasterData> eventCollectionMasters { get; set; }
    public List<EventLoginBonusMasterData> eventLoginBonusMasters { get; set; }

    /// <summary>The lists that become tables, in document order.</summary>
    public static readonly IReadOnlyList<PropertyInfo> Tables = typeof(ClientDataJsonResponse).GetProperties()
        .SkipWhile(p => p.Name != nameof(constants))
        .ToList();

    /// <summary>Hands the values outside the tables to <see cref="MasterData"/>.</summary>
    public void SetGlobalValues()
    {
        MasterData.firstSelectableCharacterMasterIds = firstSelectableCharacterMasterIds;
        MasterData.phaseWarDominanceLabelPercentageList = phaseWarDominanceLabelPercentageList;
        MasterData.shopAgeAuthTypeLimitAmounts = shopAgeAuthTypeLimitAmounts;
        MasterData.additionalAttackableSkillEffectTypes = additionalAttackableSkillEffectTypes;
        MasterData.mvpAdditionalRewardPercentage = mvpAdditionalRewardPercentage;
        MasterData.mvpCategoryAdditionalRewardPercentage = mvpCategoryAdditionalRewardPercentage;
        MasterData.officialTwitterUrl = officialTwitterUrl;
        MasterData.strategyWikiUrl = strategyWikiUrl;
        MasterData.rubyDescription = rubyDescription;
    }

    /// <summary>Fills the master database. Keyed tables are refilled in place, plain ones made anew.</summary>
    public void SetGameDb()
    {
        foreach (var table in Tables)
        {
            var row = table.PropertyType.GetGenericArguments()[0];
            var fill = typeof(IUnique<int>).IsAssignableFrom(row) ? nameof(FillKeyed)
                : typeof(IUnique<long>).IsAssignableFrom(row) ? nameof(FillKeyedLong)
                : nameof(FillPlain);
            typeof(ClientDataJsonResponse).GetMethod(fill, BindingFlags.Static | BindingFlags.NonPublic)!
                .MakeGenericMethod(row).Invoke(null, BindingFlags.DoNotWrapExceptions, null, [table.GetValue(this)], null);
        }
        MasterData.OnReplaced();
    }

    private static void FillKeyed<TRow>(List<TRow>? rows) where TRow : class, IUnique<int> => (rows ?? []).CreateTable();

    private static void FillKeyedLong<TRow>(List<TRow>? rows) where TRow : class, IUnique<long> => (rows ?? []).CreateTableLong();

    internal static void FillPlain<TRow>(List<TRow>? rows) where TRow : class
    {
        GameDb.DropTable<TRow>();
        GameDb.CreateTable<TRow>().InsertRange(rows ?? []);
    }
}
