namespace ONYR.UI.Common.Window;

// The buttons' looks, their badges, and the marks of menus that are closed for maintenance.
public sealed partial class Footer
{
    /// <summary>One of the footer's buttons with its looks.</summary>
    public sealed partial class ButtonInfo
    {
        [Authored] public ButtonType ButtonType { get; set; }

        /// <summary>The maintenance that closes the menu behind it.</summary>
        [Authored] public MaintenanceType MaintenanceType { get; set; }
        [Authored] public Button Button { get; set; } = null!;

        /// <summary>The badge, with a number.</summary>
        [Authored] public SceneObject Batch { get; set; } = null!;
        [Authored] public SceneObject MaintenanceIcon { get; set; } = null!;
        [Authored] public string ImageNameNormal { get; set; } = "";
        [Authored] public string ImageNameActive { get; set; } = "";

        /// <summary>Nobody reads it at present.</summary>
        [Authored] public string ImageNameClose { get; set; } = "";

        /// <summary>While a finger is on it.</summary>
        [Authored] public string ImageNameMiddle { get; set; } = "";

        /// <summary>What a press does to it.</summary>
        [Authored] public TweenScale TweenScale { get; set; } = null!;
        [Authored] public TweenPosition TweenPosition { get; set; } = null!;

        public MaintenanceData? MaintenanceData { get; private set; }
        public bool IsMaintenance => MaintenanceData is not null;

        public bool IsShownActive => Button.NormalSprite == ImageNameActive;

        public void Show(string spriteName)
        {
            if (Button.NormalSprite != spriteName) Button.NormalSprite = spriteName;
        }

        public void SetBatch(int count)
        {
            Batch.SetActive(count > 0);
            if (count > 0) Batch.GetComponentInChildren<Label>()!.Text = $"{count}";
        }

        public void UpdateMaintenanceState()
        {
            // These stop the whole game, not the menu behind a button.
            if (MaintenanceType is MaintenanceType.NORMAL or MaintenanceType.EMERGENCY) return;
            MaintenanceData = MaintenanceInformation.Instance.GetMaintenanceData(MaintenanceType);
            UpdateMaintenanceIcon(IsMaintenance);
        }

        public void UpdateMaintenanceIcon(bool isActive) => MaintenanceIcon.SetActive(isActive);
    }

    // Buttons under a finger. Only one of them shows it at a time.

    private bool isFooterButtonPress;

    [Callable] public void OnPressHome() => OnPressFooterButton(ButtonType.HOME);
    [Callable] public void OnPressFormation() => OnPressFooterButton(ButtonType.FORMATION);
    [Callable] public void OnPressDeparture() => OnPressFooterButton(ButtonType.DEPARTURE);
    [Callable] public void OnPressBuildup() => OnPressFooterButton(ButtonType.BUILDUP);
    [Callable] public void OnPressGacha() => OnPressFooterButton(ButtonType.GACHA);
    [Callable] public void OnReleaseHome() => OnReleaseFooterButton(ButtonType.HOME);
    [Callable] public void OnReleaseFormation() => OnReleaseFooterButton(ButtonType.FORMATION);
    [Callable] public void OnReleaseDeparture() => OnReleaseFooterButton(ButtonType.DEPARTURE);
    [Callable] public void OnReleaseBuildup() => OnReleaseFooterButton(ButtonType.BUILDUP);
    [Callable] public void OnReleaseGacha() => OnReleaseFooterButton(ButtonType.GACHA);

    public void OnPressFooterButton(ButtonType type)
    {
        if (isFooterButtonPress) return;
        isFooterButtonPress = true;
        var info = ButtonArray[(int)type];
        FooterButtonTween(info, isForward: true);
        info.Show(info.ImageNameMiddle);
    }

    public void OnReleaseFooterButton(ButtonType type)
    {
        if (!isFooterButtonPress) return;
        isFooterButtonPress = false;
        var info = ButtonArray[(int)type];
        FooterButtonTween(info, isForward: false);
        info.Show(info == activeButtonInfo ? info.ImageNameActive : info.ImageNameNormal);
    }

    public static void FooterButtonTween(ButtonInfo button, bool isForward)
    {
        foreach (var tween in (Tween[])[button.TweenScale, button.TweenPosition])
        {
            tween.Factor = isForward ? 0 : 1;
            tween.Play(isForward);
        }
    }

    public void EnableBatch(ButtonType type, int count) => Array.Find(ButtonArray, info => info.ButtonType == type)?.SetBatch(count);

    public void UpdateBatchAll()
    {
        UpdateBatchCountHome();
        UpdateBatchCountDeparture();
        UpdateBatchCountBuildup();
        UpdateBatchCountWeapon();
        UpdateBatchCountGacha();
    }

    // No button has anything to count.
    public void UpdateBatchCountHome() => EnableBatch(ButtonType.HOME, 0);
    public void UpdateBatchCountDeparture() => EnableBatch(ButtonType.DEPARTURE, 0);
    public void UpdateBatchCountBuildup() => EnableBatch(ButtonType.BUILDUP, 0);
    public void UpdateBatchCountWeapon() => EnableBatch(ButtonType.FORMATION, 0);
    public void UpdateBatchCountGacha() => EnableBatch(ButtonType.GACHA, 0);

    public void UpdateMaintenanceState()
    {
        foreach (var info in ButtonArray) info.UpdateMaintenanceState();
    }

    /// <summary>Answers only tell that some menu is closed. Which one, the server says when it is asked.</summary>
    public IEnumerator FetchMaintenanceState()
    {
        // Those that the opening screen waits for may be the first.
        yield return NavigationHelper.WaitAllLoading();
        var service = MaintenanceInformation.Instance;
        if (service.MaintenanceStatus == MaintenanceStatus.PARTIAL)
            yield return MaintenanceApiClient.GetMaintenanceList(service.UpdateMaintenanceList);
        UpdateMaintenanceState();
    }
}
