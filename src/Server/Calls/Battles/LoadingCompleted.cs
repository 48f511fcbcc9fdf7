namespace Halvo.Server;

sealed class LoadingCompleted() : BattleCall("battle/pre/loading_completed")
{
    protected override object? Answer(Request request, Bout bout, OnlineCourse course)
    {
        course.Loaded(request.AccountId);
        return null;
    }
}
