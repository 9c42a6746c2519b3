/*
 * Fills the ally boards from the stage's player list. Each rebuild empties the boards first and
 * then binds the allies in list order, leaving out the own character. Setup does this once before
 * it starts the slide controller, and ResetMemberboard can run again when the party changes.
 */
namespace ONYR.UI.Scenes.BigBattle;

/// <summary>Gives each of up to three allies a board at the edge of the screen.</summary>
public sealed class BigBattleMemberBoardManager : SingletonComponentBase<BigBattleMemberBoardManager>
{
    public const int DISPLAY_MAX_MEMBER_COUNT = 3;

    [Authored] private SceneObject? UiOpenButton { get; set; }
    [Authored] private SceneObject? UiCloseButton { get; set; }
    [Authored] private MemberBoardController[] UiMemberBoardList { get; set; } = [];
    [Authored] private MemberBoardSlideController? MemberBoardSlideController { get; set; }

    public void Setup()
    {
        ResetMemberboard();
        if (MemberBoardSlideController.Exists()) MemberBoardSlideController.Setup();
    }

    /// <summary>Builds the boards anew for those who are in the battle now.</summary>
    public void ResetMemberboard()
    {
        for (var i = 0; i < UiMemberBoardList.Length; i++) InactiveMemberBoardUI(i);
        // With a wrong board count or no stage, the boards stay empty and the two buttons keep
        // their last state.
        if (UiMemberBoardList.Length != DISPLAY_MAX_MEMBER_COUNT) Debug.LogError("登録してあるUIオブジェクト数と上限値が一致していません。");
        else if (StageManager.Validation()) SetMemberBoadData(StageManager.Instance);
    }

    public void InactiveMemberBoardUI(int index)
    {
        if (index >= 0 && index < UiMemberBoardList.Length) UiMemberBoardList[index].ResetMemberController();
    }

    private void SetMemberBoadData(StageManager stage)
    {
        var allies =
            stage.ExistPlayerList.OfType<BattlePlayerController>().Distinct().Where(member => member != stage.UserPlayerChara).ToList();
        UiOpenButton.SetShown(allies.Count > 0);
        UiCloseButton.SetShown(allies.Count > 0);
        // Zip stops at the shorter side: with two allies the third board stays empty, and a fourth
        // ally would get none.
        foreach (var (board, ally) in UiMemberBoardList.Zip(allies)) board.SetMemberBoadUI(ally);
    }
}
