using System.Collections;

namespace Ardun;

public abstract class ErrorHandlerBase
{
    public virtual bool CanHandleError(ErrorInfo info) => info != null;

    /// <summary>The handler's reaction; the next handler and the poster wait until it has ended.</summary>
    public abstract IEnumerator HandleError(string code, string id, ErrorInfo info);
}
