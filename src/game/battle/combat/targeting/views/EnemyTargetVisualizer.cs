/*
 * Compares how many enemies watch one player with how many are alive, and shows the result as a
 * small or large icon plus an effect when nobody living is left over. Setup subscribes to the
 * player's watcher event and Reset unsubscribes. An update stores the new count first and then
 * calls UpdateEnemyTargetView, which recounts the living and refreshes the icon and the effect
 * from that stored count.
 */
namespace ONYR.UI.Utility.Battle;

/// <summary>The mark on a member's board that shows how many of the enemies are after that member.</summary>
public sealed class EnemyTargetVisualizer : ComponentBase
{
    private BattlePlayerController? targetPlayer;
    private int currEnemyWatcherCount;
    private SceneObject? iconEffect;

    [Authored] private SceneObject enemyTargetEffectRoot { get; set; } = null!;
    [Authored] private Sprite enemyTargetVisualSprite { get; set; } = null!;

    public void Setup(BattlePlayerController targetPlayer)
    {
        // Drops the former player's subscription first; otherwise a second Setup would let two
        // players drive one mark.
        Reset();
        this.targetPlayer = targetPlayer;
        targetPlayer.EnemyWatcherUpdated += OnEnemyWatcherUpdated;
        OnEnemyWatcherUpdated(targetPlayer.EnemyWatcherList);
        if (!iconEffect.Exists() && SceneObject.ActiveInHierarchy && !IsRunning(nameof(LoadIconEffect))) StartRoutine(LoadIconEffect);
    }

    public void Reset()
    {
        if (targetPlayer.Exists()) targetPlayer.EnemyWatcherUpdated -= OnEnemyWatcherUpdated;
        targetPlayer = null;
        ChangeActiveIconEffect(false);
    }

    protected override void Destroyed() => Reset();

    public void OnEnemyWatcherUpdated(List<BattleEnemyController> enemyWatcherList)
    {
        currEnemyWatcherCount = enemyWatcherList.Count;
        UpdateEnemyTargetView();
    }

    public void UpdateEnemyTargetView()
    {
        var living = 0;
        if (StageManager.Validation())
            foreach (var enemy in StageManager.Instance.LivingEnemyList)
                if (enemy.Exists() && enemy.CurrentForm is { IsDead: false, SceneObject.ActiveInHierarchy: true }) living++;
        UpdateEnemyTargetVisualIcon(living);
        // With 3 living, 3 watchers turn the effect on and 2 don't. The first test keeps it off
        // when both counts are zero.
        ChangeActiveIconEffect(currEnemyWatcherCount > 0 && currEnemyWatcherCount >= living);
        enemyTargetVisualSprite.SceneObject.SetActive(currEnemyWatcherCount > 0);
    }

    public void UpdateEnemyTargetVisualIcon(int livingEnemyCount)
    {
        // Without watchers the sprite keeps its last image, because the caller hides it anyway.
        if (currEnemyWatcherCount == 0) return;
        // Doubling avoids the rounding of an integer division: of 5 living, 3 watchers give 6 and
        // LARGE, 2 give 4 and SMALL.
        var type = currEnemyWatcherCount * 2 >= livingEnemyCount ? EnemyTargetVisualIconType.LARGE : EnemyTargetVisualIconType.SMALL;
        enemyTargetVisualSprite.SpriteName = ImageResourceSetting.Battle.GetEnemyTargetVisualIconSpriteName(type);
        enemyTargetVisualSprite.TakeNaturalSize();
    }

    public void ChangeActiveIconEffect(bool isActive) => iconEffect.SetShown(isActive);

    public IEnumerator LoadIconEffect() => AssetLoader.Instance.LoadAsync<SceneObject>(
        ResourceSetting.Animation.Ingame.GetIconTargetEnemyEffectABName(),
            ResourceSetting.Animation.Ingame.GetEnemyTargetVisualEffectName(), template =>
        {
            // The load may finish after this component is gone.
            if (!template.Exists() || !this.Exists()) return;
            iconEffect = Instantiate(template, Vector3.Zero, template.Transform.LocalRotation);
            iconEffect.SetActive(false);
            iconEffect.SetParent(enemyTargetEffectRoot, keepWorld: false);
            iconEffect.SetLayer(enemyTargetEffectRoot.Layer, isRecursion: true);
        });
}
