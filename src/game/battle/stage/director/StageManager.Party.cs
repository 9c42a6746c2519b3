/*
 * Makes the user's character and the stage's allies, and puts them on the start points of a field.
 * GenerateMyPlayerAsync takes the unit that the stage imposes or else the user's own deck, then
 * either asks the room to create the character or creates it here and passes it through
 * SetupUserPlayer. GenerateNpc loads the allies hidden, and AppearNpc brings them in wave by wave.
 * Placing on the next field relies on the group chosen by SetNextPlayerSetPositionInformation, and
 * a join number picks the point within that group.
 */
namespace ONYR.Battle.Stage;

public sealed partial class StageManager
{
    private const string RealtimePlayerTemplate = "BattleCharaRealtimeBase";

    /// <summary>
    /// The order counts: an ally's index here, plus one, is its join number and so decides its
    /// start point.
    /// </summary>
    private readonly List<BattleNpcUnitData> npcUnitDataList = [];
    /// <summary>
    /// Set only by a stage that imposes a unit. Go by the result of SetupPlayerCharacterUnitData,
    /// not by this field, since a stage without a setting leaves the field as it was.
    /// </summary>
    private BattlePlayableCharacterUnitData? playableCharacterUnitData;

    /// <summary>Raised when the user has been put on the next field.</summary>
    public Action? MyPlayerPositionSet { get; set; }

    /// <summary>Makes the user's character. In a room every client makes it, when the room tells them to.</summary>
    public IEnumerator GenerateMyPlayerAsync(Vector3 position, int stageId, PlayerStartAngleType angleType)
    {
        // Must come first, because the deck getters on the next line read the unit that it stores.
        var isPlayable = SetupPlayerCharacterUnitData(stageId);
        var (deck, clientDeck, angle) = (GetBattleDeckData(isPlayable), GetClientDeckData(isPlayable), Facing(angleType));
        if (IsMulti)
        {
            // Only X and Z travel with the data; the height is left out. The object itself is
            // instantiated at zero, so the real place is known from this data alone.
            var data = BattleCharacterGenerator.GetPlayerDataToRealtime(deck, clientDeck, new Vector2(position.X, position.Z), angle);
            RealtimeNetwork.Instantiate(RealtimePlayerTemplate, Vector3.Zero, data);
            yield break;
        }
        BattlePlayerController? player = null;
        yield return BattleCharacterGenerator.Instance.CreatePlayerCharaAsync(deck.unitId, deck, null, "", made =>
            player = made, clientDeck);
        // Creation can end without a character. Nothing is then set up or added to the players.
        if (!player.Exists()) yield break;
        player.Transform.Position = position;
        // Waited for before AddPlayer, so that the character is already marked as the user's when
        // it joins the list.
        yield return SetupUserPlayer(player);
        AddPlayer(player);
        player.ChangeAnimationAngle(angle);
    }

    /// <summary>Hands a new character to the user: touch input, target ring, touch marks and abilities.</summary>
    public IEnumerator SetupUserPlayer(BattlePlayerController player)
    {
        GestureController.Setup(BattleMainCameraController.Instance.MainCamera, UICamera);
        player.isUser = true;
        // Input starts blocked, so the character ignores touches until the block is lifted, as
        // BlockTouch(false) does.
        player.AddComponent<BattleUserGestureInput>().Setup(GestureController, isInputBlock: true);
        if (TargetRingManager.Validation()) yield return TargetRingManager.Instance.CreateRing(player, TargetRingType.PLAYER_TO_ENEMY);
        player.SetTargeting();
        // No yield follows, so the remaining steps run in one go with this assignment, which is
        // what WaitForSetPlayer waits for.
        UserPlayerChara = player;
        player.SkeletalController.SkeletonAnimation.SceneObject.AddComponent<SeenThrough>();
        if (TomoeController.Validation()) TomoeController.Instance.Setup(GestureController);
        player.DeadEndEvent += PlayerDeadTrigger;
        if (BattleAbilityManager.Validation()) BattleAbilityManager.Instance.SetupEvent();
    }

    /// <summary>True when the stage imposes a unit on the player.</summary>
    public bool SetupPlayerCharacterUnitData(int stageId)
    {
        // The first row for the stage wins; without one the result is null and the user's own deck
        // is used.
        var setting = MasterData.BigBattlePlayableCharacterUnitSetting.Values.FirstOrDefault(row => row.big_battle_stage_id == stageId);
        if (setting is not null) playableCharacterUnitData = new(setting);
        return setting is not null;
    }

    /// <summary>
    /// Pass true only after SetupPlayerCharacterUnitData has returned true, or the unit data may be
    /// null. With false, the user's current deck and its main unit must exist.
    /// </summary>
    public BattleDeckData GetBattleDeckData(bool isPlayableCharacter)
    {
        if (isPlayableCharacter) return playableCharacterUnitData!.BattleDeck;
        var deck = UserData.Player.GetDeckData(UserData.CurrentDeckNumber)!;
        return new BattleDeckData(deck, UserData.Player.GetUnitData(deck.main_user_unit_id)!.unit_id);
    }

    public ClientDeckData GetClientDeckData(bool isPlayableCharacter) =>
        isPlayableCharacter ? playableCharacterUnitData!.ClientDeck : UserData.Player.GetClientDeckData(UserData.CurrentDeckNumber);

    /// <summary>
    /// Checks again at each end of frame and has no time limit, so it goes on for as long as no
    /// character is set.
    /// </summary>
    public IEnumerator WaitForSetPlayer()
    {
        while (!UserPlayerChara.Exists()) yield return Wait.EndOfFrame;
    }

    /// <summary>A player's place among those of the room, by their ids; 0 for one who is not in it.</summary>
    public int GetRealtimeJoinNumber(int targetId) =>
        Math.Max(0, RealtimeNetwork.PlayerList.Select(player => player.ID).Order().ToList().IndexOf(targetId));

    public Vector3 CalcMyPlayerSetPosition(int groupIndex, int joinNumber) => StartPoint(groupIndex, joinNumber).position;

    public PlayerStartAngleType GetMyPlayerSetAngle(int groupIndex, int joinNumber) => StartPoint(groupIndex, joinNumber).angleType;

    /// <summary>
    /// The group must exist and have at least one point. With four points, join number 3 gets the
    /// last one, while 4 or more falls back to the first, so surplus characters share it.
    /// </summary>
    private PlayerSetPositionData StartPoint(int groupIndex, int joinNumber)
    {
        var points = stageInformation.playerSetPositionDictionary[groupIndex].playerSetPositionData;
        return points[joinNumber < points.Length ? joinNumber : 0];
    }

    /// <summary>
    /// Needs the user's character, and the next group must have been chosen. The room is told
    /// before MyPlayerPositionSet is raised.
    /// </summary>
    public void SetNextMyPlayerPosition()
    {
        var (position, angle) = PutOnNextField(UserPlayerChara!, GetRealtimeJoinNumber(OwnActorId));
        if (IsMulti) BattlePlayerSynchroManager.Instance.SendDirectPositionData(new Vector2(position.X, position.Z), angle);
        MyPlayerPositionSet?.Invoke();
    }

    /// <summary>
    /// Returns what it has applied, so that the caller can send the room the same values.
    /// </summary>
    private (Vector3 Position, Vector2 Angle) PutOnNextField(BattleCharacterController character, int joinNumber)
    {
        var point = StartPoint(nextPlayerSetPositionGroupIndex, joinNumber);
        var angle = Facing(point.angleType);
        character.Transform.Position = point.position;
        character.ChangeAnimationAngle(angle);
        return (point.position, angle);
    }

    private static Vector2 Facing(PlayerStartAngleType angleType) =>
        SkeletalCharacterController.GetAngleFromAroundType((BattleObjectAngleType)angleType);

    /// <summary>Starts making the stage's allies. They stay hidden until their wave.</summary>
    public void GenerateNpc(int stageId)
    {
        SetupNpcUnitData(stageId);
        // Each ally loads in its own routine, and its PlayerController is stored only once it has
        // been made.
        foreach (var npc in npcUnitDataList) StartRoutine(CreateNpcAsync(npc));
    }

    public void SetupNpcUnitData(int stageId)
    {
        // Emptied first, so that a second call does not double the allies.
        npcUnitDataList.Clear();
        npcUnitDataList.AddRange(MasterData.BigBattleNpcUnitSetting.Values
            .Where(row => row.big_battle_stage_id == stageId).Select(row => new BattleNpcUnitData(row)));
    }

    public IEnumerator CreateNpcAsync(BattleNpcUnitData npc) => StageLoading.PlayerMultiLoader.CreateNpcCharacter(npc, made =>
    {
        made.IsActive = false;
        npc.PlayerController = made;
    });

    /// <summary>Shows the allies of a wave, and puts all that are there on the next field.</summary>
    public void AppearNpc(int waveNumber)
    {
        foreach (var npc in npcUnitDataList)
        {
            // An ally that is still loading has nothing to place yet and is passed over.
            if (!npc.PlayerController.Exists()) continue;
            // The wave must match exactly. An ally of wave 2 is left out at wave 1, joins at wave
            // 2, and at wave 3 is only moved, so AddPlayer is called once for it.
            if (!npc.IsActive && npc.AppearanceWaveNumber == waveNumber)
            {
                npc.IsActive = true;
                AddPlayer(npc.PlayerController);
            }
            // Tested anew instead of in an else, so that an ally shown just above is also placed
            // in the same call.
            if (npc.IsActive) PutOnNextField(npc.PlayerController, GetNpcJoinNumber(npc.PlayerController));
        }
    }

    /// <summary>Allies stand behind the user, who has number 0.</summary>
    public int GetNpcJoinNumber(BattlePlayerController npc) => npcUnitDataList.FindIndex(data => data.PlayerController == npc) + 1;

    public void ChangeNpcAIActive(bool isActive)
    {
        foreach (var player in ExistPlayerList)
        {
            if (!player.AIController.Exists()) continue;
            player.AIController.ChangeActive(isActive);
            // Only switching off resets the action; switching on leaves it as it is.
            if (!isActive) player.ResetAction();
        }
    }
}
