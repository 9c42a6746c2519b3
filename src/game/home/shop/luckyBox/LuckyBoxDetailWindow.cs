namespace ONYR.UI.Scenes.Myroom.LuckyBox;

public sealed class LuckyBoxDetailWindowParameter : WindowParameterBase
{
    public string title { get; set; } = "";
    public string explanation { get; set; } = "";

    /// <summary>How often the box gives, the purchase included.</summary>
    public int maxTimes { get; set; }

    /// <summary>The days that it lasts after that of the purchase.</summary>
    public int expire { get; set; }
}

/// <summary>Explains a lucky box.</summary>
public sealed class LuckyBoxDetailWindow : WindowBase
{
    [Authored] private LuckyBoxDetailWindowController WindowCtrl { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        WindowCtrl.Setup((LuckyBoxDetailWindowParameter)parameter!);
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter) => null;
}
