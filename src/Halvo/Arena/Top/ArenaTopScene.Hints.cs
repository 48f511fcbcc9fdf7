using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Whoever comes back beaten hears what would have helped, with the way there, and can try again at once.</summary>
public sealed partial class ArenaTopScene
{
    const string HintWords = "arena_lost";

    ArenaFight? _lastFight;

    ArenaHint.Kind Hint => ArenaHint.Find(_lastFight!, MyUserData.Instance!);

    static NpcWordsMasterData HintLine(ArenaHint.Kind hint) => NpcWordsMasterData.GetData(HintWords, situationNumber: (int)hint);

    void TakeLastFight()
    {
        _lastFight = _isFromBattle && sceneManager.IsStateRegistered<ArenaFight>() ? sceneManager.GetState<ArenaFight>() : null;
        sceneManager.UnregisterState<ArenaFight>();
        hintButton.Object.Active = false;
    }

    void ShowHint()
    {
        if (_lastFight?.result != Battle.ResultType.Lose || _mode != Mode.Top || MyPageMapScene.IsArenaClosedNow()) return;
        var hint = Hint;
        SetSerif([HintLine(hint)]);
        entryCall.Value = "もう一度、いざ勝負！";
        hintButton.text = hint switch
        {
            ArenaHint.Kind.Gear => "装備へ",
            ArenaHint.Kind.Level => "成長マップへ",
            ArenaHint.Kind.Practice => "ストーリーへ",
            _ => "デッキへ",
        };
        hintButton.Object.Active = true;
    }

    [Layout]
    void OnClickHint()
    {
        switch (Hint)
        {
            case ArenaHint.Kind.Gear: sceneManager.ChangeScene<CharaTopScene>("Gear"); break;
            case ArenaHint.Kind.Level when _lastFight!.hero is { } hero: sceneManager.ChangeScene<CharaTopScene>(new CharaTopScene.GrowthTreeParam(hero.characterMasterId)); break;
            case ArenaHint.Kind.Practice: sceneManager.ChangeScene<StoryTopScene>(); break;
            default: sceneManager.ChangeScene<CharaTopScene>("Skill"); break;
        }
    }
}
