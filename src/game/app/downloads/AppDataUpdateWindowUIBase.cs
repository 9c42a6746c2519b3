namespace ONYR.UI.Common.AppDataUpdate;

/// <summary>What the data update window shows for one kind of download.</summary>
public abstract class AppDataUpdateWindowUIBase : ComponentBase
{
    /// <summary>Arrows and the area for flicks; they rest while a page turns.</summary>
    [Authored] public TouchArea[] DisableColliders { get; set; } = [];

    public abstract Task CreateSetupTask(WindowParameter? parameter);

    /// <summary>Lets its pages turn by themselves.</summary>
    public virtual void StartProcess() { }
    public virtual void PauseProcess() { }

    /// <summary>All files have come.</summary>
    public virtual void OnEndProcess() { }

    /// <summary>Ends when the player has given the answer that it wants before the window may close.</summary>
    public virtual IEnumerator WaitForUIUniqueProcess() => Wait.For(null);
    public abstract void Release();

    protected void SetSwitchingPageColliders(bool isEnable)
    {
        foreach (var area in DisableColliders) area.Enabled = isEnable;
    }
}
