/*
 * Ties the stage to what surrounds it: the room, touch input, camera, light and sound. The room's
 * state is read afresh at each use, so a change of master shows at once in IsAIManageOwner, but
 * the enemies follow only when ChangeEnemyAIActive runs again. SetupCamera and
 * SetupMysteryLightIntensity hang handlers on a character's events, so the character must exist
 * first, and each further call for it adds the handlers once more.
 */
namespace ONYR.Battle.Stage;

public sealed partial class StageManager
{
    public static bool IsMulti => RealtimeNetwork.InRoom;

    /// <summary>This client runs the enemies: the master of a room, or somebody who fights without one.</summary>
    public static bool IsAIManageOwner => !IsMulti || RealtimeNetwork.IsMasterClient;

    /// <summary>The user's number in the room; 0 without one.</summary>
    public static int OwnActorId => IsMulti ? RealtimeNetwork.LocalPlayer.ID : 0;

    /// <summary>
    /// Searched for on first use and kept; once the kept one no longer exists, the next read
    /// searches again.
    /// </summary>
    public GestureController GestureController => field.Exists() ? field : field = FindObject<GestureController>()!;

    /// <summary>
    /// Read from the user's character once there is one, then kept until it is gone. Before that
    /// there is nothing to ask, so callers must check that the result exists.
    /// </summary>
    public BattleUserGestureInput? UserGestureInput =>
        field.Exists() || !UserPlayerChara.Exists() ? field : field = UserPlayerChara.GetComponent<BattleUserGestureInput>();

    /// <summary>Lets the enemies that are shown think, where this client runs them.</summary>
    public void SetupLivingEnemy() => ChangeEnemyAIActive(IsAIManageOwner);

    /// <summary>Takes the enemies over from a master that has left.</summary>
    public void ChangeAIManageOwner() => ChangeEnemyAIActive(true);

    /// <summary>An enemy that has changed its form thinks with that form's head.</summary>
    public void ChangeEnemyAIActive(bool isActive)
    {
        // Walks a copy, so that the list may change while the heads are switched.
        foreach (var living in LivingEnemyList.ToArray())
        {
            var enemy = living.CurrentForm;
            // An enemy that is hidden at this moment keeps the setting it had.
            if (enemy.SceneObject.ActiveInHierarchy && enemy.AIController.Exists()) enemy.AIController.ChangeActive(isActive);
        }
    }

    public void BlockTouch(bool blocked)
    {
        if (BattleCommonUI.Validation() && BattleCommonUI.InputBlock.Exists()) BattleCommonUI.InputBlock.SetActive(blocked);
        // Blocking also ends what is under way: the walk here, then a long press and a pan below.
        // Unblocking only lifts the blocks.
        if (blocked && UserPlayerChara.Exists()) UserPlayerChara.MoveStop();
        if (blocked && TomoeController.Validation())
        {
            TomoeController.Instance.OnLongPressCompleted(GestureController);
            TomoeController.Instance.OnPanCompleted(GestureController);
        }
        if (UserGestureInput.Exists()) UserGestureInput.Block(blocked);
    }

    public void AddIgnoreObjectToGesture(SceneObject ignored) => GestureController.AddIgnoreTouchObject(ignored);

    public void SetupCamera(BattlePlayerController player)
    {
        var camera = BattleMainCameraController.Instance;
        camera.Setup(GestureController);
        player.DamageStartEvent += camera.SetPlayerDamageQuake;
        player.MysteryAttackStartEvent += () =>
        {
            // The zoom holds until the end event releases it with the same type.
            camera.StartPriorityZoom(PriorityZoomType.Mystery);
            camera.SetMysteryQuake();
        };
        player.MysteryAttackEndEvent += () => camera.EndPriorityZoom(PriorityZoomType.Mystery);
        camera.DefaultZoom = BattleMenuSetting.CameraZoom;
    }

    /// <summary>Dims the stage while the user's special move plays.</summary>
    public void SetupMysteryLightIntensity()
    {
        UserPlayerChara!.MysteryAttackStartEvent += () => LightController.SetIntensity(LightIntensity.MIN);
        UserPlayerChara.MysteryAttackEndEvent += () => LightController.SetIntensity(LightIntensity.MAX);
    }

    /// <summary>
    /// The three switches are static and so outlive the stage: Init turns them on and Destroyed
    /// turns them off again. Change them together here, so that characters, input and effects
    /// agree.
    /// </summary>
    public static void ToggleCorrectionWithCameraAngle(bool enable)
    {
        SkeletalCharacterController.AdjustedByCameraAngle = enable;
        BattleUserGestureInput.AdjustedByCameraAngle = enable;
        EffectGenerator.AdjustedByCameraAngle = enable;
    }

    /// <summary>Plays the current field's music, whichever field is named, and the user's first words.</summary>
    public void PlayBattleStartSounds(int battleFieldIndex)
    {
        PlayBattleFieldBGM(currentBattleFieldIndex);
        PlayBattleStartVoice();
    }

    public void PlayBattleFieldBGM(int battleFieldIndex)
    {
        // The second form goes before the boss, and the boss before the field's own music. The
        // first two look at the current field, so the argument counts only in the last case: asked
        // for field 3 while field 2 is current and has a boss event, this picks the boss music.
        var cue = IsTransformDrenn ? SoundResourceSetting.BGM.InGame.DrennClimax(ClimaxAttribute)
            : IsBossField ? SoundResourceSetting.BGM.InGame.BossBattle()
            : stageInformation.battleFieldDictionary[battleFieldIndex].data.bgmName;
        // Without a cue nothing is called, so this leaves the music as it is.
        if (!string.IsNullOrEmpty(cue)) OnyrSound.Instance.PlayBGM(cue, 0, OnyrSound.DEFAULT_BGM_FADEOUT_TIME);
    }

    /// <summary>
    /// The attribute of the first enemy whose master row has drenn_flag, or NONE if there is no
    /// such enemy. Every enemy examined must have a master row, or the lookup throws.
    /// </summary>
    private UnitAttributeKind ClimaxAttribute => AllEnemyList.Select(enemy => enemy.EnemyParameter)
        .Where(enemy => MasterData.Enemy[enemy.EnemyId].drenn_flag).Select(enemy => enemy.Attribute).FirstOrDefault(UnitAttributeKind.NONE);

    public void PlayBattleStartVoice()
    {
        // The pattern also rules out a missing character, so this can be called before one is set;
        // a dead one stays silent.
        if (UserPlayerChara is BattlePlayerController { isUser: true, IsDead: false } user)
            BattleUserCharacterVoice.Play(user.PlayerParameter.UnitID, VoiceCategory.SecondCategory.BATTLE_START);
    }
}
