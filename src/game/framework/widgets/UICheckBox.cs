namespace Widget.Extensions;

/// <summary>A check box that shows its state with one of two sprites.</summary>
public class UICheckBox : ComponentBase
{
    private bool shown;

    [Authored] public Sprite? CheckIcon { get; set; }
    /// <summary>Setting it leaves the icon as it is; see <see cref="SetCheckStatus"/>.</summary>
    [Authored] public bool CheckStatus { get; set; }
    [Authored] public bool IsEnableInteract { get; set; } = true;
    [Authored] public string StatusOnSpriteName { get; set; } = "";
    [Authored] public string StatusOffSpriteName { get; set; } = "";
    [Authored] public Signal OnCheckChangeEvent { get; set; } = new();

    public void SetCheckStatus(bool status, bool isNotify)
    {
        CheckStatus = status;
        if (status == shown) return;
        Refresh();
        if (isNotify) OnCheckChangeEvent.Raise();
    }

    public override void OnClick()
    {
        if (IsEnableInteract) SetCheckStatus(!CheckStatus, isNotify: true);
    }

    protected override void OnEnabled()
    {
        if (CheckStatus != shown) Refresh();
    }

    private void Refresh()
    {
        shown = CheckStatus;
        if (CheckIcon.Exists()) CheckIcon.SpriteName = shown ? StatusOnSpriteName : StatusOffSpriteName;
    }
}
