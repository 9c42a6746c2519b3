using static ONYR.Battle.Stage.NoDisplayUiEventDefine;

namespace ONYR.UI.Utility.Battle;

/// <summary>Owns what shows the player's own character: its panel, its skill badges and its state icons.</summary>
public sealed partial class BattleStatusUIManager : SingletonComponentBase<BattleStatusUIManager>
{
    /// <summary>The badges by their places, also those that the character has no skill for.</summary>
    private BadgeStatusUI[] places = [];

    [Authored] public MyPlayerStatusUI MyPlayerStatusUI { get; set; } = null!;
    [Authored] public List<BadgeStatusUI> BadgeStatusUIList { get; set; } = [];
    [Authored] private BattleStateIconController? PlayerBattleStateIconController { get; set; }

    protected override void Created() => places = [.. BadgeStatusUIList];

    public void SetupMyPlayerStatusUI() => MyPlayerStatusUI.Setup();

    /// <summary>Each badge stands for the skill of its place; those without one are left out.</summary>
    public IEnumerator SetupBadgeStatusUI()
    {
        if (Hud.User is not BattlePlayerController user) yield break;
        BadgeStatusUIList = [.. places.Where((_, place) => user.SkillDataList.Any(skill => skill.ActionSkillID == place + 1))];
        foreach (var badge in BadgeStatusUIList) yield return badge.Setup(Array.IndexOf(places, badge) + 1, user);
    }

    public void SetupPlayerStateIconController(BattleCharacterController character)
    {
        if (PlayerBattleStateIconController.Exists()) PlayerBattleStateIconController.Setup(character);
        else Debug.LogWarning("状態アイコンのUIコントローラが登録されていません。");
    }

    public void DisplayBadgeStatusUI(NoDisplayUIStateType stateValue, bool isDisplay)
    {
        for (var place = 0; place < places.Length; place++)
            if (stateValue == NoDisplayUIStateType.SKILL_ICON_ALL || stateValue == NoDisplayUIStateType.SKILL_ICON_RIGHT + place)
                places[place].ChangeDisplay(isDisplay, 0);
    }

    /// <summary>Pauses the recharge of all skills.</summary>
    public void StopSkillGaute() => BadgeStatusUIList.ForEach(badge => badge.StopBadgeRecovery());

    /// <summary>Resumes the recharge of all skills.</summary>
    public void UpdateRevivalSkillGaute() => BadgeStatusUIList.ForEach(badge => badge.RestartBadgeRecovery());

    public void ChangeDisplayPlayerStatusTargetCircle(bool isActive) => MyPlayerStatusUI.ChangeDisplayTargetCircle(isActive);
}
