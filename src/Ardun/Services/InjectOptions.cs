namespace Ardun.Practices.ServiceLocation;

public enum InjectOptions
{
    CreateOrUseExisting = 0,
    NullOrUseExisting = 1,
    WaitUntilAvailable = 2,
}
