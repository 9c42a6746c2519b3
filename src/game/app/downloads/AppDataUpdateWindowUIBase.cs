namespace ONYR.UI.Common.AppDataUpdate;

/// <summary>What the data update window shows for one kind of download.</summary>
public abstract class AppDataUpdateWindowUIBase : ComponentBase
{
    /// <summary>Arrows and the area for flicks; they rest while a page turns.</summary>
    [Authored] public TouchArea[] DisableColliders { get; set; } = [];

    public abstract Task CreateSetupTask(WindowParameter? parameter);
    public virtual void StartProcess() { }
    public virtual void PauseProcess() { }
    public virtual void OnEndProcess() { }
    public virtual IEnumerator WaitForUIUniqueProcess() => Wait.For(null);
    public abstract void Release();

    protected void SetSwitchingPageColliders(bool isEnable)
    {
        foreach (var area in DisableColliders) area.Enabled = isEnable;
    }
}
