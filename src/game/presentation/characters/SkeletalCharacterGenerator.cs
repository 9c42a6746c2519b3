/*
 * Builds characters and parts in coroutines that load the assets, instantiate a copy, set it up
 * and hand it to a callback. Player and enemy builds each hold an id in a list of running builds;
 * it is removed when the build succeeds or gives up, and the waiting routines poll these lists. A
 * player also gets a copy of its model, whose animations are replaced by retargeted ones before it
 * is shown. The callback is skipped when a build fails, so callers that must know the end wait for
 * the id.
 */
namespace ONYR.UI.Utility.Skeletal;

/// <summary>
/// Builds characters from the asset packages: units of a shared controller, their own model and the animations of their motion type;
/// enemies of one template each; and loose parts such as weapons.
/// </summary>
public sealed partial class SkeletalCharacterGenerator : SingletonComponentBase<SkeletalCharacterGenerator>
{
    /// <summary>
    /// Ids of the builds that still run. Players and enemies are numbered apart, so both lists can
    /// hold a 0 at once, and a freed id is given out again.
    /// </summary>
    private readonly List<int> playerCreateIdList = [];
    private readonly List<int> enemyCreateIdList = [];

    /// <summary>Parts are copies of it with another skeleton.</summary>
    [Authored] public SkeletonFigure PartsBaseObj { get; set; } = null!;

    /// <summary>The tint of everything that is built.</summary>
    [Authored] public Colour SkeletonColor { get; set; } = SkeletonFigure.Neutral;

    /// <summary>Lighter than neutral, too, for eyes that don't tell red from green.</summary>
    [Authored] public Colour EnemyAttackColor { get; set; } = new(1, 0.7f, 0.64f);

    // Players

    public int CreatePlayerChara(int unitId, SceneObject? root, string objName, List<string>? playAnimList,
        Action<SkeletalCharacterController>? callBack)
    {
        // The id is listed before the routine starts, so a wait for it can't miss a build that has
        // yet to begin.
        var createId = GetCreateId(playerCreateIdList, isAutoAdd: true);
        StartRoutine(CreatePlayerCharaAsync(unitId, root, objName, playAnimList, callBack, createId));
        return createId;
    }

    public IEnumerator CreatePlayerCharaAsync(int unitId, SceneObject? root, string objName, List<string>? playAnimList,
        Action<SkeletalCharacterController>? callBack, int createId) =>
        CreatePlayerCharaAsync(unitId, 0, root, objName, playAnimList, callBack, -1, createId);

    /// <param name="weaponId">Weapons are parts of their own, which the character takes later.</param>
    /// <param name="playAnimList">Animations beside the common ones.</param>
    /// <param name="customMotionTypeId">-1 for the unit's own.</param>
    /// <param name="createId">-1 for none.</param>
    public IEnumerator CreatePlayerCharaAsync(int unitId, int weaponId, SceneObject? root, string objName, List<string>? playAnimList,
        Action<SkeletalCharacterController>? callBack,
        int customMotionTypeId, int createId)
    {
        // Holds the character from its instantiation until it is complete. While it is set, the
        // finally destroys the character, whether the build stops early or throws.
        SkeletalCharacterController? unfinished = null;
        try
        {
            // One number picks both the common animation names and the fluid files, so a custom
            // motion type exchanges the two together.
            var motionTypeId = customMotionTypeId == -1 ? MasterData.Unit[unitId].motion_type_id : customMotionTypeId;
            // SetupAnimationNameForPlayer reads the common settings without waiting, so they have
            // to be ready before it is called.
            if (!BattlePlayerSettingManager.Instance.IsInit) yield return StartRoutine(BattlePlayerSettingManager.Instance.WaitInitAsync());
            var (effects, template, model) = (new List<string>(), (SkeletalCharacterController?)null, (SkeletonData?)null);
            yield return PlayerControllerResourceLoad(isCache: true, loaded => template = loaded, effects);
            // The list is empty when the template came from the pool, and the wait then ends at
            // once.
            yield return WaitEffects(effects);
            yield return PlayerModelResourceLoad(unitId, isCache: true, loaded => model = loaded);
            // Nothing is instantiated yet, so giving up here only frees the id in the finally.
            if (!template.Exists() || !model.Exists())
            {
                Debug.LogError("モデルの取得に失敗しました。 unitId: " + unitId);
                yield break;
            }
            var character = unfinished = Util.Instantiate(template, root);
            character.SceneObject.Name = string.IsNullOrEmpty(objName) ? model.Name : objName;
            character.characterKind = BattleCharacterKind.PLAYER;
            // Has to come before the animations are loaded, because PlayerAnimationResourceLoad
            // takes its mix tags from the AnimNameList that is set here.
            character.SetupAnimationNameForPlayer(motionTypeId);
            // Retarget clears and refills the animations of this model, and the controller may
            // destroy it along with the character. Without the copy both would hit the pooled
            // model that other characters are built from.
            character.SkeletonAnimation.Data = model.Copy();
            Setup(character);
            // It stays unseen until it can move.
            character.SceneObject.SetActive(false);
            var (baseTexts, fluidTexts) = (new List<TextAsset>(), new List<TextAsset>());
            yield return PlayerAnimationResourceLoad(character, motionTypeId, isCache: true, playAnimList, baseTexts, fluidTexts);
            // The character may have been destroyed during the wait, for instance together with
            // its root. Then there is nothing to animate or to hand over.
            if (!character.Exists()) yield break;
            Retarget(character.SkeletonAnimation, baseTexts, fluidTexts);
            character.SceneObject.SetActive(true);
            // The callback may have another character made, which takes the id that is free then.
            playerCreateIdList.Remove(createId);
            (createId, unfinished) = (-1, null);
            // The character is the receiver's from here on: unfinished is null, so it survives
            // even a callback that throws.
            callBack?.Invoke(character);
        }
        finally
        {
            // After success createId is -1, which GetCreateId never gives out, so nothing is
            // removed a second time.
            playerCreateIdList.Remove(createId);
            // Whoever gives up half-way leaves nobody behind.
            if (unfinished.Exists()) unfinished.SceneObject.Destroy();
        }
    }

    private static void Retarget(SkeletonFigure figure, List<TextAsset> baseTexts, List<TextAsset> fluidTexts)
    {
        // A null from GetSkeletonDataFromJson, given when an atlas of the model is gone, is
        // dropped. A damaged text throws instead and ends the whole build.
        List<SkeletonData> Read(List<TextAsset> texts) =>
            [.. texts.Select(text => OnyrSkeletalUtility.GetSkeletonDataFromJson(figure, text)).OfType<SkeletonData>()];
        // AnimationRetarget only adds animations, so those that came with the model would
        // otherwise stay beside the new ones.
        figure.Data!.Motions.Clear();
        OnyrSkeletalUtility.AnimationRetarget(figure, Read(baseTexts), Read(fluidTexts));
    }

    // Enemies

    public int CreateEnemyChara(int enemyID, SceneObject? root, string objName, Action<SkeletalCharacterController>? callBack)
    {
        var createId = GetCreateId(enemyCreateIdList, isAutoAdd: true);
        StartRoutine(CreateEnemyCharaAsync(enemyID, root, objName, callBack, createId));
        return createId;
    }

    /// <summary>
    /// No wait lies between making the enemy and the callback, so it isn't hidden in the meantime
    /// as a player is.
    /// </summary>
    public IEnumerator CreateEnemyCharaAsync(int enemyID, SceneObject? root, string objName,
        Action<SkeletalCharacterController>? callBack, int createId)
    {
        try
        {
            var (effects, template) = (new List<string>(), (SkeletalCharacterController?)null);
            yield return EnemyResourceLoad(enemyID, isCache: true, loaded => template = loaded, effects);
            yield return WaitEffects(effects);
            var character = MakeEnemy(template, root, objName);
            // As above, before the callback.
            enemyCreateIdList.Remove(createId);
            // The callback may start another enemy that takes the freed id, say 0. If createId
            // were still 0, the finally would remove the new build's entry, and a wait for it
            // would end too early.
            createId = -1;
            if (character.Exists()) callBack?.Invoke(character);
        }
        finally { enemyCreateIdList.Remove(createId); }
    }

    /// <summary>At once, of what the pool already has.</summary>
    public void CreateEnemyCharaSync(int enemyID, SceneObject? root, string objName,
        Action<SkeletalCharacterController>? callBack, int createId)
    {
        // A pool miss is logged and gives no callback, so the enemy has to be loaded with isCache
        // before. Effects aren't waited for here.
        var character = MakeEnemy(Pooled<SkeletalCharacterController>(ResourceSetting.Skeletal.EnemyControllerName(enemyID)),
            root, objName);
        enemyCreateIdList.Remove(createId);
        if (character.Exists()) callBack?.Invoke(character);
    }

    private SkeletalCharacterController? MakeEnemy(SkeletalCharacterController? template, SceneObject? root, string objName)
    {
        if (!template.Exists())
        {
            Debug.LogError("Create skeletal character failed!");
            return null;
        }
        var character = Util.Instantiate(template, root);
        // Without a name the enemy keeps the one it was instantiated with, whereas a player takes
        // that of its model.
        if (!string.IsNullOrEmpty(objName)) character.SceneObject.Name = objName;
        character.characterKind = BattleCharacterKind.ENEMY;
        Setup(character);
        return character;
    }

    /// <summary>
    /// Initialises the figure, so a player's model must be assigned before this is called. Looping
    /// is just the starting state: the animator's clips switch it on and off later.
    /// </summary>
    private void Setup(SkeletalCharacterController character)
    {
        character.SkeletonAnimation.Loop = true;
        character.SkeletonAnimation.Initialise();
        OnyrSkeletalUtility.SetSkeletalAnimationColor(character.SkeletonAnimation, SkeletonColor);
        SetupShadow(character);
    }

    /// <summary>Turns the shadow towards the battle camera.</summary>
    public static void SetupShadow(SkeletalCharacterController skeletalCharacterController)
    {
        // A missing shadow is logged and doesn't stop the build.
        if (!skeletalCharacterController.ShadowObj.Exists())
            Debug.LogError("影オブジェクトが設定されていません。 skeletal chara name: " + skeletalCharacterController.SceneObject.Name);
        else if (SkeletalCharacterController.AdjustedByCameraAngle)
        {
            var shadow = skeletalCharacterController.ShadowObj.Transform;
            // Only Y is replaced: (90, 0, 0) becomes (90, 45, 0) at an azimuth of 45. The angle is
            // read once, so a later turn of the camera needs another call.
            shadow.LocalEuler = shadow.LocalEuler with { Y = BattleMainCameraController.Instance.cameraSettings.AzimuthAngle };
        }
    }

    // Parts

    public IEnumerator CreatePartsAsync(string assetBundleName, SceneObject? root, string objName, Action<SkeletonFigure>? callBack)
    {
        SkeletonData? data = null;
        yield return PartsResourceLoad(assetBundleName, isCache: true, loaded => data = loaded);
        // Parts have no id, so neither waiting routine covers them, and a failed load shows only
        // in the log and the missing callback.
        if (!data.Exists())
        {
            Debug.LogWarning("Create skeletal parts object failed! Name: " + assetBundleName);
            yield break;
        }
        var part = Util.Instantiate(PartsBaseObj, root);
        part.SceneObject.Name = string.IsNullOrEmpty(objName) ? assetBundleName : objName;
        // Assigned as loaded, without the Copy that a player's model gets. ChangeParts only reads
        // a part's slots and attachments.
        part.Data = data;
        OnyrSkeletalUtility.SetSkeletalAnimationColor(part, SkeletonColor);
        callBack?.Invoke(part);
    }

    // Waiting

    /// <summary>The smallest id that the list doesn't hold.</summary>
    public static int GetCreateId(List<int> createIdList, bool isAutoAdd)
    {
        // Fills gaps first: [0, 1, 3] gives 2, an empty list 0. Unless isAutoAdd is set the id
        // isn't reserved, and the next call returns the same one.
        var id = 0;
        while (createIdList.Contains(id)) id++;
        if (isAutoAdd) createIdList.Add(id);
        return id;
    }

    public IEnumerator WaitCreatePlayerCharaAsync(List<int> createIdList) => WaitCreated(createIdList, playerCreateIdList);
    public IEnumerator WaitCreateEnemyCharaAsync(List<int> createIdList) => WaitCreated(createIdList, enemyCreateIdList);

    /// <summary>
    /// Ends once no wanted id is running, at once for an empty list. Failed and finished builds
    /// count alike, as both have left the list. Both lists are read anew on each pass, so ids added
    /// to the wanted ones meanwhile are waited for, too.
    /// </summary>
    private static IEnumerator WaitCreated(List<int> wanted, List<int> running)
    {
        while (wanted.Exists(running.Contains)) yield return null;
    }
}
