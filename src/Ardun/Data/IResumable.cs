namespace Ardun.Data;

/// <summary>A state of a screen that keeps itself for the next start.</summary>
public interface IResumable
{
    void Save();

    void Remove();

    IResumable Resume();
}
