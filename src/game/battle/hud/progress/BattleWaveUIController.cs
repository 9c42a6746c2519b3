/*
 * Builds a centred row of field icons and moves a marker along it. Setup fills the row only while
 * it is empty and, given a production component, starts a routine there that loads the two
 * effects. UpdateProgress redraws the icons and sets the marker down at once, while the task of
 * PlayFieldChangeProductionTask first lets the target's icon change and then slides the marker.
 * That slide waits on a flag which OnFinishMoveHuman clears.
 */
namespace ONYR.UI.Utility.Battle;

/// <summary>A row with one icon for each field of the stage, and a marker over the one that is being fought.</summary>
public sealed class BattleWaveUIController : ComponentBase
{
    private readonly OrderedDictionary<int, BattleWaveUIItemController> waveItemDictionary = [];
    private SceneObject? changeEffect;
    private bool isMovingHuman;

    [Authored] private float WaveSpace { get; set; }
    [Authored] private SceneObject ItemTemplate { get; set; } = null!;
    [Authored] private TweenPosition HumanTween { get; set; } = null!;

    /// <summary>Runs from the first icon to the last.</summary>
    [Authored] private Sprite? Road { get; set; }

    public int BattleFieldCount => waveItemDictionary.Count;

    public int CurrBattleFieldCount => GetBattleFieldCount(Hud.CurrentField);

    /// <summary>A field's place in the row, from 1; the last for a field that the row doesn't have.</summary>
    public int GetBattleFieldCount(int fieldIndex) =>
        waveItemDictionary.IndexOf(fieldIndex) is >= 0 and var place ? place + 1 : BattleFieldCount;

    public void Setup(Component? production)
    {
        if (BattleFieldCount == 0) CreateItems([.. StageManager.Instance.GetValidityBattleFieldIdList()]);
        if (production.Exists()) production.StartRoutine(LoadEffects());
    }

    private void CreateItems(int[] fields)
    {
        var length = WaveSpace * (fields.Length - 1);
        if (Road.Exists()) Road.Width = (int)length;
        foreach (var field in fields)
        {
            // The count doesn't include this icon yet: four fields with a space of 100 make a
            // length of 300, and X runs -150, -50, 50, 150.
            var place = new Vector3(WaveSpace * BattleFieldCount - length / 2, 0, 0);
            waveItemDictionary[field] = Util.Instantiate<BattleWaveUIItemController>(ItemTemplate, SceneObject, place);
            waveItemDictionary[field].Setup(field);
        }
    }

    private IEnumerator LoadEffects()
    {
        SceneObject? bossEffect = null;
        yield return Load(BattleWaveEnemyIconType.BOSS, effect => bossEffect = effect);
        yield return Load(BattleWaveEnemyIconType.MID_BOSS_NORMAL, effect => changeEffect = effect);
        // The boss effect goes to the first boss icon only; the other one waits in its field for a
        // change of fields.
        if (waveItemDictionary.Values.FirstOrDefault(
            item => item.EnemyIconType == BattleWaveEnemyIconType.BOSS) is BattleWaveUIItemController boss)
            boss.SetEffect(BattleWaveEnemyIconType.BOSS, bossEffect);
    }

    private IEnumerator Load(BattleWaveEnemyIconType type, Action<SceneObject> take) =>
        AssetLoader.Instance.LoadAsync<SceneObject>(ResourceSetting.Animation.Ingame.GetWaveEnemyIconEffectName(type), template =>
        {
            // The strip may be gone by the time the asset arrives; then nothing is instantiated
            // and the caller's variable keeps its value.
            if (!template.Exists() || !this.Exists()) return;
            var effect = Util.Instantiate(template, SceneObject);
            effect.SetActive(false);
            take(effect);
        });

    public void UpdateProgress(int fieldIndex, bool isChangeMidBoss)
    {
        foreach (var item in waveItemDictionary.Values) item.UpdateIcon(isChangeMidBoss);
        // For a field outside the row the marker stays where it is.
        if (waveItemDictionary.TryGetValue(fieldIndex, out var current)) HumanTween.Value = Over(current);
    }

    private Vector3 Over(BattleWaveUIItemController item) => HumanTween.Value with { X = item.Transform.LocalPosition.X };

    public Task PlayFieldChangeProductionTask(int fromFieldIndex, int toFieldIndex) => new(PlayFieldChange(fromFieldIndex, toFieldIndex));

    private IEnumerator PlayFieldChange(int fromField, int toField)
    {
        if (!waveItemDictionary.TryGetValue(toField, out var to)) yield break;
        // The row shares one change effect, which moves to this icon only if its type is still the
        // normal mid-boss.
        to.SetEffect(BattleWaveEnemyIconType.MID_BOSS_NORMAL, changeEffect);
        yield return to.PlayChangeMidBossAsync();
        if (!waveItemDictionary.TryGetValue(fromField, out var from)) yield break;
        (HumanTween.From, HumanTween.To, isMovingHuman) = (Over(from), Over(to), true);
        // The flag is already up when the tween starts, so even an immediate finish ends the wait
        // below. A marker that gets disabled ends it as well, since its finish might never come.
        HumanTween.PlayAnew();
        while (isMovingHuman && HumanTween.IsActiveAndEnabled) yield return null;
    }

    [Callable] public void OnFinishMoveHuman() => isMovingHuman = false;
}
