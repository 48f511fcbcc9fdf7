/*
 * Records the battery level over time and works out how much is lost per minute. Switching the
 * toggle on takes a new initial value and starts the graph; from then on UpdateWindow offers the
 * level to the graph and renews the texts when it is accepted. Switching it off leaves the last
 * figures standing.
 */
using System.Globalization;
using Engine;

namespace Halvo;

/// <summary>How quickly the battery empties.</summary>
public sealed class PowerTestWindow : DebugUiWindow
{
    readonly DebugUiText _averageSpeedText = Line(), _initialValueText = Line(), _latestValueText = Line();
    readonly DebugUiToggle _recordToggle = new("記録", 120, 50, null, false);
    readonly DebugUiGraph _graph = new(1800, 0, 1, 800, 200);
    float _initialValue, _latestValue;

    public PowerTestWindow(DebugUiManager manager) : base(manager, "powerTest")
    {
        _recordToggle.onChangeToOn = StartRecording;
        // Without a width each stands on a line of its own.
        var panel = new DebugUiPanel(0, 0, false, false, false);
        foreach (var control in new DebugUiControl[] { _averageSpeedText, _initialValueText, _latestValueText, _recordToggle }) panel.AddChildAuto(control);
        panel.AdjustSize();
        AddChildAuto(panel);
        AddChildAuto(_graph);
        Reset();
    }

    /// <summary>0 is empty, 1 full.</summary>
    static float Level => Device.Battery / 100f;

    public void Reset()
    {
        // Both values start from one reading, so that the texts agree.
        _initialValue = _latestValue = Level;
        _initialValueText.text = Percent("初期値", _initialValue);
        _latestValueText.text = Percent("現在値", _initialValue);
        _averageSpeedText.text = "0% / min";
    }

    protected override void UpdateWindow()
    {
        if (!_recordToggle.on) return;
        _latestValue = Level;
        // The graph decides whether the value is taken. If not, the texts wait too, and their
        // strings are not built in vain.
        if (!_graph.AddData(_latestValue)) return;
        // From 0.80 to 0.78 in 120 seconds: 0.02 * 100 / 120 * 60 = 1% per minute. A battery being
        // charged gives a negative number.
        _averageSpeedText.text = string.Create(CultureInfo.InvariantCulture, $"{(_initialValue - _latestValue) * 100 / _graph.currentTime * 60:F3}%/min");
        _latestValueText.text = Percent("現在値", _latestValue);
    }

    static DebugUiText Line() => new("", 14, 120, 18, false, false);

    static string Percent(string label, float value) => string.Create(CultureInfo.InvariantCulture, $"{label}: {value * 100}%");

    void StartRecording()
    {
        // The reset comes first, since the level may have changed since the window was built. The
        // new initial value then becomes the first point of the started graph.
        Reset();
        _graph.Start();
        _graph.AddData(_initialValue);
    }
}
