namespace ONYR.UI.Scenes.Myroom.LuckyBox;

public sealed class LuckyBoxRewardWindowParameter : WindowParameterBase
{
    public int luckyBoxId { get; set; }

    /// <summary>The day that the box has reached; 0 at the purchase.</summary>
    public int times { get; set; }

    /// <summary>Some of the gifts found no room, and lie in the present box.</summary>
    public bool isPossessionMax { get; set; }

    /// <summary>Nobody sets it at present.</summary>
    public Action? onFinish { get; set; }
}

/// <summary>What a lucky box brings today, and what it will bring next.</summary>
public sealed class LuckyBoxRewardWindow : WindowBase
{
    private Action? onFinish;

    [Authored] private LuckyBoxRewardWindowController WindowCtrl { get; set; } = null!;

    /// <summary>Ends when the window has closed, or could not open.</summary>
    public static IEnumerator ShowAsync(int luckyBoxId, int times, bool isPossessionMax)
    {
        yield return Dialogs.OpenAsync<LuckyBoxRewardWindow>(
            new LuckyBoxRewardWindowParameter { luckyBoxId = luckyBoxId, times = times, isPossessionMax = isPossessionMax });
        yield return NavigationHelper.WaitCloseWindow<LuckyBoxRewardWindow>();
    }

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        var box = (LuckyBoxRewardWindowParameter)parameter!;
        onFinish = box.onFinish;
        return WindowCtrl.Setup(box);
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        WindowCtrl.Release();
        onFinish?.Invoke();
        return null;
    }
}
