namespace ONYR.UI.Utility.Battle.Memory;

/// <summary>Gives memory back when a raid is set up, and between its fields when units have come or gone.</summary>
public sealed class BigBattleMemoryManager : BattleMemoryManagerBase
{
    private int prevPlayerCount;

    public static BigBattleMemoryManager Instance => (BigBattleMemoryManager)(instance ??= new BigBattleMemoryManager());

    private static int PlayerCount => StageManager.Instance.ExistPlayerList.Count;

    /// <summary>Unloading collects the garbage too.</summary>
    public void Clear() => ReleaseEngineMemory();

    public override void Setup()
    {
        var raid = BigBattleManager.Instance;
        raid.SetupEndEvent -= OnBattleSetupEnd;
        raid.SetupEndEvent += OnBattleSetupEnd;
        raid.BattlefieldTransitionFadeInBeginningEvent -= OnBattlefieldTransitionEnd;
        raid.BattlefieldTransitionFadeInBeginningEvent += OnBattlefieldTransitionEnd;
    }

    private void OnBattleSetupEnd()
    {
        ReleaseEngineMemory();
        prevPlayerCount = PlayerCount;
    }

    private void OnBattlefieldTransitionEnd()
    {
        if (PlayerCount != prevPlayerCount) OnBattleSetupEnd();
    }
}
