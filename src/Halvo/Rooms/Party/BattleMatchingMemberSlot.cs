using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Somebody of the party in his window, and why he cannot fight if his deck is not full.</summary>
public sealed class BattleMatchingMemberSlot : BaseScript
{
    [Layout] CharacterImage characterImage = null!;
    [Layout] AvatarPlace avatar = null!;
    [Layout] SceneObject alert = null!;
    [Layout] Text characterName = null!;
    [Layout] Text job = null!;
    [Layout] Text level = null!;
    [Layout] Text role = null!;

    CharacterLargeData? _character;

    public bool isDressing => Object.Active && avatar.isLoading;

    /// <returns>Whether he can fight.</returns>
    public bool Setup(CharacterLargeData character)
    {
        _character = character;
        var master = character.characterMaster!;
        var canFight = MyUserData.DeckLegalCheck(character) != null;
        alert.Active = !canFight;
        characterImage.SetupPoster(master, master.GetColour());
        characterName.Value = master.npc?.name ?? "";
        job.Value = JobData.GetName(master.jobId);
        level.Value = $"Lv.{character.level}";
        avatar.Show(character);
        return canFight;
    }

    public void ShowRole((string Name, bool IsLoud) role) => (this.role.Value, this.role.Color) = (role.Name, role.IsLoud ? HouseColours.Yellow : Const.HalvoWhite);

    /// <summary>Who is tired hangs his head.</summary>
    public void UpdateTiredness()
    {
        if (_character == null || avatar.avatar is not { } figure) return;
        var isDying = _character.GetCurrentTirednessHp(DateTimeUtil.Now) < _character.hp / 2;
        // The figure stays when somebody else puts on its clothes.
        if (isDying == figure.isDying) return;
        figure.isDying = isDying;
        figure.PlayIdleAnimation(withCharacterIdle: true);
    }

    /// <summary>Avatars are seen even while their canvas is not.</summary>
    public void ShowAvatar(bool isShown) => avatar.Object.Active = isShown;
}
