namespace ONYR.UI.Scenes.Myroom.Item;

/// <summary>Chooses how many of an item to use: one at the left end, all at the right. At present only a gallery shows it.</summary>
public sealed class ItemAmountSliderController : ComponentBase
{
    public const float MAX_SLIDER_VALUE = 1;

    private int steps;
    private float? seen;

    [Authored] public Slider Slider { get; set; } = null!;
    [Authored] private Label? UseAmountLabel { get; set; }

    public int UseAmount { get; private set; }

    /// <summary>Nobody sets it at present.</summary>
    public Action? UpdateSlider { get; set; }

    public void Setup(UserGoodsData userGoods)
    {
        steps = Math.Max(0, userGoods.amount - 1);
        // The slider counts the places at which it rests, both ends included.
        (Slider.Steps, Slider.Value, seen) = (steps + 1, 0, null);
    }

    [Callable] public void OnClickPlusButton() => Move(1);
    [Callable] public void OnClickMinusButton() => Move(-1);

    protected override void Frame()
    {
        if (!Slider.Exists() || Slider.Value == seen) return;
        (seen, UseAmount) = (Slider.Value, (int)MathF.Round(Slider.Value * steps, MidpointRounding.AwayFromZero) + 1);
        UseAmountLabel.Write($"{UseAmount}");
        UpdateSlider?.Invoke();
    }

    private void Move(int by)
    {
        if (steps > 0) Slider.Value = Math.Clamp(Slider.Value + MAX_SLIDER_VALUE * by / steps, 0, MAX_SLIDER_VALUE);
    }
}
