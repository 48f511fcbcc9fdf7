namespace Halvo;

public static partial class SoundData
{
    public enum Bgm
    {
        None = 0,
        MainTheme = 1,
        MyPage = 2,
        Matching = 5,
        Shop = 6,
        Gacha = 7,
        Collection = 8,
        Cafe = 9,
        ArenaTop = 10,
        Faction1 = 21,
        Faction2 = 22,
        Faction3 = 23,
        Faction4 = 24,
        Faction5 = 25,
    }

    public enum ButtonSe
    {
        None = 0,
        BasicButton = 1,
        Cancel = 2,
        Ok = 3,
        OnOff = 4,
        ChangeScene = 6,
        Back = 10,
        Banner = 13,
        ScrollArrow = 14,
        Icon = 15,
        Toggle = 23,
        TapToStart = 25,
    }

    public enum CommonSe
    {
        None = 0,
        DrawLine = 7,
        PopupOpen = 8,
        PopupClose = 9,
        GetCoin = 11,
        GetStone = 12,
        SlideIn = 26,
        SlideOut = 27,
        CountUp = 29,
        Message = 117,
        LeaderSubLeaderChanged = 120,
        TalkButtonShow = 122,
        VsShow = 123,
        BannerNext = 125,
    }

    public enum GachaSe
    {
        None = 0,
        GachaMenu = 36,
        GachaSkillDeal = 37,
        GachaSkillShuflle = 38,
        GachaSkillFall = 39,
        GachaSkillLeave = 40,
        GachaSkillChange = 41,
        GachaSkillGood = 42,
        GachaSkillGreat = 43,
        GachaSkillNice = 44,
        GachaSkillMarvelous = 45,
        GachaSkillList = 46,
        GachaGearTitle = 47,
        GachaGearDarts = 48,
        GachaGearPlay = 49,
        GachaGearPull = 51,
        GachaGearArrow = 52,
        GachaGearLowRarity = 10041,
        GachaGearMediumRarity = 10042,
        GachaGearHighRarity = 10043,
        GachaSkillLowRarity = 10044,
        GachaSkillMediumRarity = 10045,
        GachaSkillHighRarity = 10046,
    }

    public enum SkillGearItemSe
    {
        None = 0,
        DeckCardOn = 17,
        DeckCardOff = 18,
        DeckCardOffAll = 19,
        SkillLevelUp = 10032,
        GearLevelUp = 10033,
        AbilityUp = 10034,
        GetSkill = 10035,
        LimitBreak = 10036,
        GetItem = 10037,
        EarnReward = 10038,
    }

    public enum FactionNotifySe
    {
        None = 0,
        Ranking = 31,
        TermStart = 32,
        TermEnd = 33,
        PhaseStart = 34,
        PhaseEnd = 35,
        PhaseWin = 10039,
        PhaseLose = 10040,
    }
}
