namespace ONYR.UI.Scenes.Myroom.Home;

/// <summary>The round buttons on both sides of the unit, with the marks that the home data gives them. They come and go together.</summary>
public sealed class HomeSideButtons : ComponentBase
{
    [Authored] private HomeButton NewsButton { get; set; } = null!;
    [Authored] private HomeButton GiftBoxButton { get; set; } = null!;
    [Authored] private HomeButton ChallengeButton { get; set; } = null!;
    [Authored] private HomeButton ExchangeButton { get; set; } = null!;
    [Authored] private HomeButton RescueRequestButton { get; set; } = null!;

    /// <summary>Can be pressed only while somebody calls for help.</summary>
    [Authored] private Button RescueRequestUIButton { get; set; } = null!;
    [Authored] private EverydayGiftButton EverydayGiftButton { get; set; } = null!;

    /// <summary>Stands on the rescue button while somebody calls for help.</summary>
    public SceneObject? RescueRequestIcon { get; private set; }

    /// <summary>A hidden button never is, so nobody waits for it.</summary>
    public bool IsMoving => Standing.Any(button => button.IsMoving) || EverydayGiftButton.WaitTweenAnimation;

    /// <summary>Those that every player has.</summary>
    private IEnumerable<HomeButton> Standing => [ChallengeButton, NewsButton, GiftBoxButton, ExchangeButton, RescueRequestButton];

    public void ResetUI()
    {
        foreach (var button in Standing) button.ResetUI();
        EverydayGiftButton.InitUI();
    }

    public void Show(GetHomeDataResponseData home)
    {
        if (home.announce_notice_flag) NewsButton.SetAttention();
        GiftBoxButton.SetBadgeNumber(home.present_notice_number);
        if (home.challenge_notice_flag) ChallengeButton.SetAttention();
        if (home.exchange_notice_flag) ExchangeButton.SetAttention();
        RescueRequestUIButton.SetEnableEx(home.big_battle_request_flag);
        // Its shops are open to everybody, unlike the boxes.
        ExchangeButton.SetActive(true);
        var hasBox = home.luckybox_bonus_list is { Length: > 0 };
        EverydayGiftButton.SetButtonEnable(hasBox);
        EverydayGiftButton.SetActive(hasBox);
    }

    public IEnumerator ShowCallForHelp()
    {
        yield return AssetLoader.Instance.LoadAsync<SceneObject>(ResourceSetting.Template.Outgame.RescueRequestIconName(), icon =>
        {
            if (!icon.Exists()) return;
            RescueRequestIcon = Util.Instantiate(icon, RescueRequestButton.SceneObject);
            // It comes in with the others.
            RescueRequestButton.SetActive(false);
        });
    }

    public void MarkNewsAsRead() => NewsButton.ResetUI();

    public void Hide()
    {
        foreach (var button in Standing) button.SetActive(false);
        EverydayGiftButton.SetActive(false);
    }

    public void PlayForward()
    {
        foreach (var button in Standing) button.PlayForward();
        EverydayGiftButton.PlayForward();
    }

    public void PlayReverse()
    {
        foreach (var button in Standing) button.PlayReverse();
        EverydayGiftButton.PlayReverse();
    }

    public void Release()
    {
        RescueRequestIcon.Destroy();
        RescueRequestIcon = null;
    }
}
