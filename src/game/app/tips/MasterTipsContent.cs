namespace ONYR.UI.Utility.Load;

/// <summary>The base of the cards about something from the master tables. Shown again for the same thing, a card stays as it is.</summary>
public abstract class MasterTipsContent : TipsContent
{
    private int masterId;

    [Authored] private Label TitleLabel { get; set; } = null!;

    /// <summary>Shows the thing; the task ends when its pictures are there.</summary>
    protected abstract Task? Show(TipsContentParameter parameter);

    /// <summary>Lets go of what the card shows.</summary>
    protected abstract void Clear();

    public sealed override Task SetupAsync(TipsContentParameter parameter)
    {
        if (parameter.masterId == masterId) return Task.Empty();
        Release();
        (masterId, TitleLabel.Text) = (parameter.masterId, parameter.title);
        return Show(parameter) ?? Task.Empty();
    }

    public sealed override void Release()
    {
        Clear();
        masterId = 0;
    }
}
