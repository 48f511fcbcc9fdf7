using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What a member of a room feels, over his head. Others do not speak all the time.</summary>
public sealed class BattleMatchingEmoticion : Component, IUiComponent
{
    const float MinVoiceInterval = 5;

    [Layout] EmoticonAnimationAsset asset = null!;

    EmoticonInstancePool? _pool;
    EmoticonAnimation? _animation;
    double _lastVoicePlayTime = double.MinValue;

    public void Setup() => _pool ??= new EmoticonInstancePool(asset);

    public void Play(EmoticonType type, long userId, int npcId)
    {
        var kind = EmoticonAnimation.GetType(type);
        if (_animation != null && _animation.GetType() != kind)
        {
            _animation.Hide();
            _animation = null;
        }
        _animation ??= _pool?.Get(kind, Object, this);
        if (_animation != null)
        {
            _animation.Object.SetParent(Object);
            _animation.Setup(false, type);
            _animation.Play();
        }
        if (userId != MyUserData.Instance?.user.id && Time.Real - _lastVoicePlayTime < MinVoiceInterval) return;
        _lastVoicePlayTime = Time.Real;
        PlayVoice(npcId, type);
    }

    public static void PlayVoice(int npcId, EmoticonType type)
    {
        if (NpcBattleReactionMasterData.Find(npcId, type.reactionTriggerType) is { cvName: { Length: > 0 } voice }) BaseScene.PlayVoice(voice, npcId);
    }

    protected override void OnDestroy() => _pool?.Dispose();
}
