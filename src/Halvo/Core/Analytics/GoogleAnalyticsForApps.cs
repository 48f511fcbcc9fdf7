using System;
using System.Collections;
using System.Collections.Generic;
using System.Globalization;
using Engine;

namespace Halvo;

/// <summary>Sends each hit as form fields to a collecting server. Nothing is kept or sent again.</summary>
public sealed class GoogleAnalyticsForApps : IGoogleAnalyticsClient
{
    const int LongestDimension = 150;

    readonly Dictionary<int, int> customMetrics = [];
    readonly Dictionary<int, string> customDimensions = [];
    readonly string appname;
    readonly string profileId;
    readonly string screenResolution;
    readonly string viewportSize;
    readonly string userLanguage;
    readonly Component host;
    DateTime time;
    string customerId;
    string version;

    /// <param name="profileId">The account that the hits belong to.</param>
    /// <param name="appname">Name of the program.</param>
    /// <param name="version">Its version.</param>
    /// <param name="customerId">Who plays; a random one if empty.</param>
    /// <param name="host">Sends as long as it is active.</param>
    public GoogleAnalyticsForApps(string profileId, string appname, string version, string customerId, Component host)
    {
        (this.profileId, this.appname, this.version, this.host) = (profileId, appname, version, host);
        this.customerId = customerId != "" ? customerId : "rnd." + (uint)HashCode.Combine(Time.Real, Rng.Range(0, int.MaxValue));
        screenResolution = $"{Screen.Width}x{Screen.Height}";
        viewportSize = $"{Device.Display.Width}x{Device.Display.Height}";
        userLanguage = Device.Language;
    }

    /// <summary>Where the hits go. There is no collecting server unless one is named; then they are only noted here.</summary>
    public static string googleURL { get; set; } = "";

    public string userAgent { get; set; } = "";

    public void SetCustomerId(string customerId) => this.customerId = customerId;

    public void SetVersion(string version) => this.version = version;

    public void TrackEvent(string category, string label, string action, int value) =>
        Send(("t", "event"), ("ec", category), ("el", label), ("ea", action), ("ev", Text(value)));

    public void TrackSession(bool start) => Send(("sc", start ? "start" : "end"));

    public void TrackScreenview(string contentDescription) => Send(("t", "screenview"), ("cd", contentDescription));

    public void TrackTransaction(string transactionId, string itemName, string itemPrice, string itemQuantity, string itemCode, string itemCategory)
    {
        Send(("t", "transaction"), ("ti", transactionId), ("in", itemName), ("ip", itemPrice), ("iq", itemQuantity), ("ic", itemCode), ("iv", itemCategory));
        TrackEvent("Transaction", itemName, itemCategory, Number(itemPrice) * Number(itemQuantity));
    }

    public void TrackTimingStart() => time = DateTime.Now;

    public void TrackTiming(string category, string userTimingVarName, string timingLabel) =>
        TrackTiming(category, userTimingVarName, timingLabel, (int)(DateTime.Now - time).TotalMilliseconds);

    public void TrackTiming(string category, string userTimingVarName, string timingLabel, int timeInMS) =>
        Send(("t", "timing"), ("utc", category), ("utv", userTimingVarName), ("utl", timingLabel), ("utt", Text(timeInMS)));

    public void SetCustomMetric(int metricId, int value) => customMetrics[metricId] = value;

    public void SetCustomDimension(int dimensionId, string value)
    {
        if (value.Length > LongestDimension) throw new ArgumentException("dimension value too long, limit is 150 bytes");
        customDimensions[dimensionId] = value;
    }

    static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);

    static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    internal List<KeyValuePair<string, string>> MakeHit(params (string Key, string Value)[] own)
    {
        var fields = new List<KeyValuePair<string, string>>();
        void Add(string key, string value) => fields.Add(new(key, value));
        Add("v", "1");
        Add("tid", profileId);
        Add("an", appname);
        Add("av", version);
        Add("cid", customerId);
        Add("sr", screenResolution);
        Add("vp", viewportSize);
        Add("ul", userLanguage);
        foreach (var (id, value) in customMetrics) Add("cm" + Text(id), Text(value));
        foreach (var (id, value) in customDimensions) Add("cd" + Text(id), value);
        customMetrics.Clear();
        customDimensions.Clear();
        foreach (var (key, value) in own) Add(key, value);
        return fields;
    }

    void Send(params (string Key, string Value)[] own)
    {
        var hit = MakeHit(own);
        if (googleURL != "") host.StartRoutine(Post(hit));
    }

    static IEnumerator Post(List<KeyValuePair<string, string>> hit)
    {
        using var request = WebRequest.Form(googleURL, hit);
        yield return request;
        if (request.Error is { Length: > 0 } error) Debug.Log("WWW Error: " + error);
    }
}
