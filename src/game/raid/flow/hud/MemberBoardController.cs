namespace ONYR.UI.Scenes.BigBattle;

/// <summary>The board of one ally, which also warns of low hit points and marks the enemies that are after the ally.</summary>
public sealed class MemberBoardController : MemberView
{
    [Authored] private Sprite? UiFlashingSprite { get; set; }
    [Authored] private EnemyTargetVisualizer? EnemyTargetVisualizer { get; set; }

    public void SetMemberBoadUI(BattlePlayerController? controller)
    {
        if (!controller.Exists()) return;
        Bind(controller);
        if (EnemyTargetVisualizer.Exists()) EnemyTargetVisualizer.Setup(controller);
    }

    public void ResetMemberController()
    {
        Unbind();
        if (EnemyTargetVisualizer.Exists()) EnemyTargetVisualizer.Reset();
    }

    protected override void ShowLife(BattlePlayerController member) =>
        UiFlashingSprite.SetShown(member is { IsDead: false, IsHpLow: true });
}
