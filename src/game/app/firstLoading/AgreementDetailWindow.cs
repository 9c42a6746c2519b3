namespace ONYR.UI.FirstLoading;

public sealed class AgreementDetailWindowParameter : WindowParameterBase
{
    public Action? ButtonAction { get; set; }
}

/// <summary>The terms of use in full. It always opens at their beginning.</summary>
public sealed class AgreementDetailWindow : WindowBase
{
    private AgreementDetailWindowParameter? param;

    [Authored] public ScrollView ScrollView { get; set; } = null!;
    [Authored] public UILabelURLController LabelURLCtrl { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        param = parameter as AgreementDetailWindowParameter;
        LabelURLCtrl.Label.Text = LabelURLCtrl.Label.Text.Replace("{site}", OnyrSetting.OFFICIAL_SITE_URL);
        LabelURLCtrl.Setup();
        ShowText(false);
        return null;
    }

    protected override Task? OnEndOfFrameInWindow(WindowParameter? parameter)
    {
        ShowText(true);
        ScrollView.ResetPosition();
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        param?.ButtonAction?.Invoke();
        return null;
    }

    [Callable]
    public void OnClickOKButton()
    {
        ShowText(false);
        NavigationHelper.GoBackWindow();
    }

    protected override bool OnBackKey()
    {
        OnClickOKButton();
        return false;
    }

    /// <summary>The text only shows while the window stands still: until then it lies where it was last scrolled to.</summary>
    private void ShowText(bool isShown) => LabelURLCtrl.Label.SceneObject.SetActive(isShown);
}
