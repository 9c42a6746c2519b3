/*
 * Binds a board or selection entry to one party member and keeps it current through that member's
 * hit point event. Subclasses call Bind and Unbind and add their own mark in ShowLife. After Bind
 * the view appears only when the face controller calls back; from then on each change of hit
 * points redraws the gauge, the expression and the shader together.
 */
namespace ONYR.UI.Scenes.BigBattle;

/// <summary>Shows one member of the party: name, hit points, battle type, face and bad states.</summary>
public abstract class MemberView : ComponentBase
{
    public const int SHADER_INDEX_COLOR = 0, SHADER_INDEX_MONOCHROME = 1, MAX_MEMBER_NAME_LENGTH = 10;

    private readonly Subscriptions events = new();

    /// <summary>Shown from the moment when the member's face is there.</summary>
    [Authored] private SceneObject UiObject { get; set; } = null!;

    [Authored] private FacialExpressionChangeController FacialExpressionChangeController { get; set; } = null!;
    [Authored] private Label UiPlayerName { get; set; } = null!;
    [Authored] private Sprite? UiBattleTypeIconSprite { get; set; }
    [Authored] private BattleStateSingleIconController BattleStateSingleIconController { get; set; } = null!;
    [Authored] private DoubleGaugeController DoubleGaugeController { get; set; } = null!;

    public BattlePlayerController? PlayerController { get; private set; }

    protected void Bind(BattlePlayerController member)
    {
        PlayerController = member;
        // Drops the subscription to the member shown before, whose hits would otherwise keep
        // redrawing this view.
        events.Clear();
        events.Add(() => member.ChangeHpEvent += OnChangeHp, () => member.ChangeHpEvent -= OnChangeHp);

        // Who has no name in a room goes by the unit's.
        var name = ObjectInfoBoardManager.PlayerControllerToPlayerName(member);
        if (name.Length == 0) name = MasterData.Unit[member.PlayerParameter.UnitID].name;
        // Counts runes rather than chars, so an emoji made of two chars counts as one and is never
        // cut in half. A name of twelve runes keeps its first ten.
        UiPlayerName.Text = string.Concat(name.EnumerateRunes().Take(MAX_MEMBER_NAME_LENGTH));
        UiBattleTypeIconSprite.ShowPicture(Hud.BattleTypeIconOf(member));
        BattleStateSingleIconController.Setup(member);
        FacialExpressionChangeController.Setup(member, () =>
        {
            // The gauge is set before the view is shown, so it appears at the right level instead
            // of sliding there.
            SetHpBarData(member, isDirectUpdate: true);
            UiObject.SetActive(true);
        });
    }

    protected void Unbind()
    {
        // Both controllers are given the member that they were set up with, so this has to happen
        // before the reference is cleared.
        FacialExpressionChangeController.ResetController(PlayerController);
        BattleStateSingleIconController.ResetController(PlayerController);
        events.Clear();
        PlayerController = null;
        UiObject.SetActive(false);
        FacialExpressionChangeController.InactiveAllFacialExpressionChangeObject();
    }

    private void OnChangeHp(IObjectParameter parameter)
    {
        // While the view is hidden the gauge jumps to the new value; only a visible one animates
        // the change.
        if (PlayerController.Exists()) SetHpBarData(PlayerController, isDirectUpdate: !UiObject.ActiveInHierarchy);
    }

    private void SetHpBarData(BattlePlayerController member, bool isDirectUpdate)
    {
        var ratio = Hud.HpRatio(member.Parameter);
        if (isDirectUpdate) DoubleGaugeController.SetDirectFillAmount(ratio, ratio);
        else DoubleGaugeController.UpdateFillAmount(ratio);
        FacialExpressionChangeController.ChangeFacialExpression(Hud.MoodOf(member));
        // A fallen member's icons turn monochrome, and the next change after a revival brings the
        // colour back.
        FacialExpressionChangeController.ChangeAllIconShader(member.IsDead ? SHADER_INDEX_MONOCHROME : SHADER_INDEX_COLOR);
        ShowLife(member);
    }

    /// <summary>Called whenever the member's hit points are shown anew.</summary>
    protected abstract void ShowLife(BattlePlayerController member);

    protected override void Destroyed() => events.Clear();
}
