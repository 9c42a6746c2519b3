namespace ONYR.UI.Utility.Load;

/// <summary>The base of the cards about something from the master tables. Shown again for the same thing, a card stays as it is.</summary>
public abstract class MasterTipsContent : TipsContent
{
    private int masterId;

    [Authored] private Label TitleLabel { get; set; } = null!;

    private List<TextureLoader> Pictures => GetComponentsInChildren<TextureLoader>(includeInactive: true);

    protected abstract void Show(TipsContentParameter parameter);

    /// <summary>The task ends when the card's pictures are there.</summary>
    public sealed override Task SetupAsync(TipsContentParameter parameter)
    {
        if (parameter.masterId == masterId) return Task.Empty();
        Release();
        (masterId, TitleLabel.Text) = (parameter.masterId, parameter.title);
        Show(parameter);
        return new Task(WaitForPictures());
    }

    private IEnumerator WaitForPictures()
    {
        while (Pictures.Exists(picture => picture.IsLoading)) yield return null;
    }

    public override void Release()
    {
        foreach (var picture in Pictures) picture.Release();
        masterId = 0;
    }
}
