/*
 * Runs the reveal of a draw of up to ten items. SetupAsync cuts the list, describes the items and
 * starts the loads; PrepareStages then sets lights, sizes and the background change on whatever
 * arrived. An enabled GachaLastProductionController and the end of each item call
 * OnNextProduction, which moves lastProductionCount one item on, and after the last item calls
 * onEndProduction. Items, descriptions, pictures and animators share one index. Release drops what
 * was made, so SetupAsync has to run again before another draw.
 */
using ONYR.Presentation;
using ONYR.UI.Scenes.Myroom.GachaProduction.Const;
using static ONYR.Data.WebAPI.Gacha.Response.ExecuteGachaResponseData;
using static ONYR.UI.Scenes.Myroom.GachaProduction.Const.GachaProductionConst;
using Names = ONYR.Config.ResourceSetting.Animation.Outgame;

namespace ONYR.UI.Scenes.Myroom.GachaProduction.Logic;

/// <summary>Fills the presentation with its scenery and its four stages, and then reveals the drawn items one after the other.</summary>
public sealed class GachaProductionManager : ComponentBase
{
    /// <summary>How large the stages' effects are for so many items.</summary>
    public sealed class ScaleParameter
    {
        [Authored] public float Scale { get; set; } = 1;
        [Authored] public int MinRewardNum { get; set; }
        [Authored] public int MaxRewardNum { get; set; }
    }

    private sealed record Reward(string Name, string Icon, string Voice, string TextureName, int Size);

    /// <summary>Which of the ten lights burn, by the number of items less one.</summary>
    private static readonly int[][] activeBallTable =
    [
        [5], [0, 5], [2, 5, 8], [0, 3, 5, 7], [0, 2, 4, 6, 8], [0, 2, 4, 5, 6, 8], [1, 2, 4, 5, 6, 8, 9], [0, 1, 2, 4, 5, 6, 8, 9],
        [1, 2, 3, 4, 5, 6, 7, 8, 9], [0, 1, 2, 3, 4, 5, 6, 7, 8, 9],
    ];

    /// <summary>
    /// One place for each stage before LAST, so four; a place stays null when its stage has no name
    /// or fails to load.
    /// </summary>
    private readonly SceneObject?[] productions = new SceneObject?[(int)ProductionStage.LAST];
    private readonly Texture?[] rewardTextures = new Texture?[MAX_TIMES];
    /// <summary>
    /// Null at the index of an item that is neither a known unit nor a known weapon.
    /// </summary>
    private Reward?[] rewards = [];
    private ReceiveData[] receiveRewards = [];
    /// <summary>
    /// replaceBgObject is made for THUNDER only, and waits hidden beside bgObject.
    /// </summary>
    private SceneObject? bgObject, replaceBgObject;
    private ProductionAnimator? currentGetProduction;
    private Action? onEndProduction;
    private Atlas commonAtlas = null!;
    /// <summary>
    /// How many items have been started, which is also the index of the next one.
    /// </summary>
    private int lastProductionCount;

    /// <summary>Shown until the player's touch starts the presentation.</summary>
    [Authored] private SceneObject WatiTapObject { get; set; } = null!;
    [Authored] private SceneObject BgParent { get; set; } = null!;
    [Authored] private Animator ControlAnimator { get; set; } = null!;

    /// <summary>In the order of <see cref="GachaAnimationControllerType"/>.</summary>
    [Authored] private AnimatorController[] AnimatorContollers { get; set; } = [];

    /// <summary>One for each stage.</summary>
    [Authored] private SceneObject[] ProductionRoots { get; set; } = [];
    [Authored] private ScaleParameter[] ScaleParameters { get; set; } = [];

    /// <summary>One for each item.</summary>
    [Authored] private ProductionAnimator[] LastProductionAnimators { get; set; } = [];

    // The parts of a reward's production that a touch jumps to.
    [Authored] private float NewAndMaxRaritySkipTime { get; set; }
    [Authored] private float NewAndNotMaxRaritySkipTime { get; set; }
    [Authored] private float NotNewSkipTime { get; set; }

    public bool WaitTapObject { set => WatiTapObject.SetActive(value); }

    public static int GetRarity(ReceiveData item) => GachaParts.RarityOf(item) ?? (int)Rarity.STAR_2;

    /// <summary>
    /// The first range that holds the count wins, both ends included; a count outside all ranges
    /// gives 1.
    /// </summary>
    public float GetScale(int count) =>
        Array.Find(ScaleParameters, each => each.MinRewardNum <= count && count <= each.MaxRewardNum)?.Scale ?? 1;

    /// <summary>Loads everything side by side. What fails to load is left out.</summary>
    public Task SetupAsync(
        GachaProductionProbabilityTable.ProbabilityTable table, ReceiveData[] receives, Action? onEndProduction, Atlas atlas)
    {
        (receiveRewards, this.onEndProduction, commonAtlas, lastProductionCount) =
            ([.. receives.Take(MAX_TIMES)], onEndProduction, atlas, 0);
        // Loads reads the descriptions for the picture names, so they have to be there first.
        rewards = Array.ConvertAll(receiveRewards, Describe);
        ControlAnimator.Controller = AnimatorContollers[Names.GetGachaProductionAnimatorControllerIndex(table.reverseProduction)];
        // PrepareStages has to wait for the loads, because it works on the instances they made.
        return WhenAllTask(Loads(table)).OnComplete(_ => PrepareStages());
    }

    private IEnumerable<Task> Loads(GachaProductionProbabilityTable.ProbabilityTable table)
    {
        var turn = table.reverseProduction;
        // The names follow the order of ProductionStage, since the position picks both the root
        // and the place in productions.
        string[] stages =
        [
            Names.GetGachaTopLoopName(turn), Names.GetGachaProductionFirstName(turn),
            Names.GetGachaProductionSecondName(turn), Names.GetGachaProductionThirdName(turn),
        ];
        foreach (var (stage, name) in stages.Index()) yield return Make(name, ProductionRoots[stage], made => productions[stage] = made);

        yield return Make(Names.GetGachaProductionBgName(table.gateway, table.bg), BgParent, made => bgObject = made);
        if (turn == (int)ReverseProduction.THUNDER)
            yield return Make(Names.GetGachaProductionBgName((int)GatewayProduction.GORGEOUS, (int)BgProduction.NIGHT_SKY), BgParent,
                made => (replaceBgObject = made).SetActive(false));

        foreach (var (i, item) in receiveRewards.Index())
        {
            var name = IsShownInFull(item) ? Names.GetGachaProductionLastName(GetRarity(item))
                : Names.GetGachaProductionLastAcquiredName(GetRarity(item));
            // Also without a production of its own an item passes on to the next.
            LastProductionAnimators[i].OnFinishProduct = OnNextProduction;
            if (name.Length > 0) yield return LastProductionAnimators[i].SetupAsync(name, OnNextProduction);
            if (rewards[i] is { } reward) yield return new(LoadPicture(i, reward.TextureName));
        }
    }

    /// <summary>
    /// An empty name means there is nothing to show, and counts as done at once without calling
    /// made.
    /// </summary>
    private static Task Make(string name, SceneObject parent, Action<SceneObject> made) => name.Length == 0 ? Task.Empty()
        : new(AssetLoader.Instance.LoadAsync<SceneObject>(name, template =>
        {
            // The parent may be gone by the time the template arrives, and then nothing is made.
            if (template.Exists() && parent.Exists()) made(Util.Instantiate(template, parent, Vector3.Zero, Vector3.One));
        }));

    private IEnumerator LoadPicture(int index, string name)
    {
        yield return new Task(AssetLoader.Instance.LoadAsync<Texture>(name, texture => rewardTextures[index] = texture));
        if (!rewardTextures[index].Exists()) Debug.LogWarning($"テクスチャのロードに失敗しました。 {name}");
    }

    /// <summary>
    /// A weapon is shown in full even when it isn't new; a unit only when it is.
    /// </summary>
    private static bool IsShownInFull(ReceiveData item) => item.new_flag || item.weapon_id != 0;

    private static Reward? Describe(ReceiveData item)
    {
        // The unit goes first, so a weapon is looked up only when no unit is found. Only units of
        // a rarity above 3 get a voice, the others an empty name.
        if (GachaParts.UnitOf(item.unit_id) is { } unit)
            return new(unit.name, ImageResourceSetting.Unit.GetUnitWeaponTypeIconSpriteName(unit.weapon_type_id),
                unit.rarity_id > (int)Rarity.STAR_3 ? GachaParts.IntroductionOf(unit) : "",
                ImageResourceSetting.Unit.GetUnitViewModeTextureName(unit.unit_id), UNIT_SIZE);
        return GachaParts.WeaponOf(item.weapon_id) is not { } weapon ? null
            : new(weapon.name, GachaParts.TypeIconOf(weapon), "", ImageResourceSetting.Weapon.GetWeaponLargeTextureName(weapon.weapon_id),
                WEAPON_SIZE);
    }

    private void PrepareStages()
    {
        // Three items take row 2, so the lights at 2, 5 and 8 burn. With no items the index is -1
        // and all stay dark.
        var lit = activeBallTable.ElementAtOrDefault(receiveRewards.Length - 1) ?? [];
        foreach (var (stage, production) in productions.Index())
        {
            if (!production.Exists()
                || production.GetComponent<GachaProductionEffectAccessor>() is not GachaProductionEffectAccessor effect)
                continue;
            // Each place is set on or off, so no light keeps the state it has in the template.
            foreach (var balls in effect.EffectList)
                for (var place = 0; place < MAX_TIMES; place++) balls.SetSceneObjectEnable(place, lit.Contains(place));
            if (effect.EffectObject.Exists()) effect.EffectObject.Transform.LocalScale = new(GetScale(receiveRewards.Length));
            // Added here as the first action, it is the one the clip calls with index 0.
            if (stage == (int)ProductionStage.SECOND) effect.AddCallAnimationEvent(OnCallReplaceBgGatewayAnimationEvent);
        }
    }

    [Callable] public void PlayGetProduction() => OnNextProduction();

    /// <summary>Reveals the next item, or ends the presentation after the last.</summary>
    public void OnNextProduction()
    {
        // With three items the fourth call ends the presentation; with none the first does.
        // Further calls invoke the action again, and GachaProductionScreenController lets only the
        // first through.
        if (lastProductionCount >= receiveRewards.Length)
        {
            onEndProduction?.Invoke();
            return;
        }

        var index = lastProductionCount++;
        var (item, production) = (receiveRewards[index], LastProductionAnimators[index]);
        // Filled before Play, since the jingle that the clip calls for reads the rarity set here.
        if (production.EffectLinkController is EffectLinkController links) Fill(links, index);
        // A new item of four stars takes the first time, a weapon of three stars the second even
        // when it isn't new, and a repeated unit the third.
        production.DesignatedLocationSkipTimeSetter = (IsShownInFull(item), (Rarity)GetRarity(item)) switch
        {
            (true, Rarity.STAR_4) => NewAndMaxRaritySkipTime,
            (true, Rarity.STAR_2 or Rarity.STAR_3) => NewAndNotMaxRaritySkipTime,
            _ => NotNewSkipTime,
        };
        // The count is already raised here: of three items the first two get true and the last
        // gets false.
        production.IsPlayEndInactive = lastProductionCount < receiveRewards.Length;
        currentGetProduction = production;
        production.Play();
    }

    private void Fill(EffectLinkController links, int index)
    {
        // The production's clip shows the stars when their time comes.
        links.SetSceneObjectEnable(INDEX_RARITY_OBJ, false);
        links.SetSceneObjectSpriteAtlas(INDEX_NEW_OBJ, ImageResourceSetting.GachaProduction.GetNewTextName(), commonAtlas);
        links.SetSceneObjectEnable(INDEX_NEW_OBJ, receiveRewards[index].new_flag);
        if (links.AnimatorSoundController is GachaProductionSoundPlayer sounds) sounds.Rarity = GetRarity(receiveRewards[index]);
        // An unknown item still has its new mark and its rarity's sound, but gets no name, icon,
        // voice or picture.
        if (rewards[index] is not { } reward) return;
        links.SetText(0, reward.Name);
        links.SetSceneObjectSprite(0, reward.Icon);
        links.StopVoice();
        links.SetUpVoiceData(reward.Voice);
        if (rewardTextures[index] is not Texture picture) return;
        foreach (var place in (int[])[INDEX_TEX_CHARA, INDEX_TEX_BG_WHITE])
        {
            // Size is the height, and the width then follows the picture's own shape: 900 by 1000
            // at size 800 gives 800 * 900 / 1000 = 720.
            links.ReplaceAndResizeUITexture(place, picture, reward.Size);

            // A unit's picture is a little higher than wide.
            if (links.ReplacementUITextureArray.ElementAtOrDefault(place) is TextureWidget shown)
                shown.Width = (int)(reward.Size * shown.NaturalSize.X / shown.NaturalSize.Y);
        }
    }

    public void SkipGetProduction()
    {
        // Before the first item there is nothing to skip.
        if (currentGetProduction.Exists()) currentGetProduction.SkipDesignatedLocation();
    }

    /// <summary>Lightning turns the scenery into the best one.</summary>
    public void OnCallReplaceBgGatewayAnimationEvent()
    {
        // Checked before bgObject is hidden, so that without a replacement the first scenery
        // stays.
        if (!replaceBgObject.Exists()) return;
        bgObject.SetShown(false);
        replaceBgObject.SetActive(true);
    }

    public void Release()
    {
        Destroy([bgObject, replaceBgObject, .. productions]);
        foreach (var production in LastProductionAnimators) production.Release();
        Array.Clear(productions);
        Array.Clear(rewardTextures);
        (bgObject, replaceBgObject, currentGetProduction, onEndProduction) = (null, null, null, null);
    }
}
