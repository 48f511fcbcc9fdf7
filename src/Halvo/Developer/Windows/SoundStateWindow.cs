/*
 * Shows the channels and the clips of the sound manager in two tables, filled anew on each update,
 * and sets its three volumes by sliders. The sliders stand in decibels, the manager's volumes do
 * not, so values are converted in both directions. ReadVolumes brings the sliders to the manager's
 * values before UpdateWindow writes them back; without that, opening the window would change the
 * volumes.
 */
using System.Globalization;
using System.Linq;

namespace Halvo;

/// <summary>What sounds, how loud, and what is kept ready. While it is open, its sliders rule the volumes.</summary>
public sealed class SoundStateWindow : DebugUiWindow
{
    const int ClipRows = 9;

    readonly SoundManager _soundManager;
    readonly DebugUiTable _channelTable, _clipTable;
    readonly DebugUiText _clipCacheText = new("", 12, 400, 16, false, false);
    readonly string[] _seVoiceHeaderTexts;
    readonly DebugUiSlider _bgmVolume = Volume("Bgm"), _seVolume = Volume("Se"), _voiceVolume = Volume("Voice");
    (int Used, int Size) _shownCache = (-1, -1);

    public SoundStateWindow(DebugUiManager uiManager, SoundManager soundManager) : base(uiManager, "Sound")
    {
        _soundManager = soundManager;
        lineSpace = 10;
        AddChildAuto(new DebugUiMenu(109, 44, DebugUiMenu.Direction.Right, "")
            .AddItem("Bgm停止", () => soundManager.StopBgm())
            .AddItem("Se停止", soundManager.StopAllSe)
            .AddItem("ループSe停止", soundManager.StopAllLoopSe)
            .AddItem("ボイス停止", soundManager.StopAllVoice)
            .AddItem("全停止", () => soundManager.StopAll())
            .AddItem("不使用破棄", () => soundManager.UnloadUnused())
            .AddItem("状態ダンプ", null));
        BreakLine();
        // One row for the headings and two for the music channels come before the others: with 8
        // channels there are 11 rows, and the last channel stands in row 10.
        _channelTable = new DebugUiTable(12, [60, 330, 60, 60, 60, 60], soundManager.seVoiceChannelCount + 3, 14);
        AddChildAuto(_channelTable);
        AddChildAuto(MakeVolumes());
        BreakLine();
        AddChildAuto(_clipCacheText);
        BreakLine();
        _clipTable = new DebugUiTable(12, [300, 80, 80, 60, 60], ClipRows + 1, 14);
        AddChildAuto(_clipTable);
        // The names are made once, because UpdateWindow needs them each time.
        _seVoiceHeaderTexts = [.. Enumerable.Range(0, soundManager.seVoiceChannelCount).Select(i => "se" + i.ToString(CultureInfo.InvariantCulture))];
        // Has to happen before the first UpdateWindow, which writes whatever the sliders hold into
        // the manager.
        ReadVolumes();
    }

    /// <summary>
    /// The volumes may have been changed elsewhere while the window was closed, and the old slider
    /// values would undo that.
    /// </summary>
    protected override void OnEnable() => ReadVolumes();

    protected override void UpdateWindow()
    {
        // The window can outlive the manager; the tables then keep what they showed last.
        if (_soundManager.IsDisposed) return;
        // A volume set elsewhere while the window is open is overwritten here at the next update.
        _soundManager.bgmVolume = SoundManager.FromDecibel(_bgmVolume.value);
        _soundManager.seVolume = SoundManager.FromDecibel(_seVolume.value);
        _soundManager.voiceVolume = SoundManager.FromDecibel(_voiceVolume.value);
        _channelTable.SetRow(0, "type", "clipName", "loop?", "volume", "delay", "playing");
        ShowChannel(1, "bgm0", _soundManager.GetBgmChannelState(0));
        ShowChannel(2, "bgm1", _soundManager.GetBgmChannelState(1));
        // Rows 0 to 2 are taken by the headings and the music, so channel 0 goes to row 3.
        for (var i = 0; i < _seVoiceHeaderTexts.Length; i++) ShowChannel(3 + i, _seVoiceHeaderTexts[i], _soundManager.GetSeVoiceChannelState(i));
        ShowClips();
    }

    /// <summary>
    /// From -40 to 0 decibels, so 0 is the loudest a slider can ask for.
    /// </summary>
    static DebugUiSlider Volume(string text) => new(text, -40, 0, 160, 25, DebugUiGauge.Mode.Float);

    DebugUiPanel MakeVolumes()
    {
        var panel = new DebugUiPanel(DebugUiPanel.Unbounded, DebugUiPanel.Unbounded, true, true, false);
        // The level gauge stands below the sliders, so the effect of a change is seen beside them.
        foreach (var control in new DebugUiControl[] { _bgmVolume, _seVolume, _voiceVolume, new SoundLevelGauge(160, 25) })
        {
            panel.AddChildAuto(control);
            panel.BreakLine();
        }
        panel.AdjustSize();
        return panel;
    }

    /// <summary>
    /// The reverse of the conversion in UpdateWindow; a volume added to one belongs in the other as
    /// well.
    /// </summary>
    void ReadVolumes() => (_bgmVolume.value, _seVolume.value, _voiceVolume.value) =
        (SoundManager.ToDecibel(_soundManager.bgmVolume), SoundManager.ToDecibel(_soundManager.seVolume), SoundManager.ToDecibel(_soundManager.voiceVolume));

    void ShowChannel(int row, string type, in SoundManager.ChannelState state) => _channelTable.SetRow(row, type, state.name, state.isLoop, state.volume, state.loadDelay, state.isPlaying);

    void ShowClips()
    {
        // Whole kilobytes, rounded down: 2047 bytes count as 1. Smaller changes therefore make no
        // new text.
        var cache = (_soundManager.usingClipCacheSize / 1024, _soundManager.clipCacheSize / 1024);
        // The text is built only when a number has changed. The field starts with -1, which no
        // size gives, so the first call writes it.
        if (cache != _shownCache) _clipCacheText.text = $"clip cache(KB): {cache.Item1} / {cache.Item2}";
        _shownCache = cache;
        _clipTable.SetRow(0, "clipName", "loaded?", "loadTime", "length", "count");
        var row = 1;
        foreach (var clip in _soundManager.clipStates)
        {
            // The table has nine rows for clips; those beyond are not shown.
            if (row > ClipRows) break;
            _clipTable.SetRow(row++, clip.name, clip.loaded, clip.loadTime, clip.length, clip.playingCount);
        }
        // The rows left over are emptied, or clips that are gone would stay in them when the list
        // gets shorter.
        for (string? none = null; row <= ClipRows; row++) _clipTable.SetRow(row, none, none, none, none, none);
    }
}
