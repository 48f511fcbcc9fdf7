/*
 * Turns the shared settings into a quest or a battle between players, and watches over the battle
 * that runs. The Start methods build a request and hand a coroutine to Begin, which keeps one at a
 * time; UpdatePerFrame moves it on, so nothing starts unless that is called regularly. The
 * coroutines ask the developer server, wait for its answer and for any change of screens, then
 * open the BattleScene. FillTables has to succeed first, as the requests need the logged-in user
 * and the quests come from its tables.
 */
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Keeps the developer's settings, turns them into battles and sees that they hold while one is fought.</summary>
public sealed class DebugBattleStarter
{
    const float AskEvery = 0.5f, EmoticonEvery = 8;

    /// <summary>The devices of a test come one after the other.</summary>
    const int MeetingSeconds = 15;

    UserCoroutine? _start;
    /// <summary>
    /// Starts at 0, so the first emoticon doesn't wait for the interval.
    /// </summary>
    double _nextEmoticon;

    public DebugBattleStartConfig config { get; } = new();

    /// <summary>Taps for the player in battles between players, which have no automatic play of their own.</summary>
    public bool isAutomatic { get; set; }

    /// <summary>A battle is being brought about; others join, or the server is asked.</summary>
    public bool isStarting => _start != null;

    static SceneManager Scenes => Managers.Get<SceneManager>();

    /// <returns>False as long as nobody is logged in.</returns>
    public bool FillTables()
    {
        if (MyUserData.Instance == null) return false;
        // The entry for id 0 goes in before all others, so a table that isn't empty was filled
        // before. This lets each window call the method without doubling the rows.
        if (config.characterMasterIdTable.Count > 0) return true;
        config.characterNameTable.Add("おまかせ");
        config.characterMasterIdTable.Add(0);
        foreach (var character in MasterData.charactermasters)
        {
            // Names and ids must grow together, since the windows pair them by index. A character
            // without an npc gets an empty name rather than being left out.
            config.characterNameTable.Add(character.npc?.name ?? "");
            config.characterMasterIdTable.Add(character.id);
        }
        config.gameStoryMasterData.AddRange(MasterData.gamestorymasters);
        config.characterStoryMasterData.AddRange(MasterData.characterstorymasters);
        config.eventStoryMasterData.AddRange(MasterData.eventstorymasters);
        config.eventMasterData.AddRange(MasterData.eventmasters);
        return true;
    }

    public void StartQuest()
    {
        if (FindQuest() is { } quest) Begin(CoStartQuest(quest));
        else Debug.LogWarning("この設定に合うクエストはありません。");
    }

    /// <summary>Against computer players, and with everybody who joins in time.</summary>
    public void StartMeeting(bool isArena)
    {
        // Only the first of the player's characters is lent here, while all six ids go into
        // "computers", with the zeros kept so that each id stays in its position.
        var wish = Wish(isArena, config.joinWait, characters: 1);
        wish["computers"] = config.myCharacterMasterIds.Concat(config.enemyCharacterMasterIds).Select(static id => (object?)(long)id).ToList();
        wish["place"] = 0;
        // For a random order the key is left out altogether; otherwise it is true for First and
        // false for Second.
        if (config.orderSequence.value != DebugBattleStartConfig.OrderSequence.Random) wish["first"] = config.orderSequence.value == DebugBattleStartConfig.OrderSequence.First;
        Begin(CoStartMeeting(wish, isArena));
    }

    /// <summary>Each device in its role.</summary>
    public void StartTest(bool isArena)
    {
        var wish = Wish(isArena, MeetingSeconds, characters: 3);
        // The role's number is the place, A as 0 up to F as 5, so two devices with the same role
        // would ask for the same place.
        wish["place"] = (int)config.multiUserRole.value;
        isAutomatic = true;
        Begin(CoStartMeeting(wish, isArena));
    }

    /// <summary>With whoever else does the same; those who come are sent to both sides in turn.</summary>
    public void StartAny(bool isArena) => Begin(CoStartMeeting(Wish(isArena, MeetingSeconds, characters: 3), isArena));

    public void UpdatePerFrame()
    {
        // A coroutine that has ended is dropped here, which makes isStarting false and lets Begin
        // accept the next one. With none running, the comparison is null against false and does
        // nothing.
        if (_start?.MoveNext() == false) _start = null;
        // Goes on only with a battle whose logic exists and isn't settled yet.
        if (BoardReader.Battle is not { logic: { isSettled: false } logic } master) return;
        Force(master, logic);
        if (config.autoEmoticonEnabled && logic.battleType == Battle.Type.Gvg && Time.Now > _nextEmoticon) ShowEmoticon(master);
    }

    void Begin(IEnumerator start)
    {
        // A refused start is dropped, not queued. The coroutine's body hasn't run by then, so no
        // request has been sent.
        if (isStarting || Scenes.isChanging || BattleScene.instance != null) return;
        _start = new UserCoroutine(start);
    }

    /// <summary>A random one among those that fit.</summary>
    int? FindQuest()
    {
        var (episode, scenario) = (config.pveEpisodeIndex.value, config.pveScenarioIndex.value);
        var rows = config.pveStoryType.value switch
        {
            DebugBattleStartConfig.StoryType.EventStory => config.eventStoryMasterData.Where(row => IsWanted(row.eventStoryEpisodeMasterId, episode, config.storyEvent, 10)).Cast<StoryMaster>(),
            DebugBattleStartConfig.StoryType.CharacterStory => config.characterStoryMasterData.Where(row => IsWanted(row.characterStoryEpisodeSeriesId, episode, config.storyCharacter, 100)),
            _ => config.gameStoryMasterData.Where(row => !row.IsTutorial() && (episode == 0 || row.gameStoryEpisodeMasterId == episode)),
        };
        // The scenario counts only together with an episode. With the first settings, episode 0
        // and scenario 1, every game story quest outside the tutorial can come up. Rows without a
        // quest are dropped.
        var quests = rows.Where(row => row.questId > 0 && (episode == 0 || scenario == 0 || row.scenarioNumber == scenario)).Select(static row => row.questId).ToList();
        return quests.Count > 0 ? quests[Rng.Range(0, quests.Count)] : null;
    }

    /// <summary>
    /// The id holds owner and episode in one number. With factor 10, 123 is episode 3 of event 12;
    /// with factor 100, 705 is episode 5 of character 7. No owner or episode 0 lets any pass.
    /// </summary>
    static bool IsWanted(int id, int episode, int? owner, int factor) => (owner == null || id / factor == owner) && (episode == 0 || id % factor == episode);

    IEnumerator CoStartQuest(int quest)
    {
        var party = config.myCharacterMasterIds.Where(static id => id > 0).ToList();
        var call = DeveloperServer.Post("lend", Loan(party));
        while (!call.Done || Scenes.isChanging) yield return null;
        // Here the answer only says whether the loan was accepted; the quest to open is the one
        // chosen before. After a refusal, which ReadId logs, no screen changes.
        if (DeveloperServer.ReadId(call) != null) Scenes.ChangeScene<BattleScene>(new BattleScene.SceneParam(quest, MyUserData.LoadCharacterHistory(MyUserData.CharacterDeckHistoryKey.LastUse)));
    }

    IEnumerator CoStartMeeting(Dictionary<string, object?> wish, bool isArena)
    {
        long battle = 0;
        // An answer of 0 means that there is no battle yet: the same wish, with the same seed, is
        // sent again after half a second. Any other number ends the loop without that pause, and a
        // refusal ends the whole start.
        while (battle == 0)
        {
            var call = DeveloperServer.Post("meet", wish);
            while (!call.Done) yield return null;
            if (DeveloperServer.ReadId(call) is not { } answer) yield break;
            battle = answer;
            for (var until = Time.Now + AskEvery; battle == 0 && Time.Now < until;) yield return null;
        }
        var line = HalvoMultiplayerServiceManager.Instance.ConnectAsync();
        // A change of screens that runs just now would refuse this one.
        while (!line.IsCompleted || Scenes.isChanging) yield return null;
        Scenes.ChangeScene<BattleScene>(new BattleScene.SceneParam(
            battle, Battle.BattleStatus.PrepareBeforeLoadingCompleted, isArena ? BattleScene.GvgType.Arena : BattleScene.GvgType.Gvg, isResume: false, null));
    }

    Dictionary<string, object?> Wish(bool isArena, float seconds, int characters)
    {
        var wish = Loan(config.myCharacterMasterIds.Take(characters).Where(static id => id > 0).ToList());
        (wish["arena"], wish["seconds"]) = (isArena, (int)seconds);
        return wish;
    }

    /// <summary>
    /// What each request carries, whatever kind of battle it is for. The user must be logged in, or
    /// reading the id throws.
    /// </summary>
    Dictionary<string, object?> Loan(List<int> characters) => new()
    {
        ["user"] = MyUserData.Instance!.user.id,
        ["characters"] = characters.ConvertAll(static id => (object?)(long)id),
        ["level"] = config.level.value,
        ["best_gear"] = config.gearLevel.value == DebugBattleStartConfig.GearLevel.Max,
        ["endless"] = config.inInfiniteBattle.value,
        ["seed"] = Rng.Range(1, int.MaxValue),
    };

    void Force(BattleGameMaster master, BattleLogic logic)
    {
        // Acts only in the player's own turn, and leaves everything alone on Default.
        if (config.autoPlay.value == DebugBattleStartConfig.AutoPlayState.Default || !logic.IsInMyOrderTime()) return;
        var wanted = config.autoPlay.value == DebugBattleStartConfig.AutoPlayState.ForceFullAuto;
        // The button is pressed only if the state differs from the wanted one. As this runs with
        // each update, a change made by hand during the turn is turned back.
        if (logic.battleType == Battle.Type.Pve && logic.autoPlayEnabled != wanted) master.actionButtonWindow.NotifyAutoButtonClick(wanted);
    }

    void ShowEmoticon(BattleGameMaster master)
    {
        _nextEmoticon = Time.Now + EmoticonEvery;
        var types = EmoticonType.multiPlayerTypesForBattle.ToList();
        master.emoticonController.Send(types[Rng.Range(0, types.Count)].name);
    }
}
