namespace Engine;

/// <summary>Reports movements by code while a scroll view is disabled.</summary>
sealed class ScrollWatch : Component
{
    public ScrollView? View { get; set; }

    protected override void OnLateUpdate()
    {
        if (View is { Enabled: false, Gone: false } view) view.TellMoved();
    }
}
