using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The sign that shows the end of every scenario. A window places it and gives it its ways on.</summary>
public sealed class StoryResultBase : BaseScript
{
    [Layout] BattlePveResultManager manager = null!;

    /// <summary>Who has won cheers at its sides.</summary>
    [Layout] AvatarPlace[] winners = [];

    public StoryResultBaseParam? param { get; private set; }

    public void Setup(StoryResultBaseParam param)
    {
        this.param = param;
        Object.Active = true;
        var party = MyUserData.Instance?.GetLastUseCharacters() ?? [];
        for (var i = 0; i < winners.Length; i++) winners[i].Show(i < party.Count ? party[i] : null);
        manager.Setup(this, param);
        manager.Play();
    }

    public void OnClickOkButton() => param?.onClickOkButton?.Invoke(param);

    public void OnClickRetryButton() => param?.onClickRetryButton?.Invoke();

    public void OnClickNextButton() => param?.onClickNextButton?.Invoke();

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var winner in winners) winner.onLoaded += static avatar => avatar.PlayEmoticon(new EmoticonType(EmoticonType.MultiPlayerId.Nice));
    }

    protected override void OnUpdate() => PerFrameUpdatable.UpdatePerFrame(manager, Time.Delta);
}
