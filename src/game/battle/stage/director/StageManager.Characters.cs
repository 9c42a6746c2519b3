/*
 * Keeps the registers of who is on the stage. Adding or removing a character changes several lists
 * and dictionaries together, along with the boards and synchro managers that exist, so a change to
 * one must be matched in the others. An enemy dies in two steps: OnEnemyDeadStart announces it
 * while it is still listed, and RemoveEnemy strikes it out and tells the listeners. The Clear
 * methods destroy the objects as well, while ForgetCharacters only empties the registers.
 */
namespace ONYR.Battle.Stage;

public sealed partial class StageManager
{
    /// <summary>The user, the other players, and the allies that have appeared.</summary>
    public List<BattleCharacterController> ExistPlayerList { get; } = [];

    /// <summary>All enemies, also the dead and those who have left.</summary>
    public List<BattleEnemyController> AllEnemyList { get; } = [];
    /// <summary>
    /// An enemy stays here while it is dying and leaves in RemoveEnemy.
    /// </summary>
    public List<BattleCharacterController> LivingEnemyList { get; } = [];

    /// <summary>Players and living enemies by <see cref="BattleCharacterController.CharacterUniqueId"/>.</summary>
    public Dictionary<long, BattleCharacterController> CharacterDictionary { get; } = [];

    /// <summary>The living enemies by the unique ids of their records.</summary>
    public Dictionary<int, BattleEnemyController> EnemyDictionary { get; } = [];

    /// <summary>None until the user's own character has been made.</summary>
    public BattleCharacterController? UserPlayerChara { get; set; }

    /// <summary>
    /// These three are plain delegates, not events: assigning with = drops the handlers of others,
    /// and ForgetCharacters sets them to null, so listeners must then be added again.
    /// </summary>
    public Action? PlayerDeadEvent { get; set; }
    public Action<BattleCharacterController>? EnemyDeadStarted { get; set; }
    public Action<BattleCharacterController>? EnemyRemoved { get; set; }

    /// <summary>Raised with the unique id of an enemy or gimmick that is gone.</summary>
    public event Action<int>? ObjectRemoveEvent;

    /// <summary>
    /// Builds a new list at each call, so changing the result does not touch the register. Enemies
    /// whose record is not an EnemyData are left out.
    /// </summary>
    public List<BattleCharacterController> LivingCurrentFieldEnemyList =>
        LivingEnemyList.FindAll(enemy => enemy.objectBaseData is EnemyData data && data.battleFieldIndex == currentBattleFieldIndex);

    public void SetUserPlayerChara(BattleCharacterController? player) => UserPlayerChara = player;

    public void PlayerDeadTrigger(BattleCharacterController character) => PlayerDeadEvent?.Invoke();

    public void AddPlayer(BattleCharacterController player)
    {
        // Others than BattlePlayerController, and players already listed, are passed over without
        // a word.
        if (player is not BattlePlayerController unit || ExistPlayerList.Contains(player)) return;
        ExistPlayerList.Add(player);
        // Overwrites on purpose: a player who returns under the same id takes over the entry, even
        // if the former object is still listed.
        CharacterDictionary[player.CharacterUniqueId] = player;
        if (ObjectInfoBoardManager.Validation())
        {
            var board = ObjectInfoBoardManager.Instance.PlayerCharaListSetup(player.InstanceId, unit);
            if (!unit.IsUser) board.SetNameLabel(ObjectInfoBoardManager.PlayerControllerToPlayerName(unit));
        }
        // Comes last, so that the member boards are reset with the list already changed.
        ResetMembers();
    }

    public void RemovePlayer(BattleCharacterController player)
    {
        // A second removal of the same player ends here and touches no board.
        if (!ExistPlayerList.Remove(player)) return;
        // Somebody who has come back may stand under the same id already.
        if (CharacterDictionary.GetValueOrDefault(player.CharacterUniqueId) == player) CharacterDictionary.Remove(player.CharacterUniqueId);
        if (ObjectInfoBoardManager.Validation()) ObjectInfoBoardManager.Instance.RemoveInfoBoard(player.InstanceId);
        // Only a player with a RealtimeView has an owner id to sign off.
        if (BattlePlayerSynchroManager.Validation() && player is BattlePlayerController { RealtimeView: RealtimeView view })
        {
            BattlePlayerSynchroManager.Instance.RemoveSynchroPlayer(view.OwnerId);
            if (StageLoading.Exists()) StageLoading.PlayerMultiLoader.RemoveRealtimeUserId(view.OwnerId);
        }
        ResetMembers();
    }

    private static void ResetMembers()
    {
        if (BigBattleMemberBoardManager.Validation()) BigBattleMemberBoardManager.Instance.ResetMemberboard();
        if (BigBattleMemberSelectManager.Validation()) BigBattleMemberSelectManager.Instance.ResetSelectMember();
    }

    public void AddEnemy(BattleCharacterController enemy)
    {
        // TryAdd is both test and entry: if a living enemy already has this record's unique id,
        // the newcomer is turned down before any other list changes. RemoveEnemy frees the id
        // again.
        if (enemy is not BattleEnemyController { enemyData: { } data } placed || !EnemyDictionary.TryAdd(data.uniqueId, placed)) return;
        LivingEnemyList.Add(placed);
        AllEnemyList.Add(placed);
        CharacterDictionary[placed.CharacterUniqueId] = placed;
        if (ObjectInfoBoardManager.Validation()) ObjectInfoBoardManager.Instance.EnemyListSetup(placed.InstanceId, placed);
        if (BattleEnemySynchroManager.Validation()) BattleEnemySynchroManager.Instance.AddSynchroEnemy(placed);
    }

    public void RemoveEnemy(BattleCharacterController enemy)
    {
        // Lets the listeners below hear of each removal once, even if this is called twice.
        if (!LivingEnemyList.Remove(enemy)) return;
        var uniqueId = enemy.objectBaseData!.uniqueId;
        EnemyDictionary.Remove(uniqueId);
        CharacterDictionary.Remove(enemy.CharacterUniqueId);
        enemy.DeadStartEvent -= OnEnemyDeadStart;
        enemy.DeadEndEvent -= RemoveEnemy;
        // Told only after the registers have changed: when one of two enemies goes, a handler that
        // counts LivingEnemyList finds one.
        EnemyRemoved?.Invoke(enemy);
        ObjectRemoveEvent?.Invoke(uniqueId);
        SetOff(EventCallers.Enemy, uniqueId);
    }

    public void OnEnemyDeadStart(BattleCharacterController enemy)
    {
        // An enemy that has already been removed is not announced as dying.
        if (LivingEnemyList.Contains(enemy)) EnemyDeadStarted?.Invoke(enemy);
    }

    /// <summary>
    /// As an iterator it does nothing until a routine steps it; merely calling it destroys nobody.
    /// </summary>
    public IEnumerator ClearPlayerListAsync()
    {
        DestroyAll(ExistPlayerList);
        yield break;
    }

    public IEnumerator ClearEnemyListAsync()
    {
        // Goes round RemoveEnemy, so neither EnemyRemoved nor ObjectRemoveEvent is raised here.
        DestroyAll(LivingEnemyList);
        // DestroyAll knows only CharacterDictionary and the list it is given, so this register is
        // emptied separately.
        EnemyDictionary.Clear();
        yield break;
    }

    private void DestroyAll(List<BattleCharacterController> characters)
    {
        // The ids are read while the objects still exist, and the list is emptied last because
        // both steps before it need its entries.
        RemoveRangeCharacterDictionary(characters);
        DestroySceneObject(characters);
        characters.Clear();
    }

    public void RemoveRangeCharacterDictionary(List<BattleCharacterController>? characters) =>
        characters?.ForEach(character => CharacterDictionary.Remove(character.CharacterUniqueId));

    /// <summary>
    /// Drops references and listeners but destroys no object.
    /// </summary>
    private void ForgetCharacters()
    {
        (UserPlayerChara, PlayerDeadEvent, EnemyDeadStarted, EnemyRemoved, MyPlayerPositionSet) = (null, null, null, null, null);
        ExistPlayerList.Clear();
        AllEnemyList.Clear();
        LivingEnemyList.Clear();
        CharacterDictionary.Clear();
        EnemyDictionary.Clear();
        npcUnitDataList.Clear();
    }

    /// <summary>An enemy no longer shows whom it aims at.</summary>
    public void ExecuteAddDisplayEnemyTargetIcon(BattleEnemyController enemy)
    {
        foreach (var character in ExistPlayerList)
        {
            // Only a player with an info board can show who aims at it.
            if (character is not BattlePlayerController player || !player.ObjectInfoBoardController.Exists()) continue;
            player.ObjectInfoBoardController.AddDisplayEnemyTargetIconList(enemy);
            player.ObjectInfoBoardController.OffEnemyTargetIconToAttackEvent(player.EnemyWatcherList, enemy);
        }
    }

    /// <summary>An enemy may show again whom it aims at.</summary>
    public void ExecuteRemoveDisplayEnemyTargetIcon(BattleEnemyController enemy)
    {
        foreach (var character in ExistPlayerList)
        {
            if (character is not BattlePlayerController player || !player.ObjectInfoBoardController.Exists()) continue;
            player.ObjectInfoBoardController.RemoveDisplayEnemyTargetIconList(enemy);
            // Called after the entry is gone, so that the update no longer finds this enemy held
            // back.
            player.ExecuteEnemyWatcherUpdated();
        }
    }
}
