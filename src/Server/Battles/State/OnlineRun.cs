namespace Halvo.Server;

sealed class OnlineRun
{
}
