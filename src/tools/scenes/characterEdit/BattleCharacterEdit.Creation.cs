/*
 * Builds units and enemies from the typed ids and removes them again. A creation reads its inputs,
 * checks by loading that the assets exist, and then makes the copies one after another under the
 * loading panel. Each copy is placed below root, taken on for steering and camera as the
 * checkboxes say, and entered in the stage's lists. An enemy also carries handlers that pass
 * guides, steering and buttons on to the form it changes into. Deleting takes the characters of
 * one kind from root and empties their lists.
 */
namespace ONYR.UI.Scenes.Tools.BattleCharacterEdit;

// Makes and deletes characters. They are in test mode: hits show their numbers and change nothing.
public sealed partial class BattleCharacterEdit
{
    /// <summary>A quarter turn lays one guide down and sets the other up. The 30 degrees turn both about the character.</summary>
    private static readonly Quaternion GuideRotation = Maths.Euler(90, 30, 0);

    /// <summary>
    /// These three are copied from the checkboxes when enemies are made. UpdateCharEdit reads them
    /// later, so a checkbox switched in between does not count for a transformation.
    /// </summary>
    [Authored] public bool controlEnemy { get; set; }
    [Authored] public bool flgCameraFollowEnemy { get; set; }
    [Authored] public bool aiEnemy { get; set; }

    // Without its template there is no such guide.
    [Authored] private SceneObject? effectGuideObj { get; set; }
    [Authored] private SceneObject? scaleGuideObj { get; set; }

    [Authored] private TextInput unitIdInput { get; set; } = null!;
    [Authored] private TextInput EnemyIDInput { get; set; } = null!;
    [Authored] private PopupList countCreateUnitPopup { get; set; } = null!;
    [Authored] private PopupList countCreateEnemyPopup { get; set; } = null!;
    [Authored] private CheckBox controlPlayerToggle { get; set; } = null!;
    [Authored] private CheckBox cameraFollowPlayerToggle { get; set; } = null!;
    [Authored] private CheckBox controlEnemyToggle { get; set; } = null!;
    [Authored] private CheckBox aiEnemyToggle { get; set; } = null!;
    [Authored] private CheckBox toggleFlgCameraFollowEnemy { get; set; } = null!;
    [Authored] private CheckBox toggleFlgUnitEffectGuide { get; set; } = null!;
    [Authored] private CheckBox toggleFlgEnemyEffectGuide { get; set; } = null!;
    [Authored] private CheckBox toggleFlgUnitScaleGuide { get; set; } = null!;
    [Authored] private CheckBox toggleFlgEnemyScaleGuide { get; set; } = null!;

    [Callable] public void OnCreatePlayer() => StartRoutine(CreatePlayerAsync());
    [Callable] public void OnCreateEnemy() => StartRoutine(CreateEnemyAsync());
    [Callable] public void OnDeletePlayer() => DeletePlayer();
    [Callable] public void OnDeleteEnemy() => DeleteEnemy();

    /// <summary>
    /// The answer comes through the callback, since a routine cannot return a value. Read it only
    /// after the routine has been yielded.
    /// </summary>
    public static IEnumerator CheckValidUnit(int unitId, Action<bool> result) =>
        CheckValid(ResourceSetting.Skeletal.PlayerModelDataName(unitId), "存在しないユニットIDが入力されています。 入力されたユニットID: " + unitId, result);

    public static IEnumerator CheckValidEnemy(int enemyId, Action<bool> result) =>
        CheckValid(ResourceSetting.Battle.EnemyControllerName(enemyId), "存在しない敵IDが入力されています。 入力された敵ID: " + enemyId, result);

    /// <summary>Stops at the first one that is missing.</summary>
    public static IEnumerator CheckValidSkill(List<int> skillControllerIdList, Action<bool> result)
    {
        // Stays true for an empty list, so a unit without skills passes.
        var isValid = true;
        foreach (var id in skillControllerIdList)
        {
            // Each check is waited for before the next starts, which is why isValid is settled
            // when the line below reads it.
            yield return CheckValid(ResourceSetting.Battle.PlayerSkillName(id),
                "存在しないスキルコントローラIDが入力されています。 入力されたスキルコントローラID: " + id, exists => isValid = exists);
            if (!isValid) break;
        }
        result(isValid);
    }

    /// <summary>
    /// Loads under the common base type, as only the asset's existence matters here, not its kind.
    /// </summary>
    private static IEnumerator CheckValid(string asset, string missing, Action<bool> result) =>
        ToolAssets.Load<EngineObject>(asset, loaded =>
    {
        if (!loaded.Exists()) Debug.LogError(missing);
        result(loaded.Exists());
    });

    public IEnumerator CreatePlayerAsync()
    {
        if (!unitIdInput.TryRead(out int id)) yield break;
        var isValid = false;
        // unitId takes the typed id before the check, so it keeps an id that turns out to be
        // missing.
        yield return CheckValidUnit(unitId = id, result => isValid = result);
        // The skill rows are read only now, so edits made up to the end of the unit's check still
        // count.
        if (!isValid || !UpdateSkillControllerId()) yield break;
        yield return CheckValidSkill(skillControllerIdList, result => isValid = result);
        if (isValid) yield return Loading("プレイヤー作成中", CreatePlayers(id));
    }

    private IEnumerator CreatePlayers(int id)
    {
        // root goes to the chosen field before any unit is made below it. An input that is no
        // number ends the work with nothing made.
        if (!weaponIdInput.TryRead(out int weaponId) || !countCreateUnitPopup.TryRead(out int count) || !GoToChosenField()) yield break;
        var deck = new BattleDeckData(null, 0) { weaponId = weaponId };
        // Action ids count from 1 in the order of the rows: the skill in the first row gets 1, the
        // third gets 3.
        deck.testWeaponData.AddRange(skillControllerIdList.Select((skill, row) =>
            new BattleDeckData.TestWeaponData { actionSkillId = row + 1, skillControllerId = skill }));
        // A name that no motion type has, or settings that are not there, fall back to the unit's
        // own motion.
        var motionTypeId = MotionTypes.Find(type => type.motionTypeName == motionTypePopup.Value)?.motionTypeId
            ?? BattleCharacterGenerator.OwnMotionType;
        // A count of 0 or less still makes one.
        for (var copy = 0; copy < Math.Max(1, count); copy++)
        {
            BattlePlayerController? unit = null;
            yield return npcLoad.EnableNpc
                ? npcLoad.CreateNpc(id, deck, root, motionTypeId, made => unit = made)
                : BattleCharacterGenerator.Instance.CreatePlayerCharaAsync(id, deck, root, "", made => unit = made, null, motionTypeId);
            // One failed copy ends the run. The copies before it stay on the field and in the
            // stage's list.
            if (!unit.Exists()) yield break;
            // An NPC is never steered by the user, even with the checkbox on.
            var isSteered = !unit.IsNpc && controlPlayerToggle.IsChecked;
            TakeOn(unit, isSteered, cameraFollowPlayerToggle.IsChecked);
            if (isSteered)
            {
                unit.isUser = true;
                unit.SetTargeting();
                Stage.SetUserPlayerChara(unit);
            }
            Place(unit, copy, toggleFlgUnitEffectGuide, toggleFlgUnitScaleGuide);
            Stage.ExistPlayerList.Add(unit);
        }
        // The followed character can be an enemy or nobody when the camera checkbox is off. Then
        // gestures and attack buttons stay as they are.
        if (EditChara is not BattlePlayerController) yield break;
        SetupGesture();
        yield return CreateAttackButton();
    }

    public IEnumerator CreateEnemyAsync()
    {
        if (!EnemyIDInput.TryRead(out int id)) yield break;
        var isValid = false;
        yield return CheckValidEnemy(enemyId = id, result => isValid = result);
        if (isValid) yield return Loading("敵作成中", CreateEnemies(id));
    }

    private IEnumerator CreateEnemies(int id)
    {
        (controlEnemy, aiEnemy, flgCameraFollowEnemy) =
            (controlEnemyToggle.IsChecked, aiEnemyToggle.IsChecked, toggleFlgCameraFollowEnemy.IsChecked);
        // The three values above are kept even when this line ends the creation.
        if (!countCreateEnemyPopup.TryRead(out int count) || !GoToChosenField()) yield break;
        for (var copy = 0; copy < Math.Max(1, count); copy++)
        {
            BattleEnemyController? enemy = null;
            yield return BattleCharacterGenerator.Instance.CreateEnemyCharaAsync(id, root, "", made => enemy = made, enemyStatusId: 0);
            if (!enemy.Exists()) yield break;
            Place(enemy, copy, toggleFlgEnemyEffectGuide, toggleFlgEnemyScaleGuide);
            TakeOn(enemy, controlEnemy, flgCameraFollowEnemy);
            if (aiEnemy) enemy.AIController!.ChangeActive(true);
            // Subscribed for each enemy, followed or not, so that a new form is taken on like the
            // old one.
            OnTransformation(enemy, UpdateCharEdit);
            // An enemy goes into both lists, and DeleteEnemy has to empty both.
            Stage.LivingEnemyList.Add(enemy);
            Stage.AllEnemyList.Add(enemy);
        }
        if (EditChara is BattleEnemyController) yield return CreateAttackButton();
    }

    /// <summary>The form that an enemy has changed into gets what the enemy had.</summary>
    public void UpdateCharEdit(BattleEnemyController? enemy)
    {
        if (!enemy.Exists()) return;
        TakeOn(enemy, controlEnemy, flgCameraFollowEnemy);
        StartRoutine(UpdateAttackButton());
        // The new form is another object with its own event. Without this, a second transformation
        // would go unnoticed.
        OnTransformation(enemy, UpdateCharEdit);
    }

    /// <summary>
    /// Puts a character in test mode and, where asked, gives it gesture input and the camera. With
    /// several followed copies the last one stays as editChara.
    /// </summary>
    private void TakeOn(BattleCharacterController chara, bool isSteered, bool isFollowed)
    {
        chara.testMode = true;
        // The test for an existing component keeps a character from getting two inputs, which
        // would each handle the same gesture.
        if (isSteered && !chara.GetComponent<BattleUserGestureInput>().Exists())
            chara.AddComponent<BattleUserGestureInput>().Setup(gestureController, isInputBlock: false);
        if (!isFollowed) return;
        editChara = chara;
        BattleMainCameraController.Instance.SetMainTarget(chara.BodyTransform.SceneObject);
    }

    private void Place(BattleCharacterController chara, int copy, CheckBox effectGuide, CheckBox scaleGuide)
    {
        // Copies stand on a diagonal from where they were made: with a spacing of 2 and 2, the
        // third copy (copy = 2) moves by 4 in X and 4 in Z. The height is set to 0 in any case.
        chara.Transform.Position = (chara.Transform.Position + copy * new Vector3(charaSpaceX, 0, charaSpaceZ)) with { Y = 0 };
        if (effectGuide.IsChecked) SetEffectGuide(chara);
        if (scaleGuide.IsChecked) SetScaleGuide(chara);
    }

    /// <summary>
    /// Each setter hands itself on as the handler, so the form after a transformation gets the same
    /// guide.
    /// </summary>
    public void SetEffectGuide(BattleCharacterController? chara) => SetGuide(effectGuideObj, chara, SetEffectGuide);
    public void SetScaleGuide(BattleCharacterController? chara) => SetGuide(scaleGuideObj, chara, SetScaleGuide);

    private static void SetGuide(SceneObject? template, BattleCharacterController? chara, Action<BattleEnemyController> again)
    {
        if (!template.Exists() || !chara.Exists()) return;
        // The guide becomes a child of the character, so it moves and goes with it.
        Util.Instantiate(template, chara.SceneObject, Vector3.Zero, Vector3.One).Transform.Rotation = GuideRotation;
        if (chara is BattleEnemyController enemy) OnTransformation(enemy, again);
    }

    /// <summary>
    /// Removing first keeps the handler in the event just once, however often it is added; removing
    /// one that is absent does nothing. A handler held twice would set two guides at one
    /// transformation.
    /// </summary>
    private static void OnTransformation(BattleEnemyController enemy, Action<BattleEnemyController> handler) =>
        enemy.TransformationEnemyEvent = enemy.TransformationEnemyEvent - handler + handler;

    public void SetupGesture() => gestureController.Setup(mainCamera, uiCamera);

    public void DeletePlayer()
    {
        Delete<BattlePlayerController>();
        // The stage's lists are touched only when StageManager.Validation allows it, but the
        // characters are deleted either way.
        if (StageManager.Validation()) Stage.ExistPlayerList.Clear();
    }

    public void DeleteEnemy()
    {
        Delete<BattleEnemyController>();
        if (!StageManager.Validation()) return;
        Stage.LivingEnemyList.Clear();
        Stage.AllEnemyList.Clear();
    }

    private void Delete<T>() where T : BattleCharacterController
    {
        // When the followed character is of the kind to delete, the camera goes back to root
        // before the object is destroyed. A followed character of the other kind keeps the camera.
        if (editChara is T)
        {
            editChara = null;
            BattleMainCameraController.Instance.SetMainTarget(root);
        }
        DestroySceneObject(root.GetComponentsInChildren<T>());
    }
}
