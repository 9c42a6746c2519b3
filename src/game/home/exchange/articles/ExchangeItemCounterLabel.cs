namespace ONYR.UI.Scenes.Myroom.Exchange;

/// <summary>A title and a number on a small plate.</summary>
public sealed partial class ExchangeItemCounterLabel : ComponentBase
{
    /// <summary>There is room for four digits. More is told in tens of thousands (万), or in hundreds of millions (億).</summary>
    public const int COUNT_MAX = 9999;
    private const int Margin = 8, TitleWidth = 36;

    [Authored] private UIWidget BaseWidget { get; set; } = null!;
    [Authored] private Label TitleLabel { get; set; } = null!;
    [Authored] private Label CounterLabel { get; set; } = null!;

    /// <summary>Red when there is too little.</summary>
    public void Show(int count, bool isShort)
    {
        SetCounter(count);
        SetCounterColor(isShort ? MyroomConst.Label.COLOR_RED : MyroomConst.Label.COLOR_BLACK);
    }

    public void SetTitle(string title) => TitleLabel.Text = title;

    public void SetCounter(int count) => CounterLabel.Text = TextOf(count);

    public void SetCounterColor(Colour color) => CounterLabel.Colour = color;

    public void SetSize(int size_x, int size_y)
    {
        (BaseWidget.Width, BaseWidget.Height) = (size_x, size_y);
        TitleLabel.Transform.LocalPosition = new(Margin - size_x / 2f, 0, 0);
        CounterLabel.Transform.LocalPosition = new(size_x / 2f - Margin, 0, 0);
        CounterLabel.Width = size_x - 2 * Margin - TitleWidth;
    }

    public void SetLabelEnabled(bool isEnabled) => TitleLabel.Enabled = CounterLabel.Enabled = isEnabled;

    private static string TextOf(int count)
    {
        if (count <= COUNT_MAX) return $"{count}";
        var (unit, name) = count < 100_000_000 ? (10_000m, "万") : (100_000_000m, "億");
        var digits = $"{count / unit}";
        return digits[..Math.Min(5, digits.Length)].TrimEnd('.') + name;
    }
}
