/*
 * Receives changes; BlitPipeline's parameter tells whether its texture was replaced.
 */
namespace Ardun.Rendering;

public interface IReceiveContentChanged<in T>
{
    void OnContentChanged(T content, object? parameter);
}
