/*
 * Forwards to CreateInitializePlayerStatusTask, so each call makes a new task.
 */
namespace ONYR.Common;

public partial class AppLoading
{
    public Task InitializePlayerStatus() => CreateInitializePlayerStatusTask();
}
