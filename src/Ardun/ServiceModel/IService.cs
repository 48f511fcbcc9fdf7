/*
 * Lets Services recognize a disposed instance and make a new one.
 */
namespace Ardun.ServiceModel;

public interface IService
{
    bool IsDisposed { get; }
}
