using Engine;

namespace Halvo;

/// <summary>Every free place says that it waits, with dots that come and go.</summary>
public sealed class ArenaMatchingConnectingManager : BaseScript
{
    const float StepSeconds = 0.5f;

    static readonly string[] loopText = ["", "・", "・・", "・・・"];

    [Layout] Text[] mainTexts = [];
    [Layout] Text[] texts = [];

    float _waited;
    int _textIndex;

    /// <summary>The last place that is taken.</summary>
    public int showIndex { get; set; }

    protected override void OnUpdate()
    {
        if ((_waited += Time.Delta) < StepSeconds) return;
        _waited = 0;
        _textIndex = (_textIndex + 1) % loopText.Length;
        for (var i = 0; i < texts.Length; i++)
        {
            texts[i].Value = i > showIndex ? loopText[_textIndex] : "";
            mainTexts[i].Value = i > showIndex ? "挑戦者を待っています" : "";
        }
    }
}
