using Engine;

namespace Halvo;

/// <summary>Something that is done when code asks for it, or by itself at the moments that the layout names.</summary>
public abstract class SelfRunning : Component
{
    [Layout] bool runOnCreate = false;
    [Layout] bool runOnEnable = false;
    [Layout] bool runOnStart = false;
    [Layout] bool runOnUpdate = false;
    [Layout] bool runOnLateUpdate = false;

    protected abstract void Run();

    protected override void OnCreate()
    {
        if (runOnCreate) Run();
    }

    protected override void OnEnable()
    {
        if (runOnEnable) Run();
    }

    protected override void OnStart()
    {
        if (runOnStart) Run();
    }

    protected override void OnUpdate()
    {
        if (runOnUpdate) Run();
    }

    protected override void OnLateUpdate()
    {
        if (runOnLateUpdate) Run();
    }
}
