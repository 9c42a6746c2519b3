namespace ONYR.UI.Scenes.Myroom.Sort;

/// <summary>A check box for one bit of a filter, or for all of them. It only reports the click; its owner says what is ticked.</summary>
public abstract class FlagToggle<TFlag> : ComponentBase where TFlag : struct, Enum
{
    [Authored] protected TFlag Flag { get; private set; }
    [Authored] private SceneObject Mark { get; set; } = null!;

    /// <summary>Whether it is ticked while everything is chosen.</summary>
    [Authored] private bool IsEnableAll { get; set; } = true;

    public bool IsEnableCheckStatus => Mark.ActiveSelf;
    public Action<TFlag>? OnClickToggle { get; set; }

    [Callable] public void OnClickBox() => OnClickToggle?.Invoke(Flag);

    public void SetColliderEnable(bool isEnable) => GetComponent<TouchArea>()!.Enabled = isEnable;

    protected void Show(TFlag chosen, TFlag all) => Mark.SetActive(chosen.Equals(all) ? IsEnableAll : chosen.HasFlag(Flag));
}
