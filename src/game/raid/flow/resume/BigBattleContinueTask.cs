namespace ONYR.UI.Scenes.Myroom.BigBattleMenu;

public sealed class BigBattleContinueParameter
{
    /// <summary>What the server says of the raid that the player still belongs to.</summary>
    public required CheckJoinRoomResponseData ResponseData { get; init; }
}

/// <summary>Takes a player whose game ended during a raid back into it, or home when that fails.</summary>
public static class BigBattleContinueTask
{
    /// <param name="parent">The work lives below it, so it must stay active meanwhile.</param>
    public static Task Create(BigBattleContinueParameter parameter, SceneObject? parent) =>
        new(Resume(BigBattleContinueProcessor.Create(parent), parameter));

    private static IEnumerator Resume(BigBattleContinueProcessor processor, BigBattleContinueParameter parameter)
    {
        processor.SetContinueParameter(parameter);
        processor.StartProcess();
        yield return processor.WaitCompleted();
        yield return NavigationHelper.WaitAllTransition();
        // A notice, of new content for one, leads on by itself. Who reads it must not hold a seat meanwhile.
        if (processor.Failure is IHandledFailure) RealtimeRoom.Disconnect();
        else if (processor.IsSuccessContinue)
            NavigationHelper.GoToScene(SceneType.BIG_BATTLE_SCENE,
                new BigBattleSceneParameter { isDirectStartBattle = false, needsRoom = true });
        else NavigationHelper.GoToScene(SceneType.MYROOM_SCENE, SceneParameterBase.DefaultParam);
        processor.SceneObject.Destroy();
    }
}
