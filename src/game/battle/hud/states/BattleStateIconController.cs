using State = ONYR.Battle.Combat.StateConsts.CharacterState;

namespace ONYR.UI.Utility.Battle;

/// <summary>A row of icons for a character's status effects, the oldest first. Each blinks during its last seconds.</summary>
public sealed class BattleStateIconController : ComponentBase
{
    public enum ViewType { LEFT = 1, RIGHT = 2 }

    private readonly List<CharacterStateBase> stateDataSetsList = [];
    private readonly Subscriptions events = new();

    /// <summary>The end from which the row fills.</summary>
    [Authored] private ViewType IconViewType { get; set; } = ViewType.LEFT;

    /// <summary>From left to right. Each has an alpha tween, which is its blink.</summary>
    [Authored] private Sprite[] UiStateIconList { get; set; } = [];

    /// <summary>Leaves the character that it showed before. Effects that are under way show too.</summary>
    public void Setup(BattleCharacterController character)
    {
        events.Clear();
        stateDataSetsList.Clear();
        foreach (var state in character.CharacterState.StateObjectDict.Values)
        {
            events.Add(() => state.OnActiveStateEvent += EnableStateIcon, () => state.OnActiveStateEvent -= EnableStateIcon);
            events.Add(() => state.OnDeactiveStateEvent += DisableStateIcon, () => state.OnDeactiveStateEvent -= DisableStateIcon);
            events.Add(() => state.OnIconFlashStateEvent += FlashStateIcon, () => state.OnIconFlashStateEvent -= FlashStateIcon);
            if (state.IsStateActive) EnableStateIcon(state);
        }
        ShowStateIcon();
        BattleUIObjectPlacementManager.Listen(events, UpdateUIPlacement);
    }

    /// <summary>An effect without an icon keeps an empty place in the row, but for those that never get one.</summary>
    public void EnableStateIcon(CharacterStateBase state)
    {
        if (state.StateType is State.NONE or State.INVINCIBLE or State.ANGER or >= State.DEBUFF_AND_BAD_STATE_ALL) return;
        if (stateDataSetsList.Exists(listed => listed.StateType == state.StateType)) return;
        stateDataSetsList.Add(state);
        ShowStateIcon();
    }

    public void DisableStateIcon(CharacterStateBase state)
    {
        if (stateDataSetsList.Remove(state)) ShowStateIcon();
    }

    public void FlashStateIcon(CharacterStateBase state, bool isActive)
    {
        var place = stateDataSetsList.IndexOf(state);
        if (place >= 0 && place < UiStateIconList.Length) Blink(UiStateIconList[GetIconListIndex(place)], isActive);
    }

    private static void Blink(Sprite icon, bool isOn)
    {
        if (icon.GetComponent<TweenAlpha>() is TweenAlpha blink) blink.Enabled = isOn;
        if (!isOn) icon.Alpha = LevelDefine.STATE_ICON_SPRITE_ALPHA_RESET_VAL;
    }

    /// <summary>For either hand the row fills from the left.</summary>
    public void UpdateUIPlacement(BattleUIPlacementType type)
    {
        if (type != BattleUIPlacementType.NONE) IconViewType = ViewType.LEFT;
        ShowStateIcon();
    }

    public void ShowStateIcon()
    {
        if (UiStateIconList.Length == 0) Debug.LogWarning("状態アイコン用コンポーネントが取得できませんでした。");
        for (var place = 0; place < UiStateIconList.Length; place++)
        {
            var icon = UiStateIconList[GetIconListIndex(place)];
            var type = place < stateDataSetsList.Count ? stateDataSetsList[place].StateType : State.NONE;
            icon.ShowPicture(ImageResourceSetting.Battle.GetStateIconName(type));
            Blink(icon, false);
        }
    }

    public int GetIconListIndex(int num) => IconViewType == ViewType.RIGHT ? UiStateIconList.Length - 1 - num : num;

    protected override void Destroyed() => events.Clear();
}
