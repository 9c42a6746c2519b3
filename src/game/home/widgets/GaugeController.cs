namespace ONYR.UI.Scenes.Myroom;

/// <summary>A gauge with the number of points that are missing. It can count from one value to another, with a sound.</summary>
public sealed class GaugeController : ComponentBase
{
    private bool isPlay;
    private string seName = "";

    [Authored] private Sprite? GaugeSprite { get; set; }
    [Authored] private Label? NecessaryValueLabel { get; set; }
    [Authored] private TweenValue GaugeTween { get; set; } = null!;
    [Authored] private OutGameSEKind SeKind { get; set; } = OutGameSEKind.COUNT_UP;

    /// <summary>Set before anything is shown.</summary>
    public int GaugeMaxValue { get; set; }
    public int NecessaryValue { get; private set; }
    public int NowValue => (int)GaugeTween.Value;

    /// <summary>Called when it has counted to the end.</summary>
    public Action? OnFinish { get; set; }

    public void SetupGauge(int fromValue, int toValue, bool isPlay)
    {
        this.isPlay = isPlay;
        GaugeTween.Finished.Set(OnFinishTween);
        if (isPlay)
        {
            (GaugeTween.From, GaugeTween.To) = (fromValue, toValue);
            GaugeTween.PlayAnew();
            if (seName.Length > 0) OnyrSound.Instance.PlaySE(seName);
        }
        else
        {
            GaugeTween.Value = fromValue;
            Refresh();
        }
    }

    protected override void OnEnabled() => seName = SoundResourceSetting.SE.OutGame.GetResourceName(SeKind);

    /// <summary>Its sound goes on until somebody stops it.</summary>
    protected override void OnDisabled()
    {
        if (isPlay && OnyrSound.IsThere) OnyrSound.Instance.StopSE(seName);
    }

    protected override void Frame()
    {
        if (isPlay) Refresh();
    }

    private void Refresh()
    {
        var missing = GaugeMaxValue - NowValue;
        if (GaugeSprite.Exists()) GaugeSprite.FillAmount = GaugeMaxValue > 0 ? Maths.Clamp01((float)NowValue / GaugeMaxValue) : 0;
        if (NecessaryValueLabel.Exists() && (missing != NecessaryValue || NecessaryValueLabel.Text.Length == 0))
            NecessaryValueLabel.Text = $"{missing}";
        NecessaryValue = missing;
    }

    private void OnFinishTween()
    {
        if (!isPlay) return;
        isPlay = false;
        Refresh();
        OnyrSound.Instance.StopSE(seName);
        OnFinish?.Invoke();
    }
}
