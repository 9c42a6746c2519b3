/*
 * Picks what one field's icon shows. Setup derives the enemy type from the stage data, and
 * UpdateIcon redraws from that type and the mission's present state. A normal mid-boss turns rare
 * either at once, through UpdateIcon, or during the clip that PlayChangeMidBossAsync plays and
 * waits for. The current type also decides which effect SetEffect accepts.
 */
namespace ONYR.UI.Utility.Battle;

/// <summary>One field of the wave strip: its strongest enemy, or the medal of its mission once that is done.</summary>
public sealed class BattleWaveUIItemController : ComponentBase
{
    public sealed class WaveEnemyEffectSetting
    {
        [Authored] public BattleWaveEnemyIconType iconType { get; set; }
        [Authored] public SceneObject effectRoot { get; set; } = null!;
    }

    /// <summary>
    /// Negative until Setup, and UpdateIcon does nothing as long as it is.
    /// </summary>
    private int fieldId = -1;

    [Authored] private Sprite GradeSprite { get; set; } = null!;
    [Authored] private Sprite EnemySprite { get; set; } = null!;

    /// <summary>Its clip calls <see cref="ChangeMidBossIconToRare"/> at the moment of the change.</summary>
    [Authored] private ClipPlayer Animation { get; set; } = null!;

    [Authored] private WaveEnemyEffectSetting[] WaveEnemyEffectSettingList { get; set; } = [];

    public BattleWaveEnemyIconType EnemyIconType { get; private set; }

    /// <summary>
    /// Looked up anew at each use by the field's wave number; null without a mission manager or an
    /// entry for that wave.
    /// </summary>
    private BattleMissionData? Mission => MissionManager.Validation()
        ? MissionManager.Instance.BattleMissionDataDic.GetValueOrDefault(StageManager.Instance.GetWaveNumber(fieldId))
        : null;

    /// <summary>The party has done so well that a rarer enemy waits here.</summary>
    private bool TurnsRare => EnemyIconType == BattleWaveEnemyIconType.MID_BOSS_NORMAL && Mission is { CompleteConditionIndex: not 0 };

    public void Setup(int fieldIndex)
    {
        // Must come before UpdateIcon, which needs it for its guard and for finding the mission.
        fieldId = fieldIndex;
        var classes = StageManager.Instance.stageInformation.stageData.battleFieldDataList.Where(field => field.index == fieldIndex)
            .SelectMany(field => field.enemyDataList).Select(enemy => enemy.enemyClass).ToList();
        // The strongest class wins: a field with both a boss and a mid-boss counts as BOSS, and
        // one with neither, or with no enemies, as NONE.
        EnemyIconType = classes.Contains(EnemyClass.BOSS) ? BattleWaveEnemyIconType.BOSS
            : classes.Contains(EnemyClass.MID_BOSS) ? BattleWaveEnemyIconType.MID_BOSS_NORMAL : BattleWaveEnemyIconType.NONE;
        UpdateIcon(isChangeMidBoss: false);
    }

    public void UpdateIcon(bool isChangeMidBoss)
    {
        if (fieldId < 0) return;
        var grade = Mission is { IsComplete: true } done ? (MissionClearGradeType)done.CurrMissionGrade : MissionClearGradeType.NONE;
        // Done before the sprite name is chosen, so the rare icon shows in this same call.
        // Afterwards TurnsRare is false, and the clip won't play for this icon.
        if (isChangeMidBoss && TurnsRare) EnemyIconType = BattleWaveEnemyIconType.MID_BOSS_RARE;
        var hasMedal = grade != MissionClearGradeType.NONE;
        GradeSprite.ShowPicture(hasMedal ? ImageResourceSetting.BigBattle.GetMissionGradeIconSpriteName(grade) : "");
        EnemySprite.ShowPicture(hasMedal ? "" : ImageResourceSetting.Battle.FieldChange.GetWaveEnemyIconSpriteName(EnemyIconType));
        GradeSprite.TakeNaturalSize();
        EnemySprite.TakeNaturalSize();
    }

    /// <summary>Only an icon of the effect's own type takes it.</summary>
    public void SetEffect(BattleWaveEnemyIconType iconType, SceneObject? effect)
    {
        if (iconType != EnemyIconType || !effect.Exists()) return;
        // Without a slot for this type the effect stays inactive under its old parent.
        if (Array.Find(WaveEnemyEffectSettingList, setting => setting.iconType == iconType) is not { } place) return;
        effect.SetParent(place.effectRoot, keepWorld: false);
        effect.SetActive(true);
    }

    public IEnumerator PlayChangeMidBossAsync()
    {
        // With nothing to change, the routine ends without waiting a frame, and the caller goes
        // straight on to the marker.
        if (!TurnsRare) yield break;
        Animation.Play();
        while (Animation.IsPlaying && Animation.IsActiveAndEnabled) yield return null;
    }

    [Callable]
    public void ChangeMidBossIconToRare()
    {
        EnemyIconType = BattleWaveEnemyIconType.MID_BOSS_RARE;
        // The type is already rare here, so only a redraw is needed.
        UpdateIcon(isChangeMidBoss: false);
    }
}
