namespace ONYR.UI.Utility.Battle;

/// <summary>
/// The object that stands for a member's unit in the room. On every client it builds that unit, hangs below it, and carries its position
/// from its owner to the others, where the unit glides after it.
/// </summary>
public sealed partial class OnyrRealtimeObjectSynchronizer : Component, IRealtimeObject
{
    /// <summary>How fast a unit glides after its owner's place: it lags about a second, divided by this.</summary>
    private const float FollowRate = 10;

    /// <summary>Seconds that the raid's scene gets before a unit is built in it.</summary>
    private const float SettleTime = 0.2f;

    /// <summary>Who is so far from its owner's place, and for so long gets no such step nearer in a frame, is behind something.</summary>
    private const float HeldUpDistance = 0.5f, HeldUpTime = 0.3f, HeldUpStep = 0.01f;

    private BattleCharacterController? characterController;

    /// <summary>None until its owner has told one, which may be before the unit stands.</summary>
    private Vector3? synchroPosition;
    private Vector3 lastPosition;
    private float heldUpTime;

    public RealtimeView? RealtimeView { get; private set; }

    private static BattlePlayerMultiLoader? Loader =>
        StageManager.Validation() && StageManager.Instance.StageLoading is StageLoading loading ? loading.PlayerMultiLoader : null;

    public void OnRealtimeInstantiate(RealtimeView view)
    {
        RealtimeView = view;
        SceneObject.Keep();
        if (view.InstantiationData is [RealtimeTable data, ..]) StartRoutine(CreateCharacter(data));
    }

    public object? WriteStream() => characterController.Exists() ? characterController.Transform.Position : null;

    public void ReadStream(object value)
    {
        if (value is Vector3 position && float.IsFinite(position.LengthSquared())) synchroPosition = position;
    }

    /// <summary>Puts the unit there at once, and keeps it from gliding back.</summary>
    public void SetPositionDirectly(Vector3 position)
    {
        synchroPosition = position;
        if (characterController.Exists()) characterController.Transform.Position = position;
    }

    /// <summary>Builds the unit as soon as the raid's scene is ready for it, and enters it into the fight.</summary>
    public IEnumerator CreateCharacter(RealtimeTable data)
    {
        while (!NavigationHelper.CompareScene(SceneType.BIG_BATTLE_SCENE)) yield return null;
        yield return Wait.Seconds(SettleTime);
        while (!Loader.Exists()) yield return null;

        // Nobody makes a unit in another member's name.
        var member = RealtimeView!.OwnerId;
        if (data.Get(Key(CreatePlayerRealtimeViewKey.REALTIME_USER_ID), 0) != member
            || !data.TryGet(Key(CreatePlayerRealtimeViewKey.POSITION), out Vector2 place) || !float.IsFinite(place.LengthSquared())
            || !data.TryGet(Key(CreatePlayerRealtimeViewKey.ANGLE), out Vector2 angle) || !float.IsFinite(angle.LengthSquared()))
        {
            Debug.LogError($"The record of the unit of member {member} is malformed.");
            yield break;
        }
        BattlePlayerController? player = null;
        yield return Loader.CreatePlayerCharacter(member, RealtimeView, data, made => characterController = player = made);
        if (!player.Exists()) yield break;

        if (RealtimeView.IsMine) yield return StageManager.Instance.SetupUserPlayer(player);
        player.SetTargeting();
        SetPositionDirectly(synchroPosition ?? new(place.X, 0, place.Y));
        player.ChangeAnimationAngle(angle);
        BattlePlayerSynchroManager.Instance.AddSynchroPlayer(member, player);
        if (!player.IsUser) yield return WaitReturnBattle(player);
        StageManager.Instance.AddPlayer(player);
    }

    /// <summary>Keeps the unit unseen while its member is on the way back into the fight.</summary>
    public static IEnumerator WaitReturnBattle(BattlePlayerController player)
    {
        if (!player.IsOwnerIn(PlayerPropertiesData.UserStatus.RETRY_BATTLE)) yield break;
        player.SkeletalController.ChangeCharacterActive(false);
        while (player.IsOwnerIn(PlayerPropertiesData.UserStatus.RETRY_BATTLE)) yield return null;
        player.SkeletalController.ChangeCharacterActive(true);
    }

    protected override void Frame()
    {
        if (!characterController.Exists() || RealtimeView!.IsMine || synchroPosition is not { } target) return;
        var position = characterController.Transform.Position;
        // On this client enemies' bodies may lie between it and the place that it has really reached. Between two it trembles.
        var left = Vector3.Distance(position, target);
        var isHeldUp = left > HeldUpDistance && Vector3.Distance(lastPosition, target) - left < HeldUpStep;
        heldUpTime = isHeldUp ? heldUpTime + Clock.Delta : 0;
        if (heldUpTime > HeldUpTime && characterController is BattlePlayerController unit) unit.Slip();
        lastPosition = position;
        characterController.Transform.Position = Maths.Lerp(position, target, FollowRate * Clock.Delta);
    }

    /// <summary>The member has left. After a win its unit stays for the cheering.</summary>
    protected override void Destroyed()
    {
        if (RealtimeView is RealtimeView view && Loader is BattlePlayerMultiLoader loader) loader.RemoveRealtimeUserId(view.OwnerId);
        if (!StageManager.Validation() || !characterController.Exists()) return;
        if (characterController is BattlePlayerController player) StageManager.Instance.RemovePlayer(player);
        if (StageManager.Instance.UserPlayerChara is BattleCharacterController user && user.TargetFriend == characterController)
            user.TargetFriend = user;
        if (!BigBattleManager.Validation() || BigBattleManager.Instance.bigBattleStatus != BigBattleManager.BigBattleStatus.WIN)
            characterController.SceneObject.Destroy();
        characterController = null;
    }

    private static string Key(CreatePlayerRealtimeViewKey key) => RealtimeViewKeyData.GetRealtimeViewKey(key);
}
