namespace ONYR.UI.Utility.Battle;

/// <summary>One icon that shows a character's bad states and debuffs in turn, the newest first.</summary>
public sealed class BattleStateSingleIconController : ComponentBase
{
    private const float iconDisplayIntervalTime = 1;

    private readonly List<CharacterStateBase> stateDataSetsList = [];
    private readonly Subscriptions events = new();
    private int shown;
    private float? shownTime;

    [Authored] private Sprite UiStateIconSprite { get; set; } = null!;

    public void Setup(BattleCharacterController character)
    {
        ResetController(character);
        SetStateEvent(character);
    }

    public void ResetController(BattleCharacterController? character)
    {
        DeleteStateEvent(character);
        stateDataSetsList.Clear();
        ShowStateIcon();
    }

    public void SetStateEvent(BattleCharacterController character)
    {
        foreach (var state in character.CharacterState.StateObjectDict.Values)
        {
            events.Add(() => state.OnActiveStateEvent += EnableStateIcon, () => state.OnActiveStateEvent -= EnableStateIcon);
            events.Add(() => state.OnDeactiveStateEvent += DisableStateIcon, () => state.OnDeactiveStateEvent -= DisableStateIcon);
        }
    }

    /// <summary>The icon listens to one character at a time, and leaves that one.</summary>
    public void DeleteStateEvent(BattleCharacterController? character) => events.Clear();

    public static bool CheckStateData(CharacterStateBase state) => state.StateType.IsHarmful();

    /// <summary>An effect without an icon has its turn too, in which nothing shows.</summary>
    public void EnableStateIcon(CharacterStateBase state)
    {
        if (!CheckStateData(state) || stateDataSetsList.Exists(listed => listed.StateType == state.StateType)) return;
        stateDataSetsList.Insert(0, state);
        ShowStateIcon();
    }

    public void DisableStateIcon(CharacterStateBase state)
    {
        if (stateDataSetsList.Remove(state)) ShowStateIcon();
    }

    /// <summary>Begins the round again at the newest effect.</summary>
    public void ShowStateIcon()
    {
        ClearDisplayCoroutine();
        if (stateDataSetsList.Count == 0) UiStateIconSprite.SetShown(false);
        else Show(0);
    }

    /// <summary>Stops the round.</summary>
    public void ClearDisplayCoroutine() => shownTime = null;

    private void Show(int place)
    {
        (shown, shownTime) = (place, 0);
        UiStateIconSprite.ShowPicture(ImageResourceSetting.Battle.GetStateIconName(stateDataSetsList[place].StateType));
    }

    protected override void Frame()
    {
        if (stateDataSetsList.Count > 1 && (shownTime += Clock.Delta) >= iconDisplayIntervalTime)
            Show((shown + 1) % stateDataSetsList.Count);
    }

    protected override void Destroyed() => events.Clear();
}
