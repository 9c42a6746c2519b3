namespace ONYR.UI.Scenes.BigBattleRoom;

/// <summary>The one way out of a raid's room. Where the player goes afterwards is the caller's matter.</summary>
public static class RoomExitTask
{
    public static Task Create(RoomExitParameter parameter, SceneObject? parent) => new(Exit(parameter, parent));

    private static IEnumerator Exit(RoomExitParameter parameter, SceneObject? parent)
    {
        var processor = BigBattleRoomExitProcessor.Create(parent);
        try
        {
            processor.ExitParameter = parameter;
            processor.StartProcess();
            yield return processor.WaitCompleted();
        }
        finally
        {
            if (processor.Exists()) processor.SceneObject.Destroy();
        }
    }
}
