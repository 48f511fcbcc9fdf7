using System;
using Engine;

namespace Halvo;

/// <summary>A short show over the present screen. A tap goes to its last picture, another one ends it.</summary>
public abstract class CollectionShowScene : SceneRoot
{
    [Layout] protected CompositionView _animation = null!;

    Action? onComplete;
    bool isOver;

    /// <summary>The frame of the finished picture, and the last frames.</summary>
    protected abstract (int Result, int End) Frames { get; }

    public override void StartScene()
    {
        base.StartScene();
        isOver = false;
        _animation.Play("start", OnComplete);
    }

    /// <summary>It goes by itself.</summary>
    public override bool TryClose()
    {
        OnClickSkip();
        return true;
    }

    [Layout]
    public void OnClickSkip()
    {
        if (isOver || _animation.currentFrame >= Frames.End) return;
        _animation.Play(_animation.currentFrame < Frames.Result ? "skip" : "end", OnComplete);
    }

    /// <summary>Whoever asks while another show runs has his turn at once, without one of his own.</summary>
    protected static void Open<T>(SceneManager sceneManager, object param, Action onComplete) where T : CollectionShowScene
    {
        if (sceneManager.GetActiveScene<T>() != null)
        {
            onComplete();
            return;
        }
        var loading = new ShieldObject(ShieldObject.Type.Clear);
        sceneManager.AddScene<T>(loading.Dispose, new Param(param, onComplete));
    }

    protected T Take<T>(object sceneParam)
    {
        var param = (Param)sceneParam;
        onComplete = param.onComplete;
        return (T)param.content;
    }

    protected abstract void Remove();

    void OnComplete()
    {
        if (isOver) return;
        isOver = true;
        Remove();
        onComplete?.Invoke();
    }

    sealed record Param(object content, Action onComplete);
}
