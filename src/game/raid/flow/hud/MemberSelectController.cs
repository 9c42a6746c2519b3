namespace ONYR.UI.Scenes.BigBattle;

/// <summary>One member that a skill for a friend can be aimed at.</summary>
public sealed class MemberSelectController : MemberView
{
    /// <summary>Shows that the member can be chosen.</summary>
    [Authored] private Sprite? UiTargetCircleSprite { get; set; }

    public void SetMemberSelectUI(BattlePlayerController controller) => Bind(controller);

    public void ResetMemberSelectUI() => Unbind();

    protected override void ShowLife(BattlePlayerController member) => UiTargetCircleSprite.SetShown(!member.IsDead);

    [Callable]
    public void OnSelectMember()
    {
        if (PlayerController.Exists() && !PlayerController.IsDead) BigBattleMemberSelectManager.Instance.UseSkillOn(PlayerController);
        else Debug.Log("ターゲットが死亡しています");
    }
}
