/*
 * Builds the playable units and AI-led allies of a fight, and loads their templates ahead of time.
 * CreatePlayerCharaAsync does the building: it copies the shared controller, hangs attacks,
 * skills, special move and model below it, and calls back once the whole is set up.
 * CreatePlayerChara wraps it with an id to wait for, and the NPC overloads add an AI to its
 * result. The loaders further down serve both creation and preloading, and hand templates on
 * through callbacks. Lists of effect and shot names travel through these steps and are waited for
 * at the end.
 */
namespace ONYR.UI.Utility.Battle;

// Units: of the shared controller and body, the attacks of their weapon and skills, and their model.
public sealed partial class BattleCharacterGenerator
{
    /// <summary>Lets a unit move as its own motion type has it.</summary>
    public const int OwnMotionType = -1;

    /// <summary>Begins a creation and gives the id by which it can be waited for.</summary>
    public int CreatePlayerChara(int unitId, BattleDeckData deckData, SceneObject? root, string objName,
        Action<BattlePlayerController>? callBack, ClientDeckData? clientDeck = null, int customMotionTypeId = OwnMotionType)
    {
        // The id leaves playerCreateIdList in the finally block of CreatePlayerCharaAsync, however
        // the creation ends. Waiting only looks whether the id is still listed, so a creation that
        // is already over holds up nobody. Freed ids are given out again: one that is kept too
        // long may mean a later creation.
        var createId = GetCreateId(playerCreateIdList, isAutoAdd: true);
        StartRoutine(CreatePlayerCharaAsync(unitId, deckData, root, objName, callBack, clientDeck, customMotionTypeId, createId));
        return createId;
    }

    /// <param name="clientDeck">Gives its strength; without one it has the template's.</param>
    public IEnumerator CreatePlayerCharaAsync(int unitId, BattleDeckData deckData, SceneObject? root, string objName,
        Action<BattlePlayerController>? callBack, ClientDeckData? clientDeck = null, int customMotionTypeId = OwnMotionType,
        int createId = NoCreateId)
    {
        // Both stand outside the try because finally needs them: player is what may have to be
        // destroyed, isFinished tells whether it stays.
        BattlePlayerController? player = null;
        var isFinished = false;
        try
        {
            var (unit, weapon) = (MasterData.Unit.GetSpecifiedMaster(unitId), MasterData.Weapon.GetSpecifiedMaster(deckData.weaponId));
            if (unit is null || weapon is null)
            {
                Debug.LogError($"There is no unit {unitId} or no weapon {deckData.weaponId}.");
                yield break;
            }
            yield return InitAsync();
            // When the pool already holds all the templates, these lists stay empty and the wait
            // at the end has nothing to wait for.
            var (effects, shots) = (new List<string>(), new List<string>());
            var (template, body) = ((BattlePlayerController?)null, (SceneObject?)null);
            yield return PlayerControllerResourceLoad(isCache: true, loaded => template = loaded, effects);
            yield return PlayerBodyResourceLoad(isCache: true, loaded => body = loaded);
            if (!template.Exists() || !body.Exists())
            {
                Debug.LogError($"Unit {unitId} can't be made without the templates that all units share.");
                yield break;
            }

            // Its parts are made below it, so that they go with it if this is given up.
            player = Util.Instantiate(template, root);
            // Without a name, unit 123 becomes player_00000123.
            player.Name = string.IsNullOrEmpty(objName) ? $"player_{unitId:D8}" : objName;
            var (parts, skills, mystery) = (player.SceneObject, new List<BattleSkillData>(), (BattleMysteryController?)null);
            yield return CreateStandardAttack(weapon, parts, skills, effects, shots);
            yield return CreateSkills(deckData, parts, skills, effects, shots);
            // A weapon without a special move gives 0 and skips this. Then, as when the template
            // fails to load, mystery stays null and the unit is made without one.
            if (MysteryIdOf(weapon) is >= 1 and var mysteryId)
            {
                yield return PlayerMysteryResourceLoad(mysteryId, isCache: true, loaded => mystery = CopyOf(loaded, parts), effects, shots);
                if (mystery.Exists()) mystery.MysteryId = mysteryId;
            }

            // With a custom type of -1, a unit whose motion_type_id is 4 gets 4; with a custom
            // type of 2 it gets 2. The resolved value serves the animation names and the
            // parameters, while the model generator is handed the unresolved one.
            var motionTypeId = customMotionTypeId == OwnMotionType ? unit.motion_type_id : customMotionTypeId;
            var animations = AnimationsOf(skills, mystery, motionTypeId);
            SkeletalCharacterController? figure = null;
            // The model is given the animations of the attacks, so skills and special move have to
            // be made before it. It gets NoCreateId because waiting goes by the id of this
            // creation, not by one for the model.
            yield return Bodies.CreatePlayerCharaAsync(unitId, weapon.weapon_id, parts, "", animations, made => figure = made,
                customMotionTypeId, NoCreateId);
            // Leaving here still runs finally, which destroys the half-made unit, and skips the
            // callback.
            if (!figure.Exists()) yield break;

            var parameter = player.PlayerParameter;
            (parameter.UnitID, parameter.MotionTypeId) = (unitId, motionTypeId);
            (parameter.WeaponId, parameter.WeaponKind) = (weapon.weapon_id, weapon.weapon_type_id);
            // The body template is shared through the pool, so each unit gets a copy of it.
            player.Setup(figure, body.Instantiate(parts), skills, mystery, clientDeck, deckData.abilityList);
            // This comes before isFinished is set, so a routine that is disposed during the wait
            // still takes its unit with it.
            yield return WaitCacheEffectAndOccurObject(effects, shots);
            isFinished = true;
        }
        finally
        {
            // For NoCreateId this finds nothing to remove. No yield lies between here and the
            // callback, so inside callBack the id is already free.
            playerCreateIdList.Remove(createId);
            if (!isFinished && player.Exists()) player.SceneObject.Destroy();
        }
        callBack?.Invoke(player);
    }

    /// <summary>
    /// Passes no root and an empty name, so an ally made from unit 7 is called player_00000007.
    /// </summary>
    public IEnumerator CreateNpcCharaAsync(int unitId, int aiId, BattleDeckData deckData, ClientDeckData? clientDeck,
        Action<BattlePlayerController>? callBack) =>
        CreateNpcCharaAsync(unitId, aiId, deckData, null, "", callBack, clientDeck, OwnMotionType);

    /// <summary>An ally is a unit with a behaviour tree.</summary>
    public IEnumerator CreateNpcCharaAsync(int unitId, int aiId, BattleDeckData deckData, SceneObject? root, string objName,
        Action<BattlePlayerController>? callBack, ClientDeckData? clientDeck, int customMotionTypeId)
    {
        BattlePlayerController? ally = null;
        yield return CreatePlayerCharaAsync(unitId, deckData, root, objName, made => ally = made, clientDeck, customMotionTypeId);
        if (aiId > 0) yield return BattleAIGenerator.Instance.LoadAIDataAsync(aiId, null);
        // Checked after both waits, because the ally may never have been made or may be gone by
        // the time its AI data is there. An aiId of 0 or less loads no data, but the AI is still
        // added and set up with that id.
        if (!ally.Exists()) yield break;
        ally.AddAI();
        ally.AIController!.Setup(ally, aiId);
        callBack?.Invoke(ally);
    }

    // Loading ahead of a raid. With isEffectCacheOnly no template stays in the pool.

    public IEnumerator PlayerResourceLoad(int unitId, int weaponId, bool isEffectCacheOnly)
    {
        var (effects, shots) = (new List<string>(), new List<string>());
        yield return PlayerBaseResourceLoad(isEffectCacheOnly, effects);
        yield return PlayerWeaponResourceLoad(weaponId, isEffectCacheOnly, effects, shots);
        yield return PlayerSkillResourceLoad(unitId, isEffectCacheOnly, effects, shots);
        yield return Bodies.PlayerResourceLoad(unitId, !isEffectCacheOnly, effects);
        yield return WaitResourceCacheEffectAndOccurObject(effects, shots);
    }

    public static IEnumerator PlayerBaseResourceLoad(bool isEffectCacheOnly, List<string>? effectRequestList)
    {
        // The names are gathered in onComplete, which also runs for a template from the pool; the
        // loader's own gathering would pass that one over. Its list is null so that the work isn't
        // done twice.
        yield return PlayerControllerResourceLoad(!isEffectCacheOnly,
            template => CreatePlayerControllerLoadRequest(template, effectRequestList), null);
        // The body adds no names to the lists, so loading it is only of use when it is to stay in
        // the pool.
        if (!isEffectCacheOnly) yield return PlayerBodyResourceLoad(isCache: true, null);
    }

    public static IEnumerator PlayerWeaponResourceLoad(int weaponId, bool isEffectCacheOnly, List<string>? effects, List<string>? shots)
    {
        // An unknown weapon loads nothing and isn't logged here; a creation with it logs the error
        // itself.
        if (MasterData.Weapon.GetSpecifiedMaster(weaponId) is not { } weapon) yield break;
        yield return PlayerStandardAttackResourceLoad(weapon.default_attack_id, !isEffectCacheOnly, Gather, effects: null, shots: null);
        if (MysteryIdOf(weapon) is >= 1 and var mysteryId)
            yield return PlayerMysteryResourceLoad(mysteryId, !isEffectCacheOnly, Gather, effects: null, shots: null);
        if (!isEffectCacheOnly)
            yield return Bodies.PartsResourceLoad(ResourceSetting.Skeletal.PlayerWeaponPartsName(weaponId), isCache: true, null);

        // Takes the base type, so that it fits the callbacks of both the standard attack and the
        // special move. A template that failed to load adds nothing.
        void Gather(BattleAttackController? template) => CreateAttackControllerLoadRequest(template, effects, shots);
    }

    public static IEnumerator PlayerSkillResourceLoad(int unitId, bool isEffectCacheOnly, List<string>? effects, List<string>? shots)
    {
        // Skills whose controller id is below 1 have no template to load.
        foreach (var skill in MasterData.CreateSkillListFromUnitId(unitId).Where(skill => skill.skill_controller_id >= 1))
            yield return PlayerSkillControllerResourceLoad(skill.skill_controller_id, !isEffectCacheOnly,
                template => CreateAttackControllerLoadRequest(template, effects, shots), effects: null, shots: null);
    }

    // The templates. One that wasn't in the pool adds the effects and shots that it needs to the lists.

    public static IEnumerator PlayerControllerResourceLoad(bool isCache, Action<BattlePlayerController?>? onComplete,
        List<string>? effects) =>
        Load(ResourceSetting.Battle.PlayerControllerName(), isCache, onComplete,
            template => CreatePlayerControllerLoadRequest(template, effects));

    public static IEnumerator PlayerBodyResourceLoad(bool isCache, Action<SceneObject?>? onComplete) =>
        Load(ResourceSetting.Battle.PlayerBodyColliderName(), isCache, onComplete);

    public static IEnumerator PlayerStandardAttackResourceLoad(int standardAttackId, bool isCache,
        Action<BattleSkillController?>? onComplete, List<string>? effects, List<string>? shots) =>
        LoadAttack(ResourceSetting.Battle.PlayerStandardAttackName(standardAttackId), isCache, onComplete, effects, shots);

    public static IEnumerator PlayerSkillControllerResourceLoad(int skillControllerId, bool isCache,
        Action<BattleSkillController?>? onComplete, List<string>? effects, List<string>? shots) =>
        LoadAttack(ResourceSetting.Battle.PlayerSkillName(skillControllerId), isCache, onComplete, effects, shots);

    public static IEnumerator PlayerMysteryResourceLoad(int mysteryId, bool isCache, Action<BattleMysteryController?>? onComplete,
        List<string>? effects, List<string>? shots) =>
        LoadAttack(ResourceSetting.Battle.PlayerMysteryAttackName(mysteryId), isCache, onComplete, effects, shots);

    /// <summary>
    /// The names are gathered before onComplete runs, so they are in the lists by the time a caller
    /// copies the template.
    /// </summary>
    private static IEnumerator LoadAttack<T>(string name, bool isCache, Action<T?>? onComplete, List<string>? effects, List<string>? shots)
        where T : BattleAttackController =>
        Load(name, isCache, onComplete, template => CreateAttackControllerLoadRequest(template, effects, shots));

    /// <summary>
    /// Copying keeps the pooled template unchanged for the next unit. A missing template gives null
    /// instead of failing.
    /// </summary>
    private static T? CopyOf<T>(T? template, SceneObject parent) where T : Component =>
        template.Exists() ? Util.Instantiate(template, parent) : null;

    /// <summary>
    /// Gives 0 when the weapon has no matching row, which is why callers test for at least 1.
    /// </summary>
    private static int MysteryIdOf(MasterWeaponData weapon) =>
        MasterData.MysteriesParameter.GetSpecifiedMaster(weapon.mysteries_parameter_id)?.mysteries_id ?? 0;

    private static IEnumerator CreateStandardAttack(MasterWeaponData weapon, SceneObject parent, List<BattleSkillData> skills,
        List<string> effects, List<string> shots)
    {
        var attack = new BattleSkillData { ActionSkillID = BattlePlayerController.STANDARD_ATTACK_ID };
        yield return PlayerStandardAttackResourceLoad(weapon.default_attack_id, isCache: true,
            loaded => attack.SkillController = CopyOf(loaded, parent), effects, shots);
        yield return Bodies.CreatePartsAsync(ResourceSetting.Skeletal.PlayerWeaponPartsName(weapon.weapon_id), parent, "", part =>
        {
            part.SceneObject.SetActive(false);
            attack.partData = part;
        });
        // Added even if its controller didn't load, and before CreateSkills runs, so the standard
        // attack is the first entry of the list.
        skills.Add(attack);
    }

    private static IEnumerator CreateSkills(BattleDeckData deck, SceneObject parent, List<BattleSkillData> skills, List<string> effects,
        List<string> shots)
    {
        // Any test entry replaces the equipped skills altogether: with 5 entries, slots 1 to 5 are
        // tried and the skillParameterIds are ignored.
        var isTest = deck.testWeaponData.Count > 0;
        for (var slot = 1; slot <= (isTest ? deck.testWeaponData.Count : LevelDefine.ACTION_SKILL_EQUIP_COUNT_LIMIT); slot++)
        {
            var skill = new BattleSkillData { ActionSkillID = slot, CanUse = isTest };
            if (!isTest) skill.SkillParameterID =
                slot switch { 1 => deck.skillParameterId1, 2 => deck.skillParameterId2, _ => deck.skillParameterId3 };
            // A test slot that no entry names gives null, and an equipped id without a row gives
            // 0. Both fail the check below and leave the slot out.
            var controllerId = isTest
                ? deck.testWeaponData.Find(test => test.actionSkillId == slot)?.skillControllerId
                : MasterData.SkillParameter.GetSpecifiedMaster(skill.SkillParameterID) is { } row
                    ? MasterData.Skill[row.skill_id].skill_controller_id : 0;
            if (controllerId is not (>= 1 and var id)) continue;
            yield return PlayerSkillControllerResourceLoad(id, isCache: true,
                loaded => skill.SkillController = CopyOf(loaded, parent), effects,
                shots);
            // Empty slots leave no gap: with slot 2 empty, the list holds the standard attack,
            // then skills 1 and 3. Go by ActionSkillID, not by position.
            skills.Add(skill);
        }
    }

    /// <summary>What its attacks play, beside the animations that all units have.</summary>
    private static List<string> AnimationsOf(List<BattleSkillData> skills, BattleMysteryController? mystery, int motionTypeId)
    {
        var names = new List<string>();
        // The type test passes over skills whose controller is missing.
        foreach (var skill in skills)
            if (skill.SkillController is BattleSkillController controller)
                Add(controller.AnimNameList, controller.AnimNameWithMotionTypeList);
        if (mystery.Exists()) Add(mystery.AnimNameList, mystery.AnimNameWithMotionTypeList);
        return names;

        // Names that depend on the motion type may be empty for this one and are dropped; plain
        // names are taken as they are. Duplicates stay in.
        void Add(List<string> plain, List<AttackAnimData> byMotionType) =>
            names.AddRange([.. plain, .. byMotionType.Select(data => data.GetAnimName(motionTypeId)).Where(name => name.Length > 0)]);
    }
}
