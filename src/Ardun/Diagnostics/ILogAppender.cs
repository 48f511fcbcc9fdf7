/*
 * Receives the entries that LogListener lets through, with one method for each level, so that an
 * output can treat levels differently.
 */
namespace Ardun.Diagnostics;

public interface ILogAppender
{
    void ClearLog();

    void Log(string condition, string stackTrace);

    void LogAssert(string condition, string stackTrace);

    void LogWarning(string condition, string stackTrace);

    void LogError(string condition, string stackTrace);

    void LogException(string condition, string stackTrace);
}
