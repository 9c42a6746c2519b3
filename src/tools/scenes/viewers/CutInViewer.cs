/*
 * Picks one of three cut-ins by id, loads its effect or director, fills in pictures and texts, and
 * starts it. Play always calls Stop first, so that one cut-in at most is there. The director and
 * the boss effect are kept in fields for Stop to destroy, while the effect of a special move is
 * found as a child of Root. Each routine gives up quietly if its main asset is missing.
 */
using ONYR.Presentation;
using ONYR.Tool.BattleAnimationEditor;
using static ONYR.UI.Utility.Battle.TransformDrennManager;

namespace ONYR.Tools;

/// <summary>Plays the cut-ins of fights: the special move of a unit, the arrival of a boss, and how one shows its true form.</summary>
public sealed class CutInViewer : ComponentBase
{
    /// <summary>Where special moves are shown, in layout units, and where bosses are, in the scene.</summary>
    [Authored] public SceneObject Root { get; set; } = null!;
    [Authored] public SceneObject Stage { get; set; } = null!;

    /// <summary>Looks at the scene. A cut-in may switch it off until it ends.</summary>
    [Authored] public Camera View { get; set; } = null!;

    private Routine? playing;
    private BattleAnimationDirector? director;
    private EffectLinkController? boss;

    /// <summary>Those who have a true form are called like it, but for the last digit.</summary>
    public void Play(int id)
    {
        Stop();
        // Units come first. For another id, the enemy table is searched for the next number: 1230
        // shows a transformation if 1231 exists there, else the arrival of boss 1230, which then
        // has to be in the table itself.
        playing = StartRoutine(MasterData.Unit.ContainsKey(id) ? ShowSpecialMove(id) : MasterData.Enemy.ContainsKey(id + 1)
            ? ShowTransformation(id, id + 1) : ShowBoss(id));
    }

    public void Stop()
    {
        // The routine ends before the clearing, so that it cannot add anything afterwards.
        StopRoutine(playing);
        foreach (var old in Root.Children.ToArray()) old.Destroy();
        if (director.Exists()) director.SceneObject.Destroy();
        if (boss.Exists()) boss.SceneObject.Destroy();
        (director, boss, View.Enabled) = (null, null, true);
    }

    private IEnumerator ShowSpecialMove(int unitId)
    {
        var unit = MasterData.Unit[unitId];
        // The weapon supplies the attribute, one picture and the text. At least one weapon of the
        // unit's type needs a drenn_type_id above 0, as First throws otherwise.
        var weapon = MasterData.Weapon.Values.First(weapon => weapon.weapon_type_id == unit.weapon_type_id && weapon.drenn_type_id > 0);
        EffectLinkController? cutIn = null;
        yield return EffectLinkGenerator.Instance.LoadEffect(
            ResourceSetting.Animation.Ingame.GetMysteryCutinEffectName(AttributeName(weapon.attribute_id)),
            made => cutIn = made, Root);
        if (!cutIn.Exists()) yield break;
        // Hides the effect until both pictures and the text are in place, so that it is not seen
        // half filled.
        Root.SetActive(false);
        yield return Load(ImageResourceSetting.Unit.GetMysteryCutinTextureName(weapon.drenn_type_id), picture =>
            cutIn.ReplaceUITexture(0, picture));
        yield return Load(ImageResourceSetting.Unit.GetUnitLargeTextureName(unitId, (int)FacialExpressionType.ANGER), picture =>
            cutIn.ReplaceUITexture(1, picture));
        cutIn.SetText(0, MasterData.MysteriesParameter[weapon.mysteries_parameter_id].cutin_text);
        Root.SetActive(true);
    }

    private IEnumerator ShowBoss(int enemyId)
    {
        var enemy = MasterData.Enemy[enemyId];
        yield return LoadDirector(ResourceSetting.Template.Ingame.GetBossAppearDirectorName());
        if (!director.Exists()) yield break;
        yield return EffectLinkGenerator.Instance.LoadEffect(
            ResourceSetting.Template.Ingame.GetBossAppearUIAnimationName(AttributeName(enemy.attribute_id)),
            made => boss = made, Stage);
        if (!boss.Exists()) yield break;
        var item = (BattleAnimationItem)director.AnimationItemList[0];
        item.ManagedEffectLinkController = boss;
        yield return Load(ImageResourceSetting.Unit.GetEnemyCutinImgTextureName(enemyId), picture =>
        {
            // One picture goes into every slot that the enum defines.
            foreach (var slot in Enum.GetValues<BossAppearManager.CutinTextureDefine>()) item.ReplaceUITexture((int)slot, picture);
        });
        boss.SetText(0, $"{enemy.eponym}　{enemy.name}");
        // Comes last, so that the run begins with the pictures and names already set.
        director.Restart();
    }

    private IEnumerator ShowTransformation(int enemyId, int trueFormId)
    {
        yield return LoadDirector(ResourceSetting.Template.Ingame.GetTransformDrenn());
        if (!director.Exists()) yield break;
        var items = director.AnimationItemList;
        ((SkeletalAnimationItem)items[(int)CutinDefine.ENEMY]).skeletalCharacterId = enemyId;
        ((SkeletalAnimationItem)items[(int)CutinDefine.DRENN]).skeletalCharacterId = trueFormId;
        // The ids above have to be set before the items load. The items load one after another,
        // and the enum's values are positions in this list, so the template's order must match
        // them.
        foreach (var item in items) yield return item.Load();
        var insert = (BattleAnimationItem)items[(int)CutinDefine.INSERT];
        yield return Load(ImageResourceSetting.Unit.GetEnemyCutinTxtTextureName(trueFormId), picture => Replace(0, picture));
        yield return Load(ImageResourceSetting.Unit.GetEnemyCutinImgTextureName(trueFormId), picture => Replace(2, picture));
        director.ManagedCameraList = [View];
        director.ReflectUpdateMode();
        director.Restart();

        // Fills two neighbouring slots with the same picture: the text goes to 0 and 1, the image
        // to 2 and 3.
        void Replace(int first, Texture picture)
        {
            insert.ReplaceTexture(first, picture);
            insert.ReplaceTexture(first + 1, picture);
        }
    }

    /// <summary>
    /// Gives its result through the director field. Stop has set that to null, so it stays null if
    /// the template cannot be loaded, and callers check it.
    /// </summary>
    private IEnumerator LoadDirector(string name)
    {
        BattleAnimationDirector? template = null;
        yield return AssetLoader.Instance.LoadAsync<BattleAnimationDirector>(name, loaded => template = loaded);
        if (template.Exists()) director = Util.Instantiate(template, Stage);
    }

    /// <summary>
    /// A picture that cannot be loaded is skipped: the slot keeps what it had and the cut-in goes
    /// on.
    /// </summary>
    private static IEnumerator Load(string name, Action<Texture> show) => AssetLoader.Instance.LoadAsync<Texture>(name, picture =>
    {
        if (picture.Exists()) show(picture);
    });

    /// <summary>
    /// Turns the number into the enum member's name in lower case, for use in asset names. The
    /// invariant form keeps the result the same under every system language.
    /// </summary>
    private static string AttributeName(int attribute) => ((UnitAttributeKind)attribute).ToString().ToLowerInvariant();
}
