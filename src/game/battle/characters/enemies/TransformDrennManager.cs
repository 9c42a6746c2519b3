using ONYR.Tool.BattleAnimationEditor;

namespace ONYR.UI.Utility.Battle;

/// <summary>
/// Replaces a boss that has run out of hit points by its true form, with a cut-in during which the fight and its clock stand still.
/// </summary>
public sealed class TransformDrennManager : SingletonComponentBase<TransformDrennManager>, IRealtimeListener
{
    /// <summary>The places of the cut-in's items.</summary>
    public enum CutinDefine { METAMORPHOSIS_EFFECT, INSERT, ENEMY, DRENN }

    private const string DEAD_ANIMATION_NAME_PART = "dead";
    private const float FadeTime = 0.2f, MusicFadeTime = 0.6f;

    /// <summary>Real seconds after which a cut-in that never tells its end is over anyway.</summary>
    private const float LongestCutin = 20;

    private BattleAnimationDirector? cutin;
    private IDisposable? stop;
    private bool isLoadingResource;

    public event Action? TransformToDrennEvent, CutinEndEvent;

    /// <summary>The fight waits for this client's word. Nobody sets it at present, so a new master never has to give it.</summary>
    public bool IsWaitingBattleStart { get; set; }

    public void TransformToDrenn(TransformDrennEventData eventData)
    {
        TransformToDrennEvent?.Invoke();
        StartRoutine(StartCutin(eventData));
    }

    public void TransformToEnemy(TransformDrennEventData eventData)
    {
        if (!TryFind(eventData.uniqueIdOfDrenn, out var drenn, out var enemy)) return;
        enemy.Transform.Position = drenn.Transform.Position;
        Swap(drenn, enemy);
        // Its fall has switched that off, and it must be able to end the next one.
        enemy.SkeletalController.Animator!.Enabled = true;
        enemy.Dead();
    }

    /// <summary>For a client that comes back after the change: no cut-in, no music.</summary>
    public void RestoreEvent(TransformDrennEventData eventData)
    {
        if (!TryFind(eventData.uniqueIdOfEnemy, out var enemy, out var drenn)) return;
        Swap(enemy, drenn);
        DarkenRoom(eventData);
        SwitchMind(drenn, drenn.Decides);
    }

    public void OnMasterClientSwitched(RealtimePlayer newMasterClient)
    {
        if (newMasterClient.IsLocal && IsWaitingBattleStart) stop?.Dispose();
    }

    public IEnumerator StartCutin(TransformDrennEventData eventData)
    {
        if (!TryFind(eventData.uniqueIdOfEnemy, out var enemy, out var drenn)) yield break;
        var fall = Fell(enemy);
        StartRoutine(LoadResource(eventData));
        yield return Wait.Seconds(fall);
        while (isLoadingResource) yield return null;
        // The time may have run out meanwhile.
        if (Hud.IsDecided) yield break;

        using var block = CommonUI.BlockInput();
        StageManager.Instance.BlockTouch(true);
        yield return CommonUI.PlayFadeOutAsync(FadeTime);
        if (eventData.setPositionType == TransformDrennSetPositionType.ENEMY) drenn.Transform.Position = enemy.Transform.Position;
        Swap(enemy, drenn);
        if (cutin.Exists()) yield return Play(cutin);
        yield return OnCutinEnd(eventData);
    }

    /// <summary>Whatever fails to load is left out; without the cut-in itself the two are simply swapped.</summary>
    public IEnumerator LoadResource(TransformDrennEventData eventData)
    {
        if (!TryFind(eventData.uniqueIdOfEnemy, out var enemy, out var drenn)) yield break;
        isLoadingResource = true;
        try
        {
            BattleAnimationDirector? template = null;
            yield return AssetLoader.Instance.LoadAsync<BattleAnimationDirector>(ResourceSetting.Template.Ingame.GetTransformDrenn(),
                loaded => template = loaded);
            if (!template.Exists()) yield break;
            var made = Util.Instantiate(template, SceneObject);
            var (items, textures, drennId) = (made.AnimationItemList, new Dictionary<int, Texture?>(), drenn.EnemyParameter.EnemyId);
            StartRoutine(LoadTexture(textures, 0, ImageResourceSetting.Unit.GetEnemyCutinTxtTextureName(drennId)));
            StartRoutine(LoadTexture(textures, 1, ImageResourceSetting.Unit.GetEnemyCutinImgTextureName(drennId)));
            yield return items[(int)CutinDefine.METAMORPHOSIS_EFFECT].Load();
            yield return items[(int)CutinDefine.INSERT].Load();
            yield return WaitTextureSetup(textures, 2);
            ShowTextures((BattleAnimationItem)items[(int)CutinDefine.INSERT], textures);
            Cast((SkeletalAnimationItem)items[(int)CutinDefine.ENEMY], enemy, eventData.animNameArrOfEnemy);
            Cast((SkeletalAnimationItem)items[(int)CutinDefine.DRENN], drenn, eventData.animNameArrOfDrenn);
            made.ManagedCameraList = [Camera.Main, StageManager.Instance.UICamera, CommonUI.CommonCamera];
            made.ReflectUpdateMode();
            cutin = made;
            // The director listens to its clip from its first frame on.
            yield return null;
        }
        finally { isLoadingResource = false; }
    }

    /// <summary>Ends when so many loads have, also without their texture.</summary>
    public IEnumerator WaitTextureSetup(Dictionary<int, Texture?> textureDictionary, int textureNum)
    {
        while (textureDictionary.Count < textureNum) yield return null;
    }

    public IEnumerator OnCutinEnd(TransformDrennEventData eventData)
    {
        yield return Wait.EndOfFrame;
        if (cutin.Exists()) cutin.SceneObject.Destroy();
        DarkenRoom(eventData);
        if (!TryFind(eventData.uniqueIdOfEnemy, out _, out var drenn)) yield break;
        foreach (var billboard in drenn.CharaObjRoot.GetComponentsInChildren<BillboardController>())
        {
            billboard.Enabled = true;
            billboard.Setup();
        }
        CutinEndEvent?.Invoke();
        yield return CommonUI.PlayFadeInAsync(FadeTime);
        if (Hud.IsDecided) yield break;
        OnyrSound.Instance.StopBGM(MusicFadeTime);
        OnyrSound.Instance.PlayBGM(SoundResourceSetting.BGM.InGame.DrennClimax(drenn.Parameter.Attribute), 0, MusicFadeTime);
        StageManager.Instance.BlockTouch(false);
        SwitchMind(drenn, drenn.Decides);
    }

    public static void SetAbsScale(Transform transform) => transform.LocalScale = Vector3.Abs(transform.LocalScale);

    private static IEnumerator LoadTexture(Dictionary<int, Texture?> textures, int key, string name)
    {
        Texture? texture = null;
        yield return AssetLoader.Instance.LoadAsync<Texture>(name, loaded => texture = loaded);
        textures[key] = texture;
    }

    /// <summary>The cut-in shows the true form's title and its picture in two places each.</summary>
    private static void ShowTextures(BattleAnimationItem insert, Dictionary<int, Texture?> textures)
    {
        foreach (var (key, texture) in textures)
        {
            if (!texture.Exists()) continue;
            insert.ReplaceTexture(key * 2, texture);
            insert.ReplaceTexture(key * 2 + 1, texture);
        }
    }

    /// <summary>Lets it fall without letting it die, and gives the seconds that this takes.</summary>
    private static float Fell(BattleEnemyController enemy)
    {
        SwitchMind(enemy, false);
        enemy.CancelActionFromDamage();
        enemy.IsCancelOccurObject = true;
        var body = enemy.SkeletalController;
        body.SkeletonAnimation.Loop = body.Animator!.Enabled = false;
        return body.AnimNameList.Find(name => name.Contains(DEAD_ANIMATION_NAME_PART)) is { } fall
            ? body.PlayWithAngleTypeFromName(fall)?.Length ?? 0
            : 0;
    }

    private IEnumerator Play(BattleAnimationDirector director)
    {
        var isOver = false;
        director.AnimationEnd += () => isOver = true;
        Clock.Scale = 0;
        stop = BattleTimeManager.Instance.StartStopTime();
        try
        {
            director.Restart();
            for (var end = Clock.UnscaledTime + LongestCutin; !isOver && !Hud.IsDecided && Clock.UnscaledTime < end;) yield return null;
        }
        finally
        {
            Clock.Scale = 1;
            stop.Dispose();
        }
    }

    /// <summary>The cut-in shows a copy of the body, upright and unmirrored.</summary>
    private static void Cast(SkeletalAnimationItem item, BattleEnemyController enemy, string[] motions)
    {
        var actor = Util.Instantiate(enemy.SkeletalController, item.SceneObject);
        foreach (var billboard in actor.GetComponentsInChildren<BillboardController>(includeInactive: true)) billboard.Enabled = false;
        actor.SkeletonAnimation.Transform.LocalRotation = Quaternion.Identity;
        SetAbsScale(actor.SkeletonAnimation.Transform);
        actor.SkeletonAnimation.Tint = SkeletalCharacterGenerator.Instance.SkeletonColor;
        item.skeletalCharacterId = enemy.EnemyParameter.EnemyId;
        if (motions.Length > 0) item.animationNameArray = motions;
        item.SkeletalCharacterController = actor;
    }

    private static void Swap(BattleEnemyController leaving, BattleEnemyController coming)
    {
        coming.SceneObject.SetActive(true);
        if (leaving.TargetChara is BattlePlayerController watched) watched.RemoveWatcher(leaving);
        leaving.SceneObject.SetActive(false);
        leaving.TransformationData!.isTransformedOnce = true;
    }

    private static void DarkenRoom(TransformDrennEventData eventData)
    {
        var room = StageObjects.Find<BossRoomGimmickController>(eventData.uniqueIdOfBossRoom);
        if (room.Exists()) room.ChangeState((int)BossRoomGimmickController.BossRoomState.AFTER);
    }

    private static void SwitchMind(BattleEnemyController enemy, bool isOn)
    {
        if (enemy.AIController.Exists()) enemy.AIController.ChangeActive(isOn);
    }

    private static bool TryFind(int uniqueId, [NotNullWhen(true)] out BattleEnemyController? one,
        [NotNullWhen(true)] out BattleEnemyController? other)
    {
        one = StageManager.Instance.AllEnemyList.Find(enemy => enemy.Exists() && enemy.TypeUniqueId == uniqueId);
        other = one.Exists() ? one.TransformationData?.character as BattleEnemyController : null;
        if (one.Exists() && other.Exists())
        {
            // It may have fallen in another of its forms.
            one = one.CurrentForm;
            return true;
        }
        Debug.LogError($"The enemy {uniqueId} has no second form to change places with.");
        return false;
    }
}
