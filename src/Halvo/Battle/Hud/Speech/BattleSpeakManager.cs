using System;
using System.Collections.Generic;
using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>
/// What fighters say to what happens. Lines wait for their time; a second passes between two balloons, and the side of the screen tells
/// whose man is speaking.
/// </summary>
public sealed partial class BattleSpeakManager : Component, IUiComponent, IPerFrameUpdatableComponent
{
    const float ShowInterval = 1;

    /// <summary>Several causes may ask for the same shout at once; twice within this time it would only stutter.</summary>
    const float ShoutSeconds = 0.5f;
    const int BalloonCapacity = 8, VoiceCapacity = 32, BalloonsPerSide = 2;

    [Layout] BattleSpeakBalloon leftBalloonTemplate = null!;
    [Layout] BattleSpeakBalloon rightBalloonTemplate = null!;

    readonly BattleSpeakBalloon?[] leftBalloons = new BattleSpeakBalloon?[BalloonsPerSide];
    readonly BattleSpeakBalloon?[] rightBalloons = new BattleSpeakBalloon?[BalloonsPerSide];
    readonly PriorityQueue<Entry> balloonQueue = new(BalloonCapacity);
    readonly PriorityQueue<Entry> voiceQueue = new(VoiceCapacity);
    readonly Dictionary<string, double> shouts = [];
    BattleLogic logic = null!;
    Func<bool>? isCovered;
    int nextLeftIndex;
    int nextRightIndex;
    float timeSinceShow;

    public SceneObject sceneObject => Object;

    public bool IsDisposed { get; private set; }

    /// <summary>The lines are found through their own index.</summary>
    /// <param name="players">Who must not be covered.</param>
    /// <param name="isCovered">While something lies over the balloons, their lines wait.</param>
    public void Setup(BattleLogic logic, BattleGamePlayerController? players = null, Camera? eye = null, Func<bool>? isCovered = null) =>
        (this.logic, this.players, this.eye, this.isCovered) = (logic, players, eye, isCovered);

    public void UpdatePerFrame(float deltaTime)
    {
        TryDequeueBalloon(deltaTime);
        TryDequeueVoice();
    }

    public void Dispose()
    {
        IsDisposed = true;
        balloonQueue.Clear();
        voiceQueue.Clear();
        foreach (var balloon in leftBalloons) balloon?.Dispose();
        foreach (var balloon in rightBalloons) balloon?.Dispose();
    }

    void EnqueueBalloon(BattleCoreCharacter? speaker, BattleCharacter.ReactionTriggerType trigger, float delay = 0)
    {
        if (speaker == null) return;
        Enqueue(balloonQueue, new Entry(speaker, trigger, (float)Time.Now + delay));
        TryDequeueBalloon(0);
        TryDequeueVoice();
    }

    void EnqueueVoice(BattleCoreCharacter? speaker, BattleCharacter.ReactionTriggerType trigger, float delay = 0)
    {
        if (speaker != null) Enqueue(voiceQueue, new Entry(speaker, trigger, (float)Time.Now + delay));
    }

    /// <summary>The line that would come first makes room.</summary>
    static void Enqueue(PriorityQueue<Entry> queue, Entry entry)
    {
        if (queue.full) queue.Dequeue();
        queue.Enqueue(entry);
    }

    void TryDequeueBalloon(float elapsed)
    {
        timeSinceShow += elapsed;
        if (timeSinceShow >= ShowInterval && IsDue(balloonQueue) && isCovered?.Invoke() != true) Show(balloonQueue.Dequeue());
        foreach (var balloon in leftBalloons) PerFrameUpdatable.UpdatePerFrame(balloon, elapsed);
        foreach (var balloon in rightBalloons) PerFrameUpdatable.UpdatePerFrame(balloon, elapsed);
    }

    void TryDequeueVoice()
    {
        if (!IsDue(voiceQueue)) return;
        var (speaker, trigger, _) = voiceQueue.Dequeue();
        if (Find(speaker, trigger) is { } line) PlayVoice(line, speaker.id);
    }

    static bool IsDue(PriorityQueue<Entry> queue) => !queue.empty && queue.Peek().time <= Time.Now;

    void Show(Entry entry)
    {
        var (speaker, trigger, _) = entry;
        if (Find(speaker, trigger) is not { } line) return;
        var balloon = logic.IsAlly(speaker) ? Next(leftBalloons, ref nextLeftIndex, leftBalloonTemplate) : Next(rightBalloons, ref nextRightIndex, rightBalloonTemplate);
        PlayVoice(line, line.npcId);
        timeSinceShow = 0;
        balloon.SetWords(line.words);
        // Where no place is left, the line is only heard.
        if (FindPlace(balloon)) balloon.Show(speaker, line.lipSync ?? false, line.faceType);
    }

    BattleSpeakBalloon Next(BattleSpeakBalloon?[] balloons, ref int next, BattleSpeakBalloon template)
    {
        var balloon = balloons[next];
        if (balloon == null)
        {
            balloons[next] = balloon = SceneObject.Instantiate(template, Object);
            balloon.Setup();
        }
        next = (next + 1) % BalloonsPerSide;
        return balloon;
    }

    static NpcBattleReactionMasterData? Find(BattleCoreCharacter speaker, BattleCharacter.ReactionTriggerType trigger) =>
        speaker.npc is { } npc ? NpcBattleReactionMasterData.Find(npc.id, trigger) : null;

    void PlayVoice(NpcBattleReactionMasterData line, long speakerId)
    {
        if (string.IsNullOrEmpty(line.cvName) || shouts.TryGetValue(line.cvName, out var last) && Time.Now - last < ShoutSeconds) return;
        shouts[line.cvName] = Time.Now;
        BaseScene.PlayVoice(line.cvName, speakerId, 1, 0);
    }

    readonly record struct Entry(BattleCoreCharacter speaker, BattleCharacter.ReactionTriggerType triggerType, float time) : IComparable<Entry>
    {
        public int CompareTo(Entry other) => time.CompareTo(other.time);
    }
}
