namespace ONYR.AppDebug.Menu;

/// <summary>Jumps to the list of friends, and shows nothing itself.</summary>
public sealed class FriendDebugMenu : DebugMenuItem
{
    public override float Veil => 0;

    protected override void OnEnabled()
    {
        if (!NavigationHelper.CompareScene(SceneType.MYROOM_SCENE)) Debug.LogWarning("フレンド一覧はホームでのみ開けます。");
        else if (!FindObject<FriendListScreen>().Exists())
            NavigationHelper.GoToScreen<FriendListScreen>(new FriendListScreenParameter { ListType = UserListType.FRIEND });
    }

    public override void OnDebugGUI() { }
}
